import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { CartFloatButton } from '../../home/cart/CartFloatButton'
import { look } from '../room/look'
import { RoomSheet } from '../room/RoomSheet'
import { useStage } from '../room/stage'
import { LiveGoodsItem } from './goodsViews'
import { RelatedEnterprisePicker } from './RelatedEnterprisePicker'
import { RoomGoodsList } from './RoomGoodsList'
import type { Relations, Store } from './relatedStores'

interface Props {
  /** The code of the room's enterprise. */
  code: string
  relations: Relations
  onSelectStore: (store: Store) => void
  onOpen: (goods: GoodsEvent, toCart?: boolean) => void
  onSend: (goods: GoodsEvent) => void
  onClose: () => void
}

/** The goods of a room, as a viewer sees them. */
export function LiveGoodsPanel({ code, relations, onSelectStore, onOpen, onSend, onClose }: Props) {
  const { stores, selected: store } = relations
  const [view, show] = useState<'goods' | 'merchant'>('goods')
  const { isLandscape } = useStage()
  const hasChoice = stores.some(({ merchant }) => merchant?.code !== code)
  const storeRow = (
    <View style={[look.row, styles.store]}>
      {store && (
        <NetImage source={{ uri: store.headimg }} width={w1(24)} height={w1(24)} borderRadius={w1(12)} />
      )}
      <AppText numberOfLines={1} style={[isLandscape ? look.body : type.strong, look.fill]}>
        {store?.name ?? '全部商品'}
      </AppText>
      <TextButton label="更换企业 ›" margin={0} labelStyle={styles.change} onPress={() => show('merchant')} />
    </View>
  )
  return (
    <RoomSheet title={hasChoice ? storeRow : '全部商品'} part={0.75} onClose={onClose}>
      {view === 'merchant' && (
        <RelatedEnterprisePicker
          type="goods"
          list={stores}
          chosen={store}
          onChoose={chosen => {
            onSelectStore(chosen)
            show('goods')
          }}
        />
      )}
      <View collapsable={false} style={view === 'goods' ? look.fill : styles.hidden}>
        <RoomGoodsList
          key={store?.code ?? code}
          code={code}
          sellerCode={store?.code}
          countsGoods
          renderItem={goods => (
            <LiveGoodsItem data={goods} onPress={onOpen} onSend={onSend} onBuy={() => onOpen(goods, true)} />
          )}
        />
      </View>
      {!isLandscape && (
        <View style={[look.centre, styles.cart]}>
          <CartFloatButton paddingRight={0} Image={<ShoppingCart size={w1(24)} color={colors.price} />} />
        </View>
      )}
    </RoomSheet>
  )
}

const styles = StyleSheet.create({
  store: { gap: w1(8) },
  change: { color: colors.main },
  hidden: { display: 'none' },
  cart: {
    position: 'absolute',
    left: w1(16),
    bottom: w1(24),
    width: w1(52),
    height: w1(52),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
})
