import CircleHelp from 'lucide-react-native/icons/circle-question-mark'
import HandCoins from 'lucide-react-native/icons/hand-coins'
import IdCard from 'lucide-react-native/icons/id-card'
import Tag from 'lucide-react-native/icons/tag'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { link_inrewardUrl, link_originUrl, link_universalRebateUrl } from '../../../core/appConstants'
import { openPage } from '../../../core/routing/openPage'
import { type GoodsFamily, type PublishedPlay, playBadge, playName } from './playTypes'

const CARDS = {
  original: {
    description: '不参与任何活动',
    helpTitle: '原价玩法说明',
    links: link_originUrl,
    Icon: Tag,
    color: colors.main,
  },
  universalRebate: {
    description: '分享给他人，他人购买后分享人获得佣金',
    helpTitle: '全民赚佣玩法说明',
    links: link_universalRebateUrl,
    Icon: HandCoins,
    color: colors.price,
  },
  inreward: {
    description: '合伙人零售价格，合伙人销售获得佣金',
    helpTitle: '名片商城玩法说明',
    links: link_inrewardUrl,
    Icon: IdCard,
    color: colors.success,
  },
}

interface Props {
  play: PublishedPlay
  /** Decides which example opens. */
  family?: GoodsFamily
  privateBadge?: string
  onPress: (play: PublishedPlay) => void
}

export function PlayTypeCard({ play, family = 'entityGood', privateBadge, onPress }: Props) {
  const { description, helpTitle, links, Icon, color } = CARDS[play]
  return (
    <View>
      <Press
        guard={2000}
        activeOpacity={0.85}
        onPress={() => onPress(play)}
        style={[styles.card, { backgroundColor: color }]}
      >
        <View style={styles.picture}>
          <Icon size={w1(104)} color={colors.onMain} strokeWidth={1.2} />
        </View>
        <View style={styles.line}>
          <AppText style={styles.name}>{playName(play)}</AppText>
          <AppText style={styles.badge}>{playBadge(play, privateBadge)}</AppText>
        </View>
        <AppText style={styles.text}>{description}</AppText>
      </Press>
      <Press onPress={() => openPage(links[family], helpTitle)} style={styles.example}>
        <CircleHelp size={w1(14)} color={colors.onMain} />
        <AppText style={styles.text}>示例</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    height: w1(124),
    justifyContent: 'center',
    gap: w1(8),
    padding: w1(20),
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  picture: { position: 'absolute', right: w1(-6), bottom: w1(-20), opacity: 0.2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.heading, color: colors.onMain },
  badge: {
    ...type.tiny,
    paddingHorizontal: w1(5),
    paddingVertical: 1,
    borderWidth: 1,
    borderRadius: radius.tag,
    borderColor: colors.onMain,
    color: colors.onMain,
  },
  text: { ...type.note, color: colors.onMain },
  example: {
    position: 'absolute',
    top: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(3),
    padding: w1(12),
  },
})
