import MessageCircle from 'lucide-react-native/icons/message-circle'
import Share2 from 'lucide-react-native/icons/share-2'
import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { CartFloatButton } from '../../home/cart/CartFloatButton'

interface Props {
  hasGoods: boolean
  onShare: () => void
  onContact: () => void
}

/** The bar over the end of a post: sharing, the chat with the enterprise and, for a post with goods, the cart. */
export function DetailBar({ hasGoods, onShare, onContact }: Props) {
  const buttons = [
    { label: '分享', Icon: Share2, onPress: onShare },
    { label: '联系', Icon: MessageCircle, onPress: onContact },
  ]
  const cart = (
    <View style={styles.pill}>
      <ShoppingCart size={18} color={colors.onMain} />
      <AppText style={styles.caption}>购物车</AppText>
    </View>
  )
  return (
    <View style={styles.bar}>
      <View style={styles.ground}>
        <GradientGround from={`${colors.surface}00`} to={colors.surface} />
      </View>
      {buttons.map(({ label, Icon, onPress }) => (
        <View key={label} style={!hasGoods && styles.half}>
          <Press
            guard={2000}
            onPress={onPress}
            accessibilityLabel={label}
            style={hasGoods ? styles.round : styles.pill}
          >
            <Icon size={18} color={hasGoods ? colors.text : colors.onMain} />
            {!hasGoods && <AppText style={styles.caption}>{label}</AppText>}
          </Press>
        </View>
      ))}
      {hasGoods && (
        <View style={styles.cart}>
          <CartFloatButton customView={cart} paddingRight={0} redPostion={[4, 100]} />
        </View>
      )}
    </View>
  )
}

const centred = {
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: radius.pill,
  ...shadow.float,
} as const

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 96,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  ground: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  half: { flex: 1, alignItems: 'center' },
  round: { ...centred, width: 40, height: 40, marginLeft: 24, backgroundColor: colors.surface },
  pill: { ...centred, width: 120, height: 44, flexDirection: 'row', gap: 6, backgroundColor: colors.main },
  caption: { ...type.body, color: colors.onMain },
  cart: { marginLeft: 'auto', marginRight: 24 },
})
