import AppWindow from 'lucide-react-native/icons/app-window'
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import Camera from 'lucide-react-native/icons/camera'
import Contact from 'lucide-react-native/icons/contact'
import Crown from 'lucide-react-native/icons/crown'
import Images from 'lucide-react-native/icons/images'
import MessagesSquare from 'lucide-react-native/icons/messages-square'
import Pencil from 'lucide-react-native/icons/pencil'
import Phone from 'lucide-react-native/icons/phone'
import Share2 from 'lucide-react-native/icons/share-2'
import Store from 'lucide-react-native/icons/store'
import Users from 'lucide-react-native/icons/users'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { LoopPager } from '../../../component/media/LoopPager'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { CountBadge } from '../../../component/text/CountBadge'
import { colors, radius, type } from '../../../component/theme'
import { screenSize } from '../../../core/native/screenSize'
import type { ClerkCard } from '../../../core/types/card'
import { miniProgramOf } from '../cardDetailHelpers'
import { hasEnterprise } from '../cardFacts'
import { templateIconBgColor, templateOf } from '../cardTemplateColors'
import { type CardAction, cardMenuTitles } from './cardMenuTitles'

const ICON = {
  miniProgrammer: AppWindow,
  edit: Pencil,
  poster: Images,
  share: Share2,
  market: Store,
  colleague: Contact,
  elite: Crown,
  takeClerk: Camera,
  link: Phone,
  groundIm: MessagesSquare,
  myTeam: Users,
  exchange: ArrowLeftRight,
}

type Key = keyof typeof ICON

const OF_OWNER: Key[] = [
  'edit',
  'share',
  'poster',
  'market',
  'elite',
  'myTeam',
  'groundIm',
  'takeClerk',
  'miniProgrammer',
]
const OF_VISITOR: Key[] = ['exchange', 'link', 'share', 'market', 'colleague', 'groundIm', 'miniProgrammer']
const PER_PAGE = 6

interface Props {
  isOwn?: boolean
  clerkInfo: ClerkCard
  hasProduct?: boolean
  clerkApplyCount?: number
  handle: (action: CardAction) => void
  /** The user begins, and ends, a swipe between the pages. */
  onPressIn?: () => void
  onPressOut?: () => void
}

/** The actions on a card, six to a page. */
export function CardActionGrid({
  isOwn = false,
  clerkInfo,
  hasProduct,
  clerkApplyCount = 0,
  handle,
  onPressIn,
  onPressOut,
}: Props) {
  const [page, setPage] = useState(0)
  // To the platform all temporary cards have the same code: their holders would pass for colleagues.
  const isOfEnterprise = hasEnterprise(clerkInfo)
  const applies: Partial<Record<Key, boolean>> = {
    market: isOfEnterprise && (!isOwn || Boolean(hasProduct)),
    colleague: isOfEnterprise,
    elite: isOfEnterprise,
    groundIm: isOfEnterprise,
    myTeam: isOfEnterprise,
    miniProgrammer: Boolean(miniProgramOf(clerkInfo)),
  }
  const keys = (isOwn ? OF_OWNER : OF_VISITOR).filter(key => applies[key] ?? true)
  const { icon: iconColor, iconGround } = templateIconBgColor(templateOf(clerkInfo))
  const width = screenSize().width - w1(30)
  const cell = { width: Math.floor(width / 3), height: width / 3 - w1(32) }
  const renderAction = (key: Key) => {
    const Icon = ICON[key]
    return (
      <Press key={key} onPress={handle} data={cardMenuTitles[key]} style={[styles.action, cell]}>
        <View style={[styles.icon, { backgroundColor: iconGround }]}>
          <Icon size={w1(20)} color={iconColor} />
          {key === 'elite' && <CountBadge type="number" count={clerkApplyCount} propsStyles={styles.badge} />}
        </View>
        <AppText style={type.note}>{cardMenuTitles[key]}</AppText>
      </Press>
    )
  }
  const pages = [keys.slice(0, PER_PAGE), keys.slice(PER_PAGE)].filter(some => some.length)
  return (
    <View style={styles.grid}>
      <LoopPager
        width={width}
        height={cell.height * Math.ceil(pages[0].length / 3)}
        loop={false}
        every={0}
        keepsAll
        onTurn={setPage}
        onHold={isHeld => (isHeld ? onPressIn : onPressOut)?.()}
        pages={pages.map(some => (
          <View key={some[0]} style={[styles.page, { width }]}>
            {some.map(renderAction)}
          </View>
        ))}
      />
      <View style={styles.bars}>
        {pages.map((some, place) => (
          <View
            key={some[0]}
            style={[styles.bar, pages.length > 1 && place === page && { backgroundColor: iconColor }]}
          />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  grid: {
    marginHorizontal: w1(15),
    marginVertical: w1(12),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  page: { flexDirection: 'row', flexWrap: 'wrap' },
  action: { alignItems: 'center', justifyContent: 'flex-end', gap: w1(6), paddingBottom: w1(6) },
  icon: { padding: w1(10), borderRadius: radius.card },
  badge: { position: 'absolute', top: -w1(6), right: -w1(8) },
  bars: { flexDirection: 'row', justifyContent: 'center', paddingVertical: w1(8) },
  bar: { width: w1(16), height: 3, borderRadius: 2, backgroundColor: colors.line },
})
