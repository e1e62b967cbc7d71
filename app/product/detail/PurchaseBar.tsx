import MessageCircle from 'lucide-react-native/icons/message-circle-more'
import Star from 'lucide-react-native/icons/star'
import Store from 'lucide-react-native/icons/store'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { BarEntry } from './BarEntry'

export type PurchaseAction = 'openMerchant' | 'chat' | 'collect' | 'addToCart' | 'buy'

interface Props {
  onPress: (action: PurchaseAction) => void
  /** The seller's home can be entered. */
  hasHome?: boolean
  isCollection?: boolean
  /** Pale buttons say why the goods cannot be bought. */
  isPale?: boolean
  /** Drawn above the buttons. */
  children?: ReactNode
}

/** The ways on from goods: to their seller, to the favourites, into the cart, to the order. */
export function PurchaseBar(props: Props) {
  const { onPress, hasHome = true, isCollection = false, isPale = false, children } = props
  const backgroundColor = isPale ? colors.muted : colors.main
  const button = (label: string, action: PurchaseAction) => (
    <Press guard={2000} data={action} onPress={onPress} style={[styles.button, { backgroundColor }]}>
      <AppText style={styles.label}>{label}</AppText>
    </Press>
  )
  return (
    <View style={styles.bar}>
      {children}
      <View style={styles.row}>
        {hasHome && <BarEntry icon={Store} label="企业" onPress={() => onPress('openMerchant')} />}
        <BarEntry icon={MessageCircle} label="联系" onPress={() => onPress('chat')} />
        <BarEntry
          icon={Star}
          label={isCollection ? '已收藏' : '收藏'}
          filled={isCollection}
          onPress={() => onPress('collect')}
        />
        <View style={styles.buttons}>
          {button('加入购物车', 'addToCart')}
          {button('立即购买', 'buy')}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  row: {
    height: w1(56),
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: w1(6),
    paddingRight: w1(12),
  },
  buttons: { flex: 1, flexDirection: 'row', gap: w1(8), marginLeft: w1(6) },
  button: {
    flex: 1,
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
  label: { ...type.strong, color: colors.onMain },
})
