import Share from 'lucide-react-native/icons/share'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { colors, radius } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'
import { getDragonListItemHeight } from '../../home/goodsCard'
import { ProductItemCard } from '../../home/ProductItemCard'
import type { Pager } from '../../large_list/Pager'
import { PagedRows } from '../list/PagedRows'

const CARD = 166
const CHANNELS = ['海报', '微信', '朋友圈', '链接']

const heightOf = (goods: GoodsEvent) => w1(getDragonListItemHeight(goods, true, CARD) + 10)

interface Props {
  pager: Pager<GoodsEvent>
  onOpen: (goods: GoodsEvent) => void
  onPull?: () => void
}

/** An enterprise's goods in two columns; each can be opened and shared. */
export function GoodsGrid({ pager, onOpen, onPull }: Props) {
  const [shared, setShared] = useState<GoodsEvent | null>(null)
  const renderCell = (goods: GoodsEvent, index: number) => (
    <View style={styles.cell}>
      <ProductItemCard data={goods} index={index} width={CARD} isWaterfallList openDetail={onOpen} />
      {goods.merchant && (
        <Press
          onPress={() => setShared(goods)}
          accessibilityLabel="分享"
          hitSlop={w1(8)}
          style={styles.share}
        >
          <Share size={w1(14)} color={colors.onMain} />
        </Press>
      )}
    </View>
  )
  return (
    <>
      <PagedRows
        pager={pager}
        columns={2}
        sides={w1(12)}
        heightOf={heightOf}
        renderItem={renderCell}
        onPull={onPull}
      />
      {shared && (
        <SharePanel
          isShow
          type="shopProduct"
          data={shared}
          titleString={shared.title || '商品名称'}
          descriptionString={shared.description || '商品详情'}
          imgUrl={goodsCover(shared.fileJson)}
          bottomArray={CHANNELS}
          eventCode={shared.code}
          activityType={shared.typeCode}
          userId={shared.merchant.userId}
          merchantCode={shared.merchant.code}
          cancle={() => setShared(null)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  cell: { alignSelf: 'center' },
  share: {
    position: 'absolute',
    top: w1(8),
    left: w1(8),
    padding: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.mask,
  },
})
