import type { LucideIcon } from 'lucide-react-native'
import Newspaper from 'lucide-react-native/icons/newspaper'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'

const supplyColors = { left: '#DCE7FF', right: '#F1F5FF' }

interface Props {
  onPress: () => void
}

function EntryCard({
  icon: Icon,
  title,
  note,
  onPress,
}: Props & { icon: LucideIcon; title: string; note: string }) {
  return (
    <Press onPress={onPress} style={styles.card}>
      <View style={styles.tile}>
        <Icon size={w1(22)} color={colors.main} />
      </View>
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        <AppText style={styles.note}>{note}</AppText>
      </View>
      <ChevronRightIcon />
    </Press>
  )
}

export const LatestNewsCard = (props: Props) => (
  <EntryCard {...props} icon={Newspaper} title="最新动态" note="快来了解一下最新动态" />
)

export const EstateGoodsCard = (props: Props) => (
  <EntryCard {...props} icon={ShoppingBag} title="商品列表" note="快来看看有没有你喜欢的" />
)

/** The link to the sources that the enterprise offers to agents. */
export const SupplyAgentCard = ({ onPress }: Props) => (
  <Press onPress={onPress} style={styles.supply}>
    <GradientGround from={supplyColors.left} to={supplyColors.right} sideways />
    <AppText style={styles.invitation}>进入货源列表</AppText>
    <AppText style={styles.pill}>我要代理</AppText>
  </Press>
)

const card = {
  marginHorizontal: pageMargin,
  padding: w1(14),
  alignItems: 'center',
  borderRadius: radius.card,
  overflow: 'hidden',
} as const

const styles = StyleSheet.create({
  card: { ...card, flexDirection: 'row', gap: w1(12), backgroundColor: colors.surface },
  tile: { padding: w1(10), borderRadius: radius.control, backgroundColor: `${colors.main}1A` },
  texts: { flex: 1, gap: 2 },
  title: { ...type.strong, color: colors.main },
  note: { ...type.note, color: colors.muted },
  supply: { ...card, gap: w1(6) },
  invitation: { ...type.title, color: colors.main },
  pill: {
    width: w1(80),
    lineHeight: w1(20),
    borderRadius: w1(10),
    overflow: 'hidden',
    fontSize: 12,
    textAlign: 'center',
    color: colors.onMain,
    backgroundColor: colors.main,
  },
})
