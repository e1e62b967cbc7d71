import { createRef } from 'react'
import { type NativeScrollEvent, type ScrollView, StyleSheet, View } from 'react-native'
import { titleBarLook } from '../../component/bars/titleBarLook'
import { w1 } from '../../component/screenScale'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { catalogueCalls } from '../../core/calls/catalogue'
import { endVisit, followVisit, goodsVisit } from '../../core/followVisit'
import { screenSize } from '../../core/native/screenSize'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { RedEnvelopeHost } from '../../message/redEnvelope/RedEnvelopeHost'
import { BaseScreen } from '../../shell/BaseScreen'
import { type Attendee, productCalls } from '../calls'
import { productDetailApi } from '../productDetailApi'
import { goodsIn, present } from '../productState'
import { cartRefusal } from './cartRefusal'
import { loadChoice, loadShares } from './loadChoice'
import { loadQuote } from './loadQuote'
import { ProductBottomBar } from './ProductBottomBar'
import { ProductContent } from './ProductContent'
import type { FreightQuote } from './ProductFreightLine'
import type { Pausable } from './ProductMediaHeader'
import { ProductSharing } from './ProductSharing'
import { ProductTitleBar, type ProductTitleBarHandle, titleBarHeight } from './ProductTitleBar'
import { ProductView } from './ProductView'
import type { PurchaseAction } from './PurchaseBar'
import { type ProductOpening, referralOf } from './referral'
import { SkuSelectSheet } from './SkuSelectSheet'
import { sectionAt } from './sectionAt'
import { servicePlace } from './servicePlace'

interface State {
  status: PageState
  failure: string
  attendPerson: Attendee | null
  /** 1 keeps quiet about what sharing earns. */
  apple_event_hidden: number
  quote: FreightQuote | null
}

const { configVars } = service({ configVars: catalogueCalls.configVars })
const { brows_record_activity, addStoreBrowRecord } = service(productCalls)

/** The page of one offer. */
export default class MerchantProduct extends BaseScreen<ProductOpening, State> {
  state: State = {
    status: PageStatus.content,
    failure: '',
    attendPerson: null,
    apple_event_hidden: 1,
    quote: null,
  }
  private eventCode = this.params.eventCode ?? this.params.data?.code ?? ''
  private referral = referralOf(this.params)
  private media = createRef<Pausable>()
  private titleBar = createRef<ProductTitleBarHandle>()
  private sheet = createRef<SkuSelectSheet>()
  private sharing = createRef<ProductSharing>()
  private bar = createRef<ProductBottomBar>()
  private scroller = createRef<ScrollView>()
  /** What was asked for before the page could do it. */
  private wish = this.params.addShoppingCarAuto ? () => this.checkCart() : undefined
  private isReady = false
  private isChoosing = false
  /** The estate page has taken this page's place, and does what is due at closing. */
  private isHandedOver = false
  /** Where the details and the notes come under the title bar. */
  private tops: [number, number] = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY]

  componentDidMount() {
    this.listen('refreshProduct', this.load)
    this.listen('onLoginSuccess', this.reloadForUser)
    this.load()
  }

  componentWillUnmount() {
    if (this.isHandedOver) return
    endVisit()
    this.params.voiceControlCallback?.()
    if (this.goBackKey) this.exitFrom(this.goBackKey)
  }

  private get event(): GoodsEvent | undefined {
    return goodsIn(present(), this.eventCode)
  }

  private load = () => {
    this.setState({ failure: '' })
    if (this.eventCode) {
      productDetailApi.getEventInfo(
        { eventCode: this.eventCode },
        configureStore().dispatch,
        event => event && this.loaded(event),
        (_status, _resultCode, failure) => this.setState({ failure }),
      )
    }
    configVars((_status, _resultCode, _message, { apple_event_hidden: hidden }) => {
      const value = Number.parseInt(String(hidden), 10)
      if (!Number.isNaN(value)) this.setState({ apple_event_hidden: value })
    })
  }

  private ready = () => {
    this.isReady = true
    this.wish?.()
    this.wish = undefined
  }

  private whenReady(act: () => void) {
    if (this.isReady) act()
    else this.wish = act
  }

  /** Specifications that could not be had are asked for again. */
  private pressEarly = (action: PurchaseAction) => {
    this.whenReady(() => this.bar.current?.press(action))
    if (this.event && !this.isChoosing) this.loadChoice(this.event)
  }

  private async loadChoice(event: GoodsEvent) {
    this.isChoosing = true
    await loadChoice(event)
    this.isChoosing = false
  }

  /** Links, codes and adverts name goods without their kind: only the record tells that it is a house. */
  private handOverToEstate = () => {
    if (this.isHandedOver) return
    this.isHandedOver = true
    this.changeViewAuto('RealEstateGoodDetail', this.params)
  }

  private loaded(event: GoodsEvent) {
    if (event.product?.typeCode === 'estate') return this.whenOnTop(this.handOverToEstate)
    const { tagCode: catalog, tagName: catalogName, title, code: eventCode } = event
    addStoreBrowRecord({ catalog, catalogName, title, eventCode })
    this.loadChoice(event)
    this.loadForUser(event)
    this.loadAttendee(event)
  }

  /** Somebody has signed in. What the visitor chose before stays. */
  private reloadForUser = () => {
    const { eventCode } = this
    if (!eventCode) return
    productDetailApi.getEventInfo({ eventCode }, configureStore().dispatch, event => this.loadForUser(event))
  }

  /** What depends on who looks. */
  private async loadForUser(event = this.event) {
    if (!event || !d.user) return
    if (event.merchant?.code) {
      const viewer = { merchantCode: event.merchant.code, userId: d.user.id }
      productDetailApi.clerk_apply_check_status(viewer, configureStore().dispatch)
    }
    followVisit('goods', this.referral, goodsVisit(event, this.referral.userCode))
    loadShares(event)
    this.setState({ quote: await loadQuote(event) })
  }

  private async loadAttendee({ code, attendNum, typeCode }: GoodsEvent) {
    if (!(attendNum > 0) || typeCode === 'inreward') return
    const { success, data } = await brows_record_activity(code)
    if (success && data) this.setState({ attendPerson: data })
  }

  private pauseVideo = () => this.media.current?.pause()

  private get window() {
    const { winWidth, winHeight } = this.params.liveWH ?? {}
    const { width, height } = screenSize()
    return { width: winWidth ?? width, height: winHeight ?? height }
  }

  private scroll = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    const { y } = contentOffset
    const { width, height } = this.window
    if (y > Math.min(height, width - w1(70))) this.pauseVideo()
    const page = { y, window: layoutMeasurement.height, content: contentSize.height, tops: this.tops }
    this.titleBar.current?.setColor(titleBarLook(y, (width * 2) / 3), sectionAt(page))
  }

  private showSection = (section: number) => {
    const y = section ? this.tops[section - 1] : 0
    if (Number.isFinite(y)) this.scroller.current?.scrollTo({ y, animated: true })
  }

  private share = () => {
    this.pauseVideo()
    if (!d.user) return this.openView('Login')
    this.whenReady(() => this.sharing.current?.share())
  }

  private openPlace = () => {
    const location = this.event && servicePlace(this.event)
    if (!location) return
    this.pauseVideo()
    this.openView('LocationFullScreen', { location })
  }

  private openMerchant = () => {
    const { merchant, id } = this.event ?? {}
    if (!merchant) return
    this.pauseVideo()
    const { code, userId } = merchant
    touchRouterWechat(code, 'home', { userId, code, scene: 'order', sceneDT: id || '0' })
  }

  private selectSku = () => {
    this.pauseVideo()
    if (d.user) this.sheet.current?.touchOnPress()
    else this.openView('Login')
  }

  private checkCart = () => {
    const refusal = cartRefusal(this.event)
    if (refusal) toast(refusal)
    else this.selectSku()
  }

  private content = (event: GoodsEvent) => (
    <ProductContent
      event={event}
      media={this.media}
      attendee={this.state.attendPerson}
      quote={this.state.quote}
      showsReward={!this.state.apple_event_hidden}
      pauseVideo={this.pauseVideo}
      onChoose={this.checkCart}
      onPlace={this.openPlace}
      onMerchant={this.openMerchant}
      onTop={(section, top) => {
        this.tops[section - 1] = top - titleBarHeight()
      }}
    />
  )

  private foot = (event: GoodsEvent, selection: SkuSelection) => (
    <>
      <ProductBottomBar
        ref={this.bar}
        data={event}
        selection={selection}
        skuSelectPopCall={this.selectSku}
        videoRefPause={this.pauseVideo}
        openMerchant={this.openMerchant}
        referral={this.referral}
      />
      <SkuSelectSheet
        ref={this.sheet}
        data={event}
        clerk_code={this.referral.clerk_code}
        setLoadStatus={status => this.setState({ status })}
        screenH={this.window.height}
      />
      <ProductSharing
        ref={this.sharing}
        event={event}
        referral={this.referral}
        isMineClerk={this.params.isMineClerk}
        pageKey={this.props.route?.key}
        whenOnTop={this.whenOnTop}
      />
    </>
  )

  renderContentView() {
    const { status, failure } = this.state
    return (
      <View style={styles.screen}>
        <ProductView
          eventCode={this.eventCode}
          status={status}
          failure={failure}
          known={this.params.data}
          scroller={this.scroller}
          onScroll={this.scroll}
          onReload={this.load}
          onEarly={this.pressEarly}
          onReady={this.ready}
          content={this.content}
          foot={this.foot}
        />
        <ProductTitleBar
          ref={this.titleBar}
          onBack={this.exitView}
          onShare={failure ? undefined : this.share}
          onCart={this.pauseVideo}
          onSection={this.showSection}
        />
        <RedEnvelopeHost messageData={this.params.data?.messageData} />
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
