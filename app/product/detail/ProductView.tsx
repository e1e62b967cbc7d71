import { type ReactNode, type Ref, useEffect, useRef } from 'react'
import { type NativeScrollEvent, type ScrollView, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { ScrollContainer } from '../../component/layout/ScrollContainer'
import { ErrorStateView } from '../../component/states/ErrorStateView'
import { MultiStateView } from '../../component/states/MultiStateView'
import type { PageState } from '../../component/states/multiStateConfig'
import { colors } from '../../component/theme'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { checkIsShowEnter } from '../../core/utils/enterpriseLabels'
import { goodsIn, selectionIn } from '../productState'
import { ProductPreview } from './ProductPreview'
import { type PurchaseAction, PurchaseBar } from './PurchaseBar'
import type { ProductOpening } from './referral'

interface Props {
  eventCode: string
  status: PageState
  /** Why the goods did not load; "" while they may. */
  failure: string
  /** What the list knew of the tapped goods. */
  known?: ProductOpening['data']
  scroller: Ref<ScrollView>
  onScroll: (scroll: NativeScrollEvent) => void
  onReload: () => void
  /** Called when a button is tapped before the page is ready. */
  onEarly: (action: PurchaseAction) => void
  /** Called when the goods and the choice have loaded. */
  onReady: () => void
  /** `content` scrolls, `foot` stays below it. */
  content: (event: GoodsEvent) => ReactNode
  foot: (event: GoodsEvent, selection: SkuSelection) => ReactNode
}

/** The frame of a product page: the goods once the store holds them, until then what stands in for them. */
export function ProductView(props: Props) {
  const { eventCode, status, failure, known, scroller, onScroll, content, foot } = props
  const { onReload, onEarly, onReady } = props
  const event = useSelector((state: State) => goodsIn(state, eventCode))
  const selection = useSelector((state: State) => selectionIn(state, event))
  const isReady = Boolean(event && selection)
  const tellReady = useRef(onReady)
  useEffect(() => {
    if (isReady) tellReady.current()
  }, [isReady])
  if (!event && (failure || !eventCode)) {
    return <ErrorStateView title={failure || '商品不存在'} imgSource="box" onPress={onReload} />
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
        <PurchaseBar onPress={onEarly} hasHome={!merchant || checkIsShowEnter(merchant)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.page } })
