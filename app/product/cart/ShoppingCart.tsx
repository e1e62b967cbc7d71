import { NavigationContext } from '@react-navigation/native'
import { useContext, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BarButton } from '../../component/bars/BarButton'
import { NavBar } from '../../component/bars/NavBar'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { emptyTypes } from '../../component/states/emptyTypes'
import { MultiStateView } from '../../component/states/MultiStateView'
import { colors } from '../../component/theme'
import { emit } from '../../core/events'
import { useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useFocus } from '../../core/hooks/useFocus'
import { useReturn } from '../../core/hooks/useReturn'
import { LongList } from '../../large_list/LongList'
import { Cart } from './Cart'
import { CartBar } from './CartBar'
import { CartSkeleton } from './CartSkeleton'
import { cartTotal, tickedLines } from './cartGroups'
import { ShoppingCartItem } from './ShoppingCartItem'

/** What the user wants to buy, by stores. */
export default function ShoppingCart() {
  const navigation = useContext(NavigationContext)
  const [{ groups, toBuy, isEditing, status, isRefreshing }, cart] = useModel(() => new Cart())
  /** The cart has changed while another screen covered it. */
  const isStale = useRef(false)

  useMount(() => {
    emit('reLoadCartNum')
    cart.load()
  })

  /** A payment emits this event many times. The cart reloads at the first, and when the user returns. */
  const hearChange = () => {
    if (navigation?.isFocused()) return
    if (!isStale.current) cart.load()
    isStale.current = true
  }
  /** The answer may come when the user is back. */
  useListen('shoppingCartSubmit', () => (navigation?.isFocused() ? cart.load() : hearChange()))
  useListen('reLoadCartNum', hearChange)
  useFocus(() => {
    isStale.current = false
  })
  // He may also have bought the last piece of something without the cart.
  useReturn(cart.follow)
  // This stands below the `useListen` calls. They end first, so that the cart does not reload for its own event.
  useUnmount(() => emit('reLoadCartNum'))

  const { ticked } = cart
  const renderList = () =>
    groups ? (
      <LongList
        items={groups}
        keyExtractor={({ storeCode }) => storeCode}
        extraData={ticked}
        renderItem={group => (
          <ShoppingCartItem
            data={group}
            ticked={ticked}
            areAllTicked={cart.areAllTicked}
            onAll={cart.toggleAll}
            onTick={cart.select}
            onNumber={cart.changeNumber}
          />
        )}
        refreshing={isRefreshing}
        onRefresh={cart.refresh}
        empty={<EmptyView emptyType={emptyTypes.EMPTY_SHOPPING} />}
        contentStyle={{ paddingBottom: w1(16) }}
      />
    ) : (
      <CartSkeleton />
    )

  const hasGoods = Boolean(groups?.length)
  return (
    <View style={styles.screen}>
      <NavBar
        leftView={<BackButton />}
        titleView="购物车"
        rightView={
          hasGoods && (
            <BarButton guard={0} onPress={cart.switchMode}>
              {isEditing ? '完成' : '编辑'}
            </BarButton>
          )
        }
      />
      <View style={styles.screen}>
        <MultiStateView status={status} onErrorPress={cart.load} renderContentView={renderList} />
      </View>
      {hasGoods && (
        <CartBar
          allSelected={cart.areAllTicked(cart.lines)}
          onAll={() => cart.toggleAll(cart.lines)}
          isEditing={isEditing}
          total={cartTotal(tickedLines(groups!, toBuy)).totalPrice}
          onRemove={cart.remove}
          onSettle={cart.settle}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
