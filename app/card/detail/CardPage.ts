import type { RefObject } from 'react'
import { COVER } from '../../component/shareModule/ShareCover'
import { reasonOr, whyFailed } from '../../core/answer'
import { type CardFields, EXCHANGE_REPEAT } from '../../core/calls/cardHolder'
import { leaveGroupManager } from '../../core/cards/groups'
import { isAuthority } from '../../core/cards/templates'
import { emit, listen } from '../../core/events'
import { useListen } from '../../core/hooks/lifetime'
import { Model, useModel } from '../../core/hooks/Model'
import { type Screen, useScreen } from '../../core/hooks/useScreen'
import type { Capturable } from '../../core/native/types'
import { radarCollect } from '../../core/radar'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { openView, openViewAuto } from '../../core/routing/open'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { pictureOf } from '../../core/share/pictureOf'
import { d, load } from '../../core/state'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import type { GoodsEvent } from '../../core/types/goods'
import { RIGHTS_CHANGED } from '../../core/types/pushes'
import { AlertDialog } from '../../core/utils/alerts'
import { cardService } from './cardApi'
import { btnInvateSales, initRadarcollect, isOwnCard, isOwnEnterprise, mayShare } from './cardDetailHelpers'
import {
  EXPIRED,
  getCoverOfShare,
  getStatusOfIsShowWxPhone,
  getTitleOfShare,
  hasEnterprise,
} from './cardFacts'
import { deleteCard, lossOf } from './deleteCard'
import { savedCardRoute } from './editor/cardForm'
import { refuseTemplate } from './editor/refuseTemplate'
import { keepBlessing, keepCard, loadBlessing } from './keepCard'
import type { CardParams } from './params'
import { WorkCardController } from './WorkCardController'

/** After these the user's own card may have another role or type, be gone, or belong to an enterprise that runs again. */
export const OWN_CARD_CHANGES = [
  ...RIGHTS_CHANGED,
  'MerchantClerkDel',
  'EnterPriseClerkDelete',
  'pastDuePay',
  'merchantUpgrade',
] as const

export type Panel = 'contact' | 'share' | 'invite' | 'exchange' | 'goods' | 'menu' | 'message'

export interface CardShare {
  title: string
  picture: string
  /** The share item that holds the title. */
  noteId?: string | null
  switchStatus?: number
  withPoster?: boolean
}

interface State {
  status: 'loading' | 'content' | 'error'
  /** The last load has failed. The former card stays, or the one that the phone has kept. */
  hasFailed: boolean
  card: ClerkCard | null
  /** The viewer has collected the card. */
  follow: boolean
  panel: Panel | null
  share: CardShare | null
  sharedGoods: GoodsEvent | null
  /** Whether the list scrolls: not while the user drags a button or swipes the action grid. */
  scrolls: boolean
}

interface Options {
  /** The id of the card to load. By default it comes from the route's parameters. */
  cardId?: string
  follow?: boolean
  deletedText?: string
  deletedEvent?: 'MerchantClerkDel' | 'EnterPriseClerkDelete'
  /** The toast after a failed exchange, in place of the platform's message. */
  exchangeFailure?: string
  /** Closes the screen when there is no card to show. Otherwise the error view shows. */
  leavesOnFailure?: boolean
}

/**
 * What the screens of all card styles do alike: load, visit, collect, share, invite, delete, and save a
 * preview.
 */
export class CardPage extends Model<State> {
  constructor(
    private screen: Screen,
    readonly params: CardParams,
    private options: Options = {},
  ) {
    super({
      status: 'loading',
      hasFailed: false,
      card: null,
      follow: options.follow ?? false,
      panel: null,
      share: null,
      sharedGoods: null,
      scrolls: true,
    })
  }

  get cardId(): string {
    const { id, clerkId, data, merchantInfo } = this.params
    return this.options.cardId ?? id ?? clerkId ?? data?.clerkId ?? data?.id ?? merchantInfo?.id ?? ''
  }

  /** The loaded card. Only for code that runs after the load. */
  get card(): ClerkCard {
    return this.state.card!
  }

  get controller(): WorkCardController {
    return new WorkCardController({ data: this.card })
  }

  get isOwn(): boolean {
    return isOwnCard(this.state.card)
  }

  get showsContacts(): boolean {
    const { card } = this.state
    return getStatusOfIsShowWxPhone(this.isOwn, isOwnEnterprise(card), card?.lookEachOther)
  }

  /** Opens the owner's menu from the title bar. False hides the icon: for visitors, and in a preview. */
  get onMore(): (() => void) | false {
    return this.isOwn && !this.params.isPreLook && this.toggleMenu
  }

  private toggleMenu = () => this.set({ panel: this.state.panel ? null : 'menu' })

  closePanel = (): void => this.set({ panel: null, sharedGoods: null })

  holdList = (isHeld: boolean): void => {
    if (this.state.scrolls === isHeld) this.set({ scrolls: !isHeld })
  }

  shareGoods = (sharedGoods: GoodsEvent): void => this.set({ sharedGoods })

  /**
   * Loads and shows the card. Null when there is none to show; the screen closes if it is gone for good. With `isEdited`
   * the user has just changed his card, so the former one does not stay when it cannot be loaded.
   */
  async load(isEdited = false): Promise<ClerkCard | null> {
    const { isPreLook, merchantInfo, data } = this.params
    if (!d.wechatRouteStorage) load('wechatRouteStorage')
    // 重新加载 goes at once: a second tap on a slow line would drop the answer that is under way.
    if (this.state.hasFailed) this.set({ hasFailed: false, status: this.state.card ? 'content' : 'loading' })
    const answer = isPreLook
      ? await this.screen.latest(
          Promise.resolve({ success: true, data: { ...merchantInfo, ...data } as ClerkCard } as const),
        )
      : await this.screen.latest(cardService.clerk_info(this.cardId), 'card')
    if (!answer) return null
    if (!answer.success) return this.loadFailed(answer.message, isEdited)
    if (answer.data === '-1') return this.leaveWith(this.options.deletedText ?? '该名片已删除')
    if (Number(answer.data.status) === -1) return this.leaveWith('名片已失效')
    this.set({ card: answer.data, status: 'content', hasFailed: false })
    return answer.data
  }

  private loadFailed(message: string, isEdited: boolean): null {
    if (isEdited && this.isOwn) this.set({ card: null, panel: null })
    if (this.options.leavesOnFailure && !this.state.card)
      return this.leaveWith(reasonOr(message, '名片数据错误'))
    this.set({ status: this.state.card ? 'content' : 'error', hasFailed: true })
    return null
  }

  private leaveWith(message: string): null {
    toast(message)
    this.screen.exitView()
    return null
  }

  /**
   * Reports the visit to the platform, and how long it lasts until the screen unmounts. That of a guest begins once he
   * has signed in and is back.
   */
  recordVisit(card: Partial<ClerkCard>, { browses = true } = {}): void {
    const { cardId: clerkId } = this
    if (this.params.isPreLook || !clerkId) return
    const { merchantCode, userCode } = card
    cardService.setClerkCollect({ targetId: clerkId })
    const begin = () => {
      if (browses && d.user && hasEnterprise(card)) cardService.clerk_browsingel_add(merchantCode!, clerkId)
      radarCollect.routingRecord('clerk', clerkId)
      initRadarcollect({
        merchantCode,
        clerkId,
        userCode,
        radarScene: this.params.radarScene,
        startTimestamp: Date.now(),
      })
    }
    begin()
    this.screen.hold(radarCollect.cancelRadarCollect)
    if (d.user) return
    const stop = this.screen.hold(
      listen('onLoginSuccess', () => {
        stop()
        this.screen.whenOnTop(begin)
      }),
    )
  }

  /**
   * Asks whether the viewer has collected the card; with `collects` it is collected if not. `inAnyState`
   * also asks about a card that is not in force, which is never collected this way.
   */
  async checkFollow(collects: boolean, { inAnyState = false } = {}): Promise<void> {
    const { card: clerkData } = this
    const isInForce = Number(clerkData.status) === 1 && Number(clerkData.merchantStatus) !== 0
    if (!d.user || this.isOwn || !(isInForce || inAnyState)) return
    const follow = await this.controller.getStatusOfFollow({
      clerkData,
      clerkId: clerkData.id,
      collects: collects && isInForce && Number(clerkData.merchantStatus) !== EXPIRED,
    })
    if (follow !== undefined) this.set({ follow })
  }

  /** The same card may have been collected, or let go, on a screen above this one. */
  followChanged = (): void => {
    const { card } = this.state
    if (card && hasEnterprise(card) && !this.screen.isOnTop) this.checkFollow(false)
  }

  /** Collects the card or lets it go. Answers whether the user has asked to collect it, and may. */
  toggleFollow = async (): Promise<boolean> => {
    const { follow } = this.state
    if (!d.user) openView('Login')
    else if (!follow && Number(this.card.merchantStatus) === EXPIRED) toast('收藏失败，该名片所属企业已失效')
    else {
      const answer = await this.controller.handleFollowClerk({ follow, clerkData: this.card })
      this.set({ follow: answer ?? follow })
      return !follow
    }
    return false
  }

  loadBlessing = (): Promise<string> => loadBlessing(this.state.card, this.params.blessingid)

  /** Whether the viewer may see the contacts. If not, a toast says why. */
  mayContact(): boolean {
    if (!this.showsContacts) toast('该名片企业设置了不可相互查看名片')
    return this.showsContacts
  }

  contact = (): void => {
    if (this.mayContact()) this.set({ panel: 'contact' })
  }

  openExchange = (): void => {
    if (!d.user) openView('Login')
    else if (this.mayContact()) this.set({ panel: 'exchange' })
  }

  /** Offers one of the user's own cards for this one. */
  exchange = async ({ id: clerkId, merchantCode, userId }: ClerkCard): Promise<void> => {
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
      return this.set({ panel: null, follow: true })
    }
    if (!answer.success) return toast(this.options.exchangeFailure || answer.message)
    toast(answer.data ? '提出交换名片成功' : '提出交换名片失败')
    if (!answer.data) return
    this.closePanel()
    emit('cardCollectionSuccess')
    // An offer can make the platform collect the card.
    this.checkFollow(false)
  }

  /**
   * Shares with a picture of the view. When it cannot be taken, `orCover` takes the enterprise's in its
   * place.
   */
  async shareView(view: RefObject<Capturable | null>, title: string, orCover: boolean): Promise<void> {
    if (!this.mayContact() || !mayShare(this.state.card)) return
    const isWanted = startOpening(view)
    const picture = await withSign(pictureOf(view, COVER), isWanted).catch(() =>
      orCover ? getCoverOfShare(this.card) : null,
    )
    if (picture !== null && isWanted())
      this.set({ panel: 'share', share: { title: title || getTitleOfShare(this.card), picture } })
  }

  invite = (): void => {
    if (btnInvateSales(this.card)) this.set({ panel: 'invite' })
  }

  /** Opens the live room of the card's enterprise, not one of the card's owner. */
  openLive(): void {
    const { merchantUserId, merchantCode } = this.card
    if (merchantUserId)
      QueryEnterpriseLiveBroadcastList({ ...this.card, userId: merchantUserId, code: merchantCode })
  }

  enterEnterprise(enterprise: object = {}): void {
    const { merchantCode: code } = this.card
    if (this.params.isPreLook || !hasEnterprise(this.card)) return
    touchRouterWechat(code, 'home', {
      ...enterprise,
      code,
      defSelectPageName: 'MerchantNews',
      fromClerkStyle: true,
    })
  }

  askDelete = (): void => AlertDialog('提示', `${lossOf(this.card)}是否要删除该名片`, this.remove)

  private remove = async () => {
    this.set({ status: 'loading' })
    if (await deleteCard(this.card)) leaveGroupManager(this.card.groupId)
    this.set({ status: 'content' })
    this.screen.exitView()
    emit(this.options.deletedEvent ?? 'MerchantClerkDel')
  }

  savePreview = async (): Promise<void> => {
    const fields = this.params.data as CardFields
    // The refusal may have led him to an upgrade, which the card of a preview does not know.
    const merchantType = isOwnEnterprise(this.card) ? d.user?.merchantType : this.card.merchantType
    const neededTier = fields.styleType === 'business' && isAuthority(fields.styleId, merchantType)
    if (neededTier) return refuseTemplate(neededTier, this.card, this.params.tagCodeBig)
    this.set({ status: 'loading' })
    const { success, message } = await cardService.clerk_mine_info(fields)
    this.set({ status: 'content' })
    toast(success ? '名片编辑成功！' : `名片编辑失败，${whyFailed(message)}`)
    const { id, merchantCode, userId } = this.card
    const { blessingid, go_back_key } = this.params
    const saved = savedCardRoute(fields.styleType)
    if (success) {
      keepCard(this.card)
      keepBlessing(id, blessingid)
      this.screen.whenOnTop(() => {
        this.screen.exitWith(go_back_key)
        openViewAuto(saved, { id, merchantCode, userId, blessingid })
      })
    } else this.screen.exitView()
    emit('MerchantClerkEdit')
  }
}

/** The state of a card's screen, and its operations. */
export const useCardPage = (params: CardParams, options?: Options) => {
  const screen = useScreen()
  const model = useModel(() => new CardPage(screen, params, options))
  useListen('cardCollectionSuccess', model[1].followChanged)
  return model
}
