import { createRef } from 'react'
import type { PageState } from '../../component/states/multiStateConfig'
import { isLost } from '../../core/answer'
import { catalogueCalls } from '../../core/calls/catalogue'
import { collectApi } from '../../core/favourites'
import { endVisit, followVisit, goodsVisit } from '../../core/followVisit'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { openChat } from '../../core/routing/chat'
import { changeViewAuto, exitFrom, goBackKeyOf, openView } from '../../core/routing/open'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { type Attendee, productCalls } from '../calls'
import { productDetailApi } from '../productDetailApi'
import { choose, goodsIn, present, selectionIn } from '../productState'
import { statusMessage, submitCheckDetail } from '../purchaseCheck'
import { totalStock } from '../skuMap'
import { cartRefusal } from './cartRefusal'
import { loadChoice, loadShares } from './loadChoice'
import { loadQuote } from './loadQuote'
import { OfferSharing } from './OfferSharing'
import type { FreightQuote } from './ProductFreightLine'
import type { Pausable } from './ProductMediaHeader'
import type { PurchaseAction } from './PurchaseBar'
import { type ProductOpening, type Referral, referralOf } from './referral'
import type { SkuSelectSheetHandle } from './SkuSelectSheet'
import { servicePlace } from './servicePlace'

interface State {
  /** The page is busy while goods are put into the cart. */
  status: PageState
  /** Why the goods did not load; "" while they may. */
  failure: string
  /** The platform has not refused the goods, but failed. They may be there. */
  isLost: boolean
  attendee: Attendee | null
  quote: FreightQuote | null
  /** Whether to say what sharing earns: not before the platform has allowed it. */
  showsReward: boolean
  /** Whether the user has the goods among his favourites; null until the goods have loaded. */
  isCollected: boolean | null
}

const { configVars } = service({ configVars: catalogueCalls.configVars })
const { brows_record_activity, addStoreBrowRecord } = service(productCalls)

/** The open pages that have asked for a choice. Pages of the same product share it. */
const choosing = new Set<ProductPage>()

/** The page of one offer: it loads the goods into the store, and does what their buttons say. */
export class ProductPage extends Model<State> {
  readonly media = createRef<Pausable>()
  readonly sheet = createRef<SkuSelectSheetHandle>()
  readonly eventCode: string
  readonly referral: Referral
  readonly sharing: OfferSharing
  /** The action to run once the goods and the choice have loaded. */
  private waiting: (() => void) | null
  /** Runs while the specifications load. */
  private specs: Promise<void> | null = null
  /** What was chosen on an earlier visit, unless another page of the product is open. */
  private former: SkuSelection | undefined
  /** The end of the offer after which its goods were asked for once more. */
  private endedAt: number | undefined
  /** How often the user has put the goods among his favourites, or taken them out. */
  private collections = 0
  /** The estate page has replaced this one, and ends the visit when it closes. */
  private isHandedOver = false

  constructor(
    private screen: Screen,
    readonly params: ProductOpening,
  ) {
    super({
      status: 'content',
      failure: '',
      isLost: false,
      attendee: null,
      quote: null,
      showsReward: false,
      isCollected: null,
    })
    this.eventCode = params.eventCode ?? params.data?.code ?? ''
    this.former = this.isShown(this.event) ? undefined : selectionIn(present(), this.event)
    this.referral = referralOf(params)
    this.sharing = new OfferSharing(screen, this.referral.clerk_code)
    this.waiting = params.addShoppingCarAuto ? this.checkCart : null
  }

  private get event(): GoodsEvent | undefined {
    return goodsIn(present(), this.eventCode)
  }

  setStatus = (status: PageState): void => this.set({ status })

  load = (): void => {
    this.set({ failure: '' })
    this.loadEvent()
    this.loadReward()
  }

  private async loadEvent() {
    const answer = await this.askForEvent()
    if (this.screen.isGone || !answer) return
    // Without an answer the goods of an earlier visit show, and what belongs to them loads as usual.
    const event = isLost(answer) ? this.event : answer.data
    if (event) this.loaded(event)
    else this.set({ failure: answer.message, isLost: isLost(answer) || answer.status >= 500 })
  }

  private async askForEvent() {
    const { eventCode } = this
    if (!eventCode) return null
    const { collections } = this
    const answer = await productDetailApi.getEventInfo({ eventCode }, configureStore().dispatch)
    // What the user has tapped meanwhile is newer.
    if (answer.success && collections === this.collections)
      this.set({ isCollected: answer.data.isFavorites === 1 })
    return answer
  }

  private async loadReward() {
    const { success, data } = await configVars()
    const value = success ? Number.parseInt(String(data.apple_event_hidden), 10) : Number.NaN
    if (!Number.isNaN(value)) this.set({ showsReward: value === 0 })
  }

  private loaded(event: GoodsEvent) {
    if (event.product?.typeCode === 'estate') return this.screen.whenOnTop(this.handOverToEstate)
    const { tagCode: catalog, tagName: catalogName, title, code } = event
    addStoreBrowRecord({ catalog, catalogName, title, eventCode: code })
    this.choose(event)
    this.loadForUser(event)
    this.loadAttendee(event)
  }

  /** Links, codes and adverts name goods without their kind: only the record tells that it is a house. */
  private handOverToEstate = () => {
    if (this.isHandedOver) return
    this.isHandedOver = true
    changeViewAuto('RealEstateGoodDetail', this.params)
  }

  /** Whether a page that is open has asked for a choice of the same product. */
  private isShown(event?: GoodsEvent) {
    return [...choosing].some(page => page.event?.productCode === event?.productCode)
  }

  private choose(event: GoodsEvent): Promise<void> {
    this.specs = this.loadSpecs(event)
    return this.specs
  }

  private async loadSpecs(event: GoodsEvent) {
    if (!this.isShown(event)) this.former ??= selectionIn(present(), event)
    choosing.add(this)
    await loadChoice(event, undefined, this.former)
    this.specs = null
    if (!this.waiting || selectionIn(present(), event) || this.screen.isGone) return
    this.waiting = null
    if (this.screen.isOnTop) toast('商品规格加载失败，请重试')
  }

  /** Loads what depends on the signed-in user. */
  private async loadForUser(event: GoodsEvent) {
    if (!d.user) return
    this.loadRole()
    followVisit('goods', this.referral, goodsVisit(event, this.referral.userCode))
    loadShares(event)
    this.loadFreight()
  }

  /** Loads the user's role in the selling enterprise, which decides what he earns by sharing. */
  loadRole = (): void => {
    const merchantCode = this.event?.merchant?.code
    if (!d.user || !merchantCode) return
    const viewer = { merchantCode, userId: d.user.id }
    productDetailApi.clerk_apply_check_status(viewer, configureStore().dispatch)
  }

  /** Loads what the delivery costs. */
  loadFreight = async (): Promise<void> => {
    const { event } = this
    if (!event) return
    const loaded = loadQuote(event).then(quote => ({ quote }))
    const answer = await this.screen.latest(loaded, 'freight')
    if (answer?.quote !== undefined) this.set({ quote: answer.quote })
  }

  /** Loads again what the user may have changed on a screen over this one: the stock, by buying, and his address. */
  refresh = async (): Promise<void> => {
    // Goods that have not loaded yet come with all that belongs to them, by the first load or a retry.
    if (!this.event) return
    this.loadFreight()
    const answer = await this.askForEvent()
    if (!answer?.success || this.screen.isGone) return
    const { data: event } = answer
    const chosen = selectionIn(present(), event)
    // After his order fewer may be left than he took, and this page has no way to take less.
    if (chosen && chosen.buyNum > totalStock(event) && this.screen.isOnTop)
      choose(event, { ...chosen, buyNum: 1 })
    this.choose(event)
  }

  private async loadAttendee({ code, attendNum, typeCode }: GoodsEvent) {
    if (!attendNum || typeCode === 'inreward') return
    const { success, data } = await brows_record_activity(code)
    if (success && data) this.set({ attendee: data })
  }

  /** The offer has ended while it was shown: the goods load again, once, and say whether they can still be bought. */
  hearEnd = (): void => {
    const { endTime } = this.event ?? {}
    if (endTime === this.endedAt) return
    this.endedAt = endTime
    this.askForEvent()
  }

  /** After a login the prices load again, and the choice of the visitor stays. */
  reloadForUser = async (): Promise<void> => {
    const answer = await this.askForEvent()
    if (answer?.success && !this.screen.isGone) this.loadForUser(answer.data)
  }

  /** Ends the visit, when the page closes. */
  leave = (): void => {
    choosing.delete(this)
    if (this.isHandedOver) return
    endVisit()
    this.params.onClosed?.()
    const key = goBackKeyOf(this.params)
    if (key) exitFrom(key)
  }

  /** Before the page is ready the act waits, and specifications that have failed load again. */
  private whenReady(act: () => void) {
    const { event } = this
    if (selectionIn(present(), event)) return act()
    const isWanted = startOpening(this)
    this.waiting = () => {
      if (isWanted()) act()
    }
    if (event) withSign(this.specs ?? this.choose(event), isWanted)
  }

  /** Runs when the goods and the choice have loaded. */
  becomeReady = (): void => {
    this.set({ isCollected: this.event?.isFavorites === 1 })
    this.waiting?.()
    this.waiting = null
  }

  press = (action: PurchaseAction): void => this.whenReady(() => void this[action]())

  pauseVideo = (): void => this.media.current?.pause()

  openPlace = (): void => {
    const location = this.event && servicePlace(this.event)
    if (!location) return
    this.pauseVideo()
    openView('LocationFullScreen', { location })
  }

  openMerchant = (): void => {
    const { merchant, id } = this.event ?? {}
    if (!merchant) return
    this.pauseVideo()
    const { code, userId } = merchant
    touchRouterWechat(code, 'home', { userId, code, scene: 'order', sceneDT: id || '0' })
  }

  chat(): void {
    this.pauseVideo()
    openChat(this.event?.merchant.userId)
  }

  async collect(): Promise<void> {
    if (!d.user) return openView('Login')
    const { isCollected } = this.state
    const change = isCollected ? collectApi.cancelCollect : collectApi.addToMyCollect
    const { success } = await change({ contentCode: this.eventCode, type: 'event' })
    if (!success) return
    this.collections++
    this.set({ isCollected: !isCollected })
    toast(isCollected ? '取消成功' : '收藏成功')
  }

  private get refusal(): string {
    return statusMessage(submitCheckDetail(this.event, selectionIn(present(), this.event)))
  }

  addToCart(): void {
    this.keepChoice()
    if (this.refusal) toast(this.refusal)
    else if (d.user) this.selectSku()
    else openView('Login')
  }

  /**
   * The size that he buys, or is shown to put into the cart, is his own choice, also when it comes from an earlier
   * visit. The quantity of that visit is not: this page does not show it.
   */
  private keepChoice() {
    const { event, former } = this
    if (event && former && selectionIn(present(), event) === former) choose(event, { ...former, buyNum: 1 })
  }

  buy(): void {
    this.keepChoice()
    const { event: data, refusal } = this
    if (refusal) return toast(refusal)
    if (!data) return
    this.pauseVideo()
    openView('ProductOrderInputView', { data, ...this.referral })
  }

  private selectSku() {
    this.pauseVideo()
    this.keepChoice()
    if (d.user) this.sheet.current?.touchOnPress()
    else openView('Login')
  }

  /** Opens the choice of what goes into the cart. */
  checkCart = (): void => {
    const refusal = cartRefusal(this.event)
    if (refusal) toast(refusal)
    else this.selectSku()
  }

  share = (): void => {
    this.pauseVideo()
    if (!d.user) return openView('Login')
    this.whenReady(() => this.event && this.sharing.offer(this.event))
  }
}
