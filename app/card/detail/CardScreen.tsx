import { createRef } from 'react'
import type { View } from 'react-native'
import { COVER } from '../../component/shareModule/ShareCover'
import { type CardFields, EXCHANGE_REPEAT } from '../../core/calls/cardHolder'
import { leaveGroupManager } from '../../core/cards/groups'
import { isAuthority } from '../../core/cards/templates'
import { emit } from '../../core/events'
import { capture } from '../../core/native/capture'
import { radarCollect } from '../../core/radar'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { d, load } from '../../core/state'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import type { GoodsEvent } from '../../core/types/goods'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'
import { cardService } from './cardApi'
import {
  btnInvateSales,
  initRadarcollect,
  isOwnCard,
  isOwnEnterprise,
  mayShare,
  readKept,
} from './cardDetailHelpers'
import {
  EXPIRED,
  getCoverOfShare,
  getStatusOfIsShowWxPhone,
  getTitleOfShare,
  hasEnterprise,
  recruits,
} from './cardFacts'
import { savedCardRoute } from './editor/cardForm'
import { CardLayers, type CardShare, type Panel } from './layers/CardLayers'
import { InviteButton } from './layers/InviteButton'
import { PreviewBar } from './layers/PreviewBar'
import type { CardParams } from './params'
import { WorkCardController } from './WorkCardController'

export interface CardState {
  status: 'loading' | 'content' | 'error'
  card: ClerkCard | null
  /** The viewer has collected the card. */
  follow: boolean
  panel: Panel | null
  share: CardShare | null
  shareProductData: GoodsEvent | null
  /** The tier that the previewed template needs. */
  popContent: string
  /** False while a finger drags something over the list. */
  scrolls: boolean
}

export const cardState: CardState = {
  status: 'loading',
  card: null,
  follow: false,
  panel: null,
  share: null,
  shareProductData: null,
  popContent: '',
  scrolls: true,
}

/** What the screens of all card styles do alike: load, visit, collect, share, invite, delete, and save a preview. */
export abstract class CardScreen<
  S extends CardState = CardState,
  P extends CardParams = CardParams,
> extends BaseScreen<P, S> {
  /** The view that becomes the picture of a share. */
  protected snapshot = createRef<View>()
  protected deletedText = '该名片已删除'
  protected deletedEvent: 'MerchantClerkDel' | 'EnterPriseClerkDelete' = 'MerchantClerkDel'
  protected exchangeFailure = ''

  protected get cardId(): string {
    const { id, clerkId, data, merchantInfo } = this.params
    return id ?? clerkId ?? data?.clerkId ?? data?.id ?? merchantInfo?.id ?? ''
  }

  protected get card(): ClerkCard {
    return this.state.card!
  }

  protected get controller(): WorkCardController {
    return new WorkCardController({ data: this.card })
  }

  protected get isMind(): boolean {
    return isOwnCard(this.state.card)
  }

  protected get isShowWxPhone(): boolean {
    return getStatusOfIsShowWxPhone(
      this.isMind,
      isOwnEnterprise(this.state.card),
      this.state.card?.lookEachOther,
    )
  }

  protected change(state: Partial<CardState>): void {
    this.setState(state as S)
  }

  protected closePanel = () => this.change({ panel: null, shareProductData: null, popContent: '' })

  protected holdList = (isHeld: boolean) => {
    if (this.state.scrolls === isHeld) this.change({ scrolls: !isHeld })
  }

  protected shareGoods = (shareProductData: GoodsEvent) => this.change({ shareProductData })

  /** Loads and shows the card. Null when there is none to show; the screen closes if it is gone for good. */
  protected async loadCard(): Promise<ClerkCard | null> {
    const { isPreLook, merchantInfo, data } = this.params
    if (!d.wechatRouteStorage) load('wechatRouteStorage')
    const answer = isPreLook
      ? await this.latest(
          Promise.resolve({ success: true, data: { ...merchantInfo, ...data } as ClerkCard } as const),
        )
      : await this.latest(cardService.clerk_info(this.cardId), 'card')
    if (!answer) return null
    if (!answer.success) return this.loadFailed(answer.message)
    if (answer.data === '-1') return this.leaveWith(this.deletedText)
    if (Number(answer.data.status) === -1) return this.leaveWith('名片已失效')
    const card = answer.data
    await new Promise<void>(shown => this.setState({ card, status: 'content' } as S, shown))
    return card
  }

  protected loadFailed(_message: string): null {
    this.change({ status: this.state.card ? 'content' : 'error' })
    return null
  }

  protected leaveWith(message: string): null {
    toast(message)
    this.whenOnTop(this.exitView)
    return null
  }

  /** Tells the platform of this visit. The radar reports until the screen goes. */
  protected recordVisit(card: Partial<ClerkCard>, { browses = true } = {}): void {
    const { cardId: clerkId } = this
    if (this.params.isPreLook || !clerkId) return
    const { merchantCode, userCode } = card
    cardService.setClerkCollect({ targetId: clerkId })
    if (browses && d.user && hasEnterprise(card)) cardService.clerk_browsingel_add(merchantCode!, clerkId)
    radarCollect.routingRecord('clerk', clerkId)
    initRadarcollect({
      merchantCode,
      clerkId,
      userCode,
      radarScene: this.params.radarScene,
      startTimestamp: Date.now(),
    })
    this.hold(radarCollect.cancelRadarCollect)
  }

  /** `inAnyState` asks also about a card that is not in force; such a card is never collected by itself. */
  protected async checkFollow(collects: boolean, { inAnyState = false } = {}): Promise<void> {
    const { card: clerkData } = this
    const isInForce = Number(clerkData.status) === 1 && Number(clerkData.merchantStatus) !== 0
    if (!d.user || this.isMind || !(isInForce || inAnyState)) return
    const follow = await this.controller.getStatusOfFollow({
      clerkData,
      clerkId: clerkData.id,
      collects: collects && isInForce && Number(clerkData.merchantStatus) !== EXPIRED,
    })
    this.change({ follow })
  }

  /** Answers whether the user has asked to collect the card, and may. */
  protected btnCollection = async (): Promise<boolean> => {
    const { follow } = this.state
    if (!d.user) this.openView('Login')
    else if (!follow && Number(this.card.merchantStatus) === EXPIRED) toast('收藏失败，该名片所属企业已失效')
    else {
      this.change({
        follow: (await this.controller.handleFollowClerk({ follow, clerkData: this.card })) ?? follow,
      })
      return !follow
    }
    return false
  }

  /** The greeting that the editor has kept for the card; "" when there is none. */
  protected async loadBlessing(): Promise<string> {
    const id = this.params.blessingid ?? (await readKept('clerkBless', this.cardId))
    const answer = id ? await cardService.userShareGet(String(id)) : null
    return (answer?.success && answer.data?.content) || ''
  }

  /** Whether the viewer may see the contacts; says why not. */
  protected mayContact(): boolean {
    if (!this.isShowWxPhone) toast('该名片企业设置了不可相互查看名片')
    return this.isShowWxPhone
  }

  protected contact = () => this.mayContact() && this.change({ panel: 'contact' })

  protected openExchange = () =>
    d.user ? this.mayContact() && this.change({ panel: 'exchange' }) : this.openView('Login')

  private exchange = async ({ id: clerkId, merchantCode, userId }: ClerkCard) => {
    const { card } = this
    const answer = await cardService.exchangeClerkApply({
      hisMerchantCode: card.merchantCode,
      hisClerkId: card.id,
      hisUserId: card.userId,
      clerkId,
      merchantCode: merchantCode || 'temporary',
      userId,
    })
    if (answer.resultCode === EXCHANGE_REPEAT) {
      toast('TA已收藏你的名片，名片交换成功')
      emit('cardCollectionSuccess')
      return this.change({ panel: null, follow: true })
    }
    if (!answer.success) return toast(this.exchangeFailure || answer.message)
    toast(answer.data ? '提出交换名片成功' : '提出交换名片失败')
    if (!answer.data) return
    this.closePanel()
    emit('cardCollectionSuccess')
    // The platform may have collected the card with the offer.
    this.checkFollow(false)
  }

  /** Opens the share panel. When the picture cannot be taken, `orCover` shares the enterprise's in its place. */
  protected async shareClerkView(title: string | undefined, orCover: boolean): Promise<void> {
    if (!this.mayContact() || !mayShare(this.state.card)) return
    const picture = await capture(this.snapshot, COVER).catch(() =>
      orCover ? getCoverOfShare(this.card) : null,
    )
    if (picture !== null)
      this.change({ panel: 'share', share: { title: title || getTitleOfShare(this.card), picture } })
  }

  protected btnInvateSalesMan = () => btnInvateSales(this.card) && this.change({ panel: 'invite' })

  /** The room is the enterprise's, not that of the card's owner. */
  protected openLive() {
    const { merchantUserId, merchantCode } = this.card
    if (merchantUserId)
      QueryEnterpriseLiveBroadcastList({ ...this.card, userId: merchantUserId, code: merchantCode }, 1)
  }

  protected enterEnterprise(enterprise: object = {}) {
    const { merchantCode: code } = this.card
    if (this.params.isPreLook || !hasEnterprise(this.card)) return
    touchRouterWechat(code, 'home', {
      ...enterprise,
      code,
      defSelectPageName: 'MerchantNews',
      fromClerkStyle: true,
    })
  }

  protected askDelete = () => AlertDialog('提示', '是否要删除该名片', this.comfirmDel)

  private comfirmDel = async () => {
    this.change({ status: 'loading' })
    const isDeleted = await this.controller.confirmDel().catch(() => false)
    if (isDeleted) leaveGroupManager(this.card.groupId)
    this.change({ status: 'content' })
    this.exitView()
    emit(this.deletedEvent)
  }

  private savePreview = async () => {
    const fields = this.params.data as CardFields
    const popContent = fields.styleType === 'business' && isAuthority(fields.styleId, this.card.merchantType)
    if (popContent) return this.change({ popContent })
    this.change({ status: 'loading' })
    const { success } = await cardService.clerk_mine_info(fields)
    this.change({ status: 'content' })
    toast(success ? '名片编辑成功！' : '名片编辑失败')
    const { id, merchantCode, userId } = this.card
    if (success)
      this.changeView(savedCardRoute(fields.styleType), {
        id,
        merchantCode,
        userId,
        blessingid: this.params.blessingid,
      })
    else this.exitView()
    emit('MerchantClerkEdit')
  }

  protected renderPreviewBar() {
    return this.params.isPreLook && <PreviewBar onBack={this.exitView} onSave={this.savePreview} />
  }

  /** What lies over the card: the invite button, panels and popups. */
  protected renderLayers() {
    const { card, panel, share, shareProductData, popContent } = this.state
    if (!card) return null
    return (
      <>
        {this.isMind && recruits(card) && !this.params.isPreLook && (
          <InviteButton card={card} onPress={this.btnInvateSalesMan} onHold={this.holdList} />
        )}
        <CardLayers
          card={card}
          sceneRouteName={this.props.route?.name}
          panel={panel}
          share={share}
          shareProductData={shareProductData}
          popContent={popContent}
          isOfficial={this.params.tagCodeBig}
          onShareGoods={this.shareGoods}
          onGoodsShared={() => this.change({ shareProductData: null })}
          onExchange={this.exchange}
          onClose={this.closePanel}
        />
      </>
    )
  }
}
