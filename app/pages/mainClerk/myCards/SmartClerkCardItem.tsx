import Ellipsis from 'lucide-react-native/icons/ellipsis'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { openColleagues } from '../../../card/detail/business/enterpriseEntries'
import { getParamsCopartner } from '../../../card/detail/cardDetailHelpers'
import { getTitleOfShare, hasEnterprise, PENDING } from '../../../card/detail/cardFacts'
import { clerkCardThemes } from '../../../card/detail/clerkCardThemes'
import { deleteCard } from '../../../card/detail/deleteCard'
import { Press } from '../../../component/buttons/Press'
import { BackKey } from '../../../component/dialogs/BackKey'
import { GradientGround } from '../../../component/layout/GradientGround'
import { w1 } from '../../../component/screenScale'
import { ShareInClerkItem } from '../../../component/shareModule/ShareInClerkItem'
import { SharePanel, type SharePanelHandle } from '../../../component/shareModule/SharePanel'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { businessCardGroup } from '../../../core/cards/groups'
import { emit } from '../../../core/events'
import { useMount } from '../../../core/hooks/lifetime'
import { FIRST_PAGE, getsTheMessageHistory } from '../../../core/messenger/messages'
import { QueryEnterpriseLiveBroadcastList } from '../../../core/routing/liveRoom'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { ImMessageRecord } from '../../../core/types/im'
import { AlertDialog } from '../../../core/utils/alerts'
import { resizeImg } from '../../../core/utils/mediaAddress'
import { ownsEnterprise } from '../api'
import { NOT_APPROVED } from '../parts/labels'
import { CardTileFace } from './CardTileFace'
import { getIsShowBottom, hasStatisticsIcon, pointsParamsOf, showsTeam } from './clerkListLogic'
import { MainStoreCardStrip } from './MainStoreCardStrip'
import { tileColors } from './tileColors'

interface Props {
  data: ClerkCard
  onPress: (card: ClerkCard) => void
  /** How many partners the user's own enterprise has, shown on his card there. */
  staffCount?: number
  clerkApplyCount?: number
  /** The share overlay is open. The list decides, so that it lies over one card at a time. */
  isSharing: boolean
  onShare: (card: ClerkCard) => void
  /** The portraits kept on the phone, with which the group's chat is opened. */
  portraits?: string[]
  /** With it the tile has an icon for more. */
  onMore?: (card: ClerkCard, picture: string) => void
}

const GREETING = '这是我的名片，请您惠存！'
const GAP = w1(8)

export const cardRowHeight = (card: ClerkCard): number => w1(getIsShowBottom(card) ? 134 : 102)

/** The ways to share a card, over its tile. */
function ShareOverlay({ data, onClose }: { data: ClerkCard; onClose: () => void }) {
  const panel = useRef<SharePanelHandle>(null)
  const { id, userId, userCode, merchantCode, merchantBgUrls, merchantHeadimg } = data
  const picture = merchantBgUrls?.length
    ? resizeImg(merchantHeadimg || merchantBgUrls[0], 500, 400, 'fill')
    : ''
  return (
    <>
      <BackKey onPress={onClose} />
      <ShareInClerkItem handleShare={channel => panel.current?.mainHandle(channel)} handleShow={onClose} />
      <SharePanel
        ref={panel}
        isAlone
        type="clerk"
        titleString={getTitleOfShare(data)}
        descriptionString={GREETING}
        imgUrl={picture}
        headImg={data.headimg || picture}
        userId={userId}
        data={data}
        merchantCode={merchantCode}
        extraData={{ id, extendId: null, userCode, cover: 0, dataList: data, codeString: merchantCode }}
      />
    </>
  )
}

const remove = async (card: ClerkCard) => {
  if (await deleteCard(card)) emit('EnterPriseClerkDelete')
}

/** Covers the tile of a card that cannot be used, and says why. */
function Obstacle({ text, onDelete }: { text: string; onDelete?: () => void }) {
  return (
    <View style={styles.lapsed}>
      <AppText style={[type.heading, { color: colors.onMain }]}>{text}</AppText>
      {onDelete && (
        <Press onPress={onDelete} style={styles.remove}>
          <AppText style={type.body}>删除</AppText>
        </Press>
      )}
    </View>
  )
}

/** Answers a function that opens the chat of the card's group, with its newest messages loaded beforehand. */
function useGroupChat(data: ClerkCard) {
  const history = useRef<ImMessageRecord[]>([])
  const loadHistory = async () => {
    if (!data.groupId) return
    const page = await getsTheMessageHistory(data.groupId, '', FIRST_PAGE, 1)
    if (page.type === 'data') history.current = page.list
  }
  useMount(loadHistory)
  const refresh = () => {
    emit('MessageCallbackRefresh')
    loadHistory()
  }
  return (isOwn: boolean, portraits: string[]) =>
    businessCardGroup(
      isOwn ? 0 : 1,
      { ...data, groupId: data.groupId ?? undefined },
      portraits,
      refresh,
      history.current,
    )
}

/** Opens the map of the chain, unless the card is still in review. */
const openPoints = (card: ClerkCard) =>
  hasEnterprise(card) && card.status === PENDING
    ? toast('待审核中不能进入')
    : openView('PointsDetail', pointsParamsOf(card))

/** One of the user's own cards, in the colours of its kind of enterprise. Key it by the card's id. */
export function SmartClerkCardItem({
  data,
  onPress,
  staffCount,
  clerkApplyCount,
  isSharing,
  onShare,
  portraits = [],
  onMore,
}: Props) {
  const enterChat = useGroupChat(data)
  const theme = clerkCardThemes.getStylesByMerchantType({ data })
  /** The card is of the user's own enterprise. */
  const isOwn = ownsEnterprise() && d.user?.merchantCode === data.merchantCode

  /** Wraps a button's action: while the card is in review, a toast says so instead. */
  const onceApproved = (run: () => void) => () => (data.status === PENDING ? toast(NOT_APPROVED) : run())

  const openStatistics = () => data.id && openView('Statistics', { clerkId: data.id })

  const entries = [
    {
      shows: isOwn,
      label: '旗下精英',
      Icon: theme.buttonIconEmployees,
      run: () => openColleagues(data),
      badge: clerkApplyCount,
    },
    { shows: data.groupId, label: '企业群', Icon: MessageCircle, run: () => enterChat(isOwn, portraits) },
    {
      shows: showsTeam(data),
      label: '我的团队',
      Icon: theme.buttonIconTeam,
      run: () => openView('CopartnerDetail', getParamsCopartner(data)),
    },
    {
      shows: hasStatisticsIcon(data),
      label: '数据分析',
      Icon: theme.buttonIconStatic,
      run: openStatistics,
    },
    {
      shows: data.merchantUserId,
      label: '直播间',
      Icon: theme.liveIcon,
      run: () =>
        QueryEnterpriseLiveBroadcastList({
          userId: data.merchantUserId,
          code: data.merchantCode,
          isPrivate: data.isPrivate,
        }),
    },
    { shows: true, label: '分享名片', Icon: theme.buttonIconWechat, run: () => onShare(data) },
    { shows: onMore, label: '更多', Icon: Ellipsis, run: () => onMore?.(data, '') },
  ]
  const actions = entries
    .filter(entry => entry.shows && hasEnterprise(data))
    .map(entry => ({ ...entry, run: onceApproved(entry.run) }))

  return (
    <View testID="card-tile" style={[styles.tile, { height: cardRowHeight(data) - GAP }]}>
      <GradientGround {...theme.ImageBackgroundSource} sideways />
      <CardTileFace
        card={data}
        theme={theme}
        note={isOwn && staffCount ? `团队${staffCount}人` : undefined}
        actions={actions}
        onPress={() => onPress(data)}
      />
      <MainStoreCardStrip
        data={data}
        fontColor={theme.subFontColor}
        onStores={() => openPoints(data)}
        onStatistics={onceApproved(openStatistics)}
      />
      {isSharing && <ShareOverlay data={data} onClose={() => onShare(data)} />}
      {theme.obstacle && (
        <Obstacle
          text={theme.obstacle}
          onDelete={
            theme.isAbleDelect ? () => AlertDialog('提示', '是否要删除该名片', () => remove(data)) : undefined
          }
        />
      )}
    </View>
  )
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const

const styles = StyleSheet.create({
  tile: { marginHorizontal: w1(15), marginBottom: GAP, borderRadius: radius.card, overflow: 'hidden' },
  lapsed: { ...centred, position: 'absolute', inset: 0, gap: w1(8), backgroundColor: tileColors.obstacle },
  remove: {
    ...centred,
    width: w1(72),
    height: w1(28),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
})
