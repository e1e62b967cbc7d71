import type { LucideIcon } from 'lucide-react-native'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { copyText } from '../../../core/copyText'
import { sendMessege } from '../../../core/routing/chat'
import { d } from '../../../core/state'
import type { NewsRecord } from '../../../core/types/news'
import { postText } from '../../../core/utils/newsBlocks'
import { ex_bottomViewHeight, ex_LineHeight, ex_marginTopLineHeight } from '../itemHeights'

export const CARD_WIDTH = w1(343)
export const CARD_INSET = w1(16)

interface CardProps {
  data: NewsRecord
  height: number
  onPress: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The card of a feed item, with the height that its list expects. A long press copies the text of the post. */
export function NewsCard({ data, height, onPress, style, children }: CardProps) {
  return (
    <Press
      testID={`news-${data.id}`}
      // The card holds buttons, and a browser allows no button inside another.
      accessibilityRole="none"
      activeOpacity={0.95}
      onPress={onPress}
      onLongPress={() => copyText(postText(data))}
      style={[styles.card, { height }, style]}
    >
      {children}
    </Press>
  )
}

/** The bar at the bottom of a card, with the divider over it. */
export function NewsBottomBar({ children, end }: { children: ReactNode; end?: ReactNode }) {
  return (
    <>
      <View style={styles.line} />
      <View testID="news-bar" style={styles.bar}>
        {children}
        <View style={styles.fill} />
        {end}
      </View>
    </>
  )
}

interface ActionProps {
  icon?: LucideIcon
  label: string
  color?: string
  onPress?: () => void
  style?: ViewStyle
}

/** A button of the bottom bar. All of them need a signed-in user. */
export function NewsBarAction({ icon: Icon, label, color = colors.muted, onPress, style }: ActionProps) {
  return (
    <Press onPressLogin onPress={onPress} style={[styles.action, style]}>
      {Icon && <Icon size={w1(16)} color={color} strokeWidth={1.8} />}
      <AppText numberOfLines={1} style={[type.note, { color }]}>
        {label}
      </AppText>
    </Press>
  )
}

export const isOwnPost = ({ merchant }: NewsRecord): boolean =>
  Boolean(d.user) && merchant?.userId === d.user?.id

export function NewsContactButton({ data }: { data: NewsRecord }) {
  if (isOwnPost(data)) return null
  return (
    <NewsBarAction icon={MessageCircle} label="联系" onPress={() => sendMessege(data.merchant?.userId)} />
  )
}

export function BuyMark() {
  return <AppText style={styles.buy}>立即购买</AppText>
}

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    paddingHorizontal: CARD_INSET,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  line: { height: ex_LineHeight, marginTop: ex_marginTopLineHeight, backgroundColor: colors.line },
  bar: { height: ex_bottomViewHeight, marginHorizontal: -CARD_INSET, flexDirection: 'row' },
  fill: { flex: 1 },
  action: { flexDirection: 'row', alignItems: 'center', gap: w1(4), paddingRight: w1(14) },
  buy: {
    ...type.note,
    color: colors.onMain,
    paddingHorizontal: w1(10),
    paddingVertical: w1(5),
    borderRadius: radius.pill,
    overflow: 'hidden',
    backgroundColor: colors.main,
  },
})
