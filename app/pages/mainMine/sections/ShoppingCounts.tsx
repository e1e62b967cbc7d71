import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors } from '../../../component/theme'
import type { State } from '../../../core/store'
import { UNKNOWN } from '../../../core/utils/money'
import { useCartCount } from '../../../home/cart/useCartCount'
import { section } from '../section'

const labelColor = '#FFFFFFE6'

/** How many favourites, browsed goods, goods in the cart and member cards the user has. */
export const ShoppingCounts = section(
  ['counts', 'user', 'isAhead', 'navigate'],
  function ShoppingCounts({ counts, user, isAhead, navigate }) {
    const cartCount = useCartCount(isAhead ? null : 0)
    const isCartKnown = useSelector((state: State) => state.CartCountReducer !== null)
    const missing = user ? UNKNOWN : 0
    const all = [
      {
        label: '我的收藏',
        count: counts.favoritesCount,
        key: 'MyFavorite',
        options: { typeTxt: 'collection' },
      },
      {
        label: '浏览记录',
        count: counts.browRecordCount,
        key: 'MyBrowseRecordLists',
        options: { typeTxt: 'browse' },
      },
      { label: '购物车', count: isCartKnown || cartCount ? cartCount : undefined, key: 'ShoppingCartList' },
      { label: '会员卡', count: counts.vipCardCount, key: 'MemberCardList' },
    ] as const
    return (
      <View style={styles.row}>
        {all.map(({ label, count, ...target }) => (
          <Press key={label} guard={0} onPress={() => navigate(target)} style={styles.count}>
            <AppText fontSize={12} style={styles.label}>
              {label}
            </AppText>
            <AppText style={styles.number}>{count ?? missing}</AppText>
          </Press>
        ))}
      </View>
    )
  },
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: w1(16) },
  /** The number stands above its label, and a screen reader says the label first. */
  count: {
    flex: 1,
    flexDirection: 'column-reverse',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: w1(2),
  },
  number: { fontSize: 24, lineHeight: 30, fontWeight: '700', color: colors.onMain },
  label: { color: labelColor },
})
