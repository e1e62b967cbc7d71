import { type ReactNode, type Ref, useEffect } from 'react'
import { type NativeScrollEvent, type ScrollView, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { ScrollContainer } from '../../component/layout/ScrollContainer'
import { ErrorStateView } from '../../component/states/ErrorStateView'
import { MultiStateView } from '../../component/states/MultiStateView'
import { colors } from '../../component/theme'
import { reasonOr } from '../../core/answer'
import { useModel } from '../../core/hooks/Model'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { checkIsShowEnter } from '../../core/utils/enterpriseLabels'
import { goodsIn, selectionIn } from '../productState'
import type { ProductPage } from './ProductPage'
import { ProductPreview } from './ProductPreview'
import { PurchaseBar } from './PurchaseBar'

interface Props {
  page: ProductPage
  scroller: Ref<ScrollView>
  onScroll: (scroll: NativeScrollEvent) => void
  /** `content` scrolls, `foot` stays below it. */
  content: (event: GoodsEvent) => ReactNode
  foot: (event: GoodsEvent, selection: SkuSelection) => ReactNode
}

/** The frame of a product page: the goods once the store holds them, until then what stands in for them. */
export function ProductView({ page, scroller, onScroll, content, foot }: Props) {
  const [{ status, failure, isLost }, { eventCode, params }] = useModel(page)
  /** What the list knew of the tapped goods. */
  const known = params.data
  const event = useSelector((state: State) => goodsIn(state, eventCode))
  const selection = useSelector((state: State) => selectionIn(state, event))
  const isReady = Boolean(event && selection)
  useEffect(() => {
    if (isReady) page.becomeReady()
  }, [page, isReady])
  if (!event && (failure || !eventCode)) {
    return (
      <ErrorStateView
        title={reasonOr(failure, '商品不存在')}
        imgSource={isLost ? 'network' : 'box'}
        onPress={eventCode ? page.load : undefined}
      />
    )
  }
  const merchant = (event ?? known)?.merchant
  return (
    <View style={styles.page}>
      {event ? (
        <View style={styles.page}>
          <MultiStateView
            status={status}
            renderContentView={() => (
              <ScrollContainer
                ref={scroller}
                scrollEventThrottle={16}
                showsVerticalScrollIndicator={false}
                onScroll={({ nativeEvent }) => onScroll(nativeEvent)}
                style={styles.page}
              >
                {content(event)}
              </ScrollContainer>
            )}
          />
        </View>
      ) : (
        <ProductPreview data={known} />
      )}
      {event && selection ? (
        foot(event, selection)
      ) : (
        <PurchaseBar onPress={page.press} hasHome={!merchant || checkIsShowEnter(merchant)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.page } })
