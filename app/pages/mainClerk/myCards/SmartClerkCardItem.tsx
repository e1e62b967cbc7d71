import Ellipsis from 'lucide-react-native/icons/ellipsis'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { openColleagues } from '../../../card/detail/business/enterpriseEntries'
import { cardService } from '../../../card/detail/cardApi'
import { getParamsCopartner } from '../../../card/detail/cardDetailHelpers'
import { getTitleOfShare, hasEnterprise, PENDING, TEMPORARY } from '../../../card/detail/cardFacts'
import { clerkCardThemes } from '../../../card/detail/clerkCardThemes'
import { Press } from '../../../component/buttons/Press'
import { GradientGround } from '../../../component/layout/GradientGround'
import { w1 } from '../../../component/screenScale'
import { ShareInClerkItem } from '../../../component/shareModule/ShareInClerkItem'
import { SharePanel, type SharePanelHandle } from '../../../component/shareModule/SharePanel'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { businessCardGroup } from '../../../core/cards/groups'
import { emit } from '../../../core/events'
import { FIRST_PAGE, getsTheMessageHistory } from '../../../core/messenger/messages'
import { QueryEnterpriseLiveBroadcastList } from '../../../core/routing/liveRoom'
import { open } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { ImMessageRecord } from '../../../core/types/im'
import { AlertDialog } from '../../../core/utils/alerts'
import { resizeImg } from '../../../core/utils/mediaAddress'
import { BaseScreen } from '../../../shell/BaseScreen'
import { ownsEnterprise } from '../api'
import { NOT_APPROVED } from '../parts/labels'
import { CardTileFace, type TileAction } from './CardTileFace'
import { clerkListLogic } from './clerkListLogic'
import { MainStoreCardStrip } from './MainStoreCardStrip'

interface Props {
  data: ClerkCard
  onPress: (card: ClerkCard) => void
  /** Of the user's own enterprise, shown on his card there. */
  staffCount?: number
  clerkApplyCount?: number
  /** The share overlay is open. The list decides, so that it lies over one card at a time. */
  isShare: boolean
  onisShare: (card: ClerkCard) => void
  /** The portraits kept on the phone, with which the group's chat is opened. */
  imageArr?: string[]
  /** With it the tile has an icon for more. */
  moreTouch?: (card: ClerkCard, picture: string) => void
}

const GREETING = '这是我的名片，请您惠存！'
const GAP = w1(8)

export const cardRowHeight = (card: ClerkCard): number => w1(clerkListLogic.getIsShowBottom(card) ? 134 : 102)

/** One of the user's own cards, in the colours of its kind of enterprise. Key it by the card's id. */
export class SmartClerkCardItem extends BaseScreen<object, object, Props> {
  /** The tile has not been tapped yet. */
  isNew = true
  private panel = createRef<SharePanelHandle>()
  /** The newest messages of the card's group, with which its chat opens. */
  private history: ImMessageRecord[] = []

  componentDidMount() {
    this.loadHistory()
  }

  private loadHistory() {
    const { groupId } = this.props.data
    if (!groupId) return
    getsTheMessageHistory(groupId, '', FIRST_PAGE, 1, page => {
      if (page.type === 'data') this.history = page.list
    })
  }

  private setSelectDoctor = () => {
    emit('MessageCallbackRefresh')
    this.loadHistory()
  }

  /** The card is of the user's own enterprise. */
  private get isMind() {
    return ownsEnterprise() && d.user?.merchantCode === this.props.data.merchantCode
  }

  /** Whether the card is past its review; says so where it is not. */
  private isPassInMerchant() {
    const { data } = this.props
    const isPending = hasEnterprise(data) && data.status === PENDING
    if (isPending) toast('待审核中不能进入')
    return !isPending
  }

  private onPressDetails = () => {
    this.props.onPress(this.props.data)
    this.isNew = false
  }

  private more = () => this.props.moreTouch?.(this.props.data, '')

  private navOperatingPoint = () =>
    this.isPassInMerchant() && open('PointsDetail', clerkListLogic.pointsParamsOf(this.props.data))

  private navCopartnerDetail = () => open('CopartnerDetail', getParamsCopartner(this.props.data))

  private navStatistics = () => this.props.data.id && open('Statistics', { clerkId: this.props.data.id })

  /** What a card in review may not do yet. */
  private onceApproved = (run: () => void) => () =>
    this.props.data.status === PENDING ? toast(NOT_APPROVED) : run()

  private deleteClerk = () => AlertDialog('提示', '是否要删除该名片', this.affirmDel)

  private affirmDel = async () => {
    const { id, merchantCode, userId } = this.props.data
    if (merchantCode === TEMPORARY && userId !== d.user?.id) return
    const { success, message } = await (merchantCode === TEMPORARY
      ? cardService.clerk_temporary_delete(id, userId, merchantCode)
      : cardService.clerk_apply_merchant_del(id, merchantCode))
    toast(success ? '删除成功' : message)
    if (success) emit('EnterPriseClerkDelete')
  }

  private actions(theme: ReturnType<typeof clerkCardThemes.getStylesByMerchantType>): TileAction[] {
    const { data, clerkApplyCount, onisShare, imageArr = [], moreTouch } = this.props
    if (!hasEnterprise(data)) return []
    const { isMind } = this
    const room = { userId: data.merchantUserId, code: data.merchantCode, isPrivate: data.isPrivate }
    const enterprise = { ...data, groupId: data.groupId ?? undefined }
    const enterChat = () =>
      businessCardGroup(isMind ? 0 : 1, enterprise, imageArr, this.setSelectDoctor, this.history)
    return [
      {
        shows: isMind,
        label: '旗下精英',
        Icon: theme.buttonIconEmployees,
        run: () => openColleagues(data),
        badge: clerkApplyCount,
      },
      { shows: data.groupId, label: '企业群', Icon: MessageCircle, run: enterChat },
      {
        shows: clerkListLogic.showsTeam(data),
        label: '我的团队',
        Icon: theme.buttonIconTeam,
        run: this.navCopartnerDetail,
      },
      {
        // With the radar, the strip has this entry.
        shows: clerkListLogic.isAutoEntryStatice(data) && !clerkListLogic.stripOf(data).isShowRight,
        label: '数据分析',
        Icon: theme.buttonIconStatic,
        run: this.navStatistics,
      },
      {
        shows: data.merchantUserId,
        label: '直播间',
        Icon: theme.liveIcon,
        run: () => QueryEnterpriseLiveBroadcastList(room),
      },
      { shows: true, label: '分享名片', Icon: theme.buttonIconWechat, run: () => onisShare(data) },
      { shows: moreTouch, label: '更多', Icon: Ellipsis, run: this.more },
    ]
      .filter(action => action.shows)
      .map(action => ({ ...action, run: this.onceApproved(action.run) }))
  }

  renderContentView() {
    const { data, staffCount, isShare, onisShare } = this.props
    const theme = clerkCardThemes.getStylesByMerchantType({ data })
    const { id, userId, userCode, merchantCode, merchantBgUrls, merchantHeadimg } = data
    const picture = merchantBgUrls?.length
      ? resizeImg(merchantHeadimg || merchantBgUrls[0], 500, 400, 'fill')
      : ''
    return (
      <View testID="card-tile" style={[styles.tile, { height: cardRowHeight(data) - GAP }]}>
        <GradientGround {...theme.ImageBackgroundSource} sideways />
        <CardTileFace
          card={data}
          theme={theme}
          note={this.isMind && staffCount ? `团队${staffCount}人` : undefined}
          actions={this.actions(theme)}
          onPress={this.onPressDetails}
        />
        <MainStoreCardStrip
          data={data}
          fontColor={theme.subFontColor}
          navOperatingPoint={this.navOperatingPoint}
          navStatistics={this.onceApproved(this.navStatistics)}
        />
        {isShare && (
          <>
            <ShareInClerkItem
              handleShare={channel => this.panel.current?.mainHandle(channel)}
              handleShow={() => onisShare(data)}
            />
            <SharePanel
              ref={this.panel}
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
        )}
        {theme.obstacle && (
          <View style={styles.lapsed}>
            <AppText style={[type.heading, { color: colors.onMain }]}>{theme.obstacle}</AppText>
            {theme.isAbleDelect && (
              <Press onPress={this.deleteClerk} style={styles.remove}>
                <AppText style={type.body}>删除</AppText>
              </Press>
            )}
          </View>
        )}
      </View>
    )
  }
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const

const styles = StyleSheet.create({
  tile: { marginHorizontal: w1(15), marginBottom: GAP, borderRadius: radius.card, overflow: 'hidden' },
  lapsed: { ...centred, position: 'absolute', inset: 0, gap: w1(8), backgroundColor: 'rgba(33,33,33,0.64)' },
  remove: {
    ...centred,
    width: w1(72),
    height: w1(28),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
})
