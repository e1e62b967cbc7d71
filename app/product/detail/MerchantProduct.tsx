import { useRef, useState } from 'react'
import { type NativeScrollEvent, type ScrollView, StyleSheet, View } from 'react-native'
import { titleBarLook } from '../../component/bars/titleBarLook'
import { w1 } from '../../component/screenScale'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { catalogueCalls } from '../../core/calls/catalogue'
import { endVisit, followVisit, goodsVisit } from '../../core/followVisit'
import { useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { screenSize } from '../../core/native/screenSize'
import { exitFrom, goBackKeyOf, open, replaceAuto } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { RedEnvelopeHost } from '../../message/redEnvelope/RedEnvelopeHost'
import { type Attendee, productCalls } from '../calls'
import { productDetailApi } from '../productDetailApi'
import { goodsIn, present } from '../productState'
import { cartRefusal } from './cartRefusal'
import { loadChoice, loadShares } from './loadChoice'
import { loadQuote } from './loadQuote'
import { ProductBottomBar, type ProductBottomBarHandle } from './ProductBottomBar'
import { ProductContent } from './ProductContent'
import type { FreightQuote } from './ProductFreightLine'
import type { Pausable } from './ProductMediaHeader'
import { ProductSharing, type ProductSharingHandle } from './ProductSharing'
import { ProductTitleBar, type ProductTitleBarHandle, titleBarHeight } from './ProductTitleBar'
import { ProductView } from './ProductView'
import type { PurchaseAction } from './PurchaseBar'
import { type ProductOpening, referralOf } from './referral'
import { SkuSelectSheet, type SkuSelectSheetHandle } from './SkuSelectSheet'
import { sectionAt } from './sectionAt'
import { servicePlace } from './servicePlace'

const { configVars } = service({ configVars: catalogueCalls.configVars })
const { brows_record_activity, addStoreBrowRecord } = service(productCalls)

/** Whether the page hides what sharing earns. It does so until the platform has answered 0. */
function useHidesReward() {
  const [isHidden, setHidden] = useState(true)
  const load = async () => {
    const { success, data } = await configVars()
    const value = success ? Number.parseInt(String(data.apple_event_hidden), 10) : Number.NaN
    if (!Number.isNaN(value)) setHidden(value !== 0)
  }
  return [isHidden, load] as const
}

/** The page of one offer. */
export default function MerchantProduct(params: ProductOpening) {
  const eventCode = params.eventCode ?? params.data?.code ?? ''
  const { exitView, whenOnTop } = useScreen()
  const [referral] = useState(() => referralOf(params))
  const [status, setStatus] = useState<PageState>(PageStatus.content)
  const [failure, setFailure] = useState('')
  const [attendee, setAttendee] = useState<Attendee | null>(null)
  const [quote, setQuote] = useState<FreightQuote | null>(null)
  const [hidesReward, loadHidesReward] = useHidesReward()

  const media = useRef<Pausable>(null)
  const titleBar = useRef<ProductTitleBarHandle>(null)
  const sheet = useRef<SkuSelectSheetHandle>(null)
  const sharing = useRef<ProductSharingHandle>(null)
  const bar = useRef<ProductBottomBarHandle>(null)
  const scroller = useRef<ScrollView>(null)
  /** The action to run once the goods have loaded. */
  const waiting = useRef(params.addShoppingCarAuto ? () => checkCart() : undefined)
  const isReady = useRef(false)
  const isChoosing = useRef(false)
  /** The estate page has replaced this one, and ends the visit when it closes. */
  const isHandedOver = useRef(false)
  /** Scroll offsets at which the details and the notes reach the title bar. */
  const tops = useRef<[number, number]>([Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY])

  /** Reads the goods from the store, which may be newer than the last render. */
  const eventNow = () => goodsIn(present(), eventCode)

  const choose = async (event: GoodsEvent) => {
    isChoosing.current = true
    await loadChoice(event)
    isChoosing.current = false
  }

  /** Loads what depends on the signed-in user. */
  const loadForUser = async (event = eventNow()) => {
    if (!event || !d.user) return
    if (event.merchant?.code) {
      const viewer = { merchantCode: event.merchant.code, userId: d.user.id }
      productDetailApi.clerk_apply_check_status(viewer, configureStore().dispatch)
    }
    followVisit('goods', referral, goodsVisit(event, referral.userCode))
    loadShares(event)
    setQuote(await loadQuote(event))
  }

  const loadAttendee = async ({ code, attendNum, typeCode }: GoodsEvent) => {
    if (!(attendNum > 0) || typeCode === 'inreward') return
    const { success, data } = await brows_record_activity(code)
    if (success && data) setAttendee(data)
  }

  /** Links, codes and adverts name goods without their kind: only the record tells that it is a house. */
  const handOverToEstate = () => {
    if (isHandedOver.current) return
    isHandedOver.current = true
    replaceAuto('RealEstateGoodDetail', params)
  }

  const loaded = (event: GoodsEvent) => {
    if (event.product?.typeCode === 'estate') return whenOnTop(handOverToEstate)
    const { tagCode: catalog, tagName: catalogName, title, code } = event
    addStoreBrowRecord({ catalog, catalogName, title, eventCode: code })
    choose(event)
    loadForUser(event)
    loadAttendee(event)
  }

  const loadEvent = async () => {
    if (!eventCode) return
    const { success, message, data } = await productDetailApi.getEventInfo(
      { eventCode },
      configureStore().dispatch,
    )
    if (!success) setFailure(message)
    else if (data) loaded(data)
  }

  const load = () => {
    setFailure('')
    loadEvent()
    loadHidesReward()
  }
  useMount(load)
  useListen('refreshProduct', load)
  // After a login the prices load again, and the choice of the visitor stays.
  useListen('onLoginSuccess', async () => {
    if (!eventCode) return
    const { success, data } = await productDetailApi.getEventInfo({ eventCode }, configureStore().dispatch)
    if (success) loadForUser(data)
  })
  useUnmount(() => {
    if (isHandedOver.current) return
    endVisit()
    params.onClosed?.()
    const key = goBackKeyOf(params)
    if (key) exitFrom(key)
  })

  const whenReady = (act: () => void) => {
    if (isReady.current) act()
    else waiting.current = act
  }
  const becomeReady = () => {
    isReady.current = true
    waiting.current?.()
    waiting.current = undefined
  }

  /** Keeps the tapped action for later, and loads the specifications again if they have failed. */
  const pressEarly = (action: PurchaseAction) => {
    whenReady(() => bar.current?.press(action))
    const event = eventNow()
    if (event && !isChoosing.current) choose(event)
  }

  const pauseVideo = () => media.current?.pause()

  const selectSku = () => {
    pauseVideo()
    if (d.user) sheet.current?.touchOnPress()
    else open('Login')
  }
  const checkCart = () => {
    const refusal = cartRefusal(eventNow())
    if (refusal) toast(refusal)
    else selectSku()
  }

  const share = () => {
    pauseVideo()
    if (!d.user) return open('Login')
    whenReady(() => sharing.current?.share())
  }

  const openPlace = () => {
    const event = eventNow()
    const location = event && servicePlace(event)
    if (!location) return
    pauseVideo()
    open('LocationFullScreen', { location })
  }

  const openMerchant = () => {
    const { merchant, id } = eventNow() ?? {}
    if (!merchant) return
    pauseVideo()
    const { code, userId } = merchant
    touchRouterWechat(code, 'home', { userId, code, scene: 'order', sceneDT: id || '0' })
  }

  const { winWidth = screenSize().width, winHeight = screenSize().height } = params.liveWH ?? {}
  const onScroll = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    const { y } = contentOffset
    if (y > Math.min(winHeight, winWidth - w1(70))) pauseVideo()
    const page = { y, window: layoutMeasurement.height, content: contentSize.height, tops: tops.current }
    titleBar.current?.setColor(titleBarLook(y, (winWidth * 2) / 3), sectionAt(page))
  }
  const showSection = (section: number) => {
    const y = section ? tops.current[section - 1] : 0
    if (Number.isFinite(y)) scroller.current?.scrollTo({ y, animated: true })
  }

  return (
    <View style={styles.screen}>
      <ProductView
        eventCode={eventCode}
        status={status}
        failure={failure}
        known={params.data}
        scroller={scroller}
        onScroll={onScroll}
        onReload={load}
        onEarly={pressEarly}
        onReady={becomeReady}
        content={event => (
          <ProductContent
            event={event}
            media={media}
            attendee={attendee}
            quote={quote}
            showsReward={!hidesReward}
            pauseVideo={pauseVideo}
            onChoose={checkCart}
            onPlace={openPlace}
            onMerchant={openMerchant}
            onTop={(section, top) => {
              tops.current[section - 1] = top - titleBarHeight()
            }}
          />
        )}
        foot={(event, selection) => (
          <>
            <ProductBottomBar
              ref={bar}
              data={event}
              selection={selection}
              skuSelectPopCall={selectSku}
              videoRefPause={pauseVideo}
              openMerchant={openMerchant}
              referral={referral}
            />
            <SkuSelectSheet
              ref={sheet}
              data={event}
              clerk_code={referral.clerk_code}
              setLoadStatus={setStatus}
              screenH={winHeight}
            />
            <ProductSharing
              ref={sharing}
              event={event}
              referral={referral}
              isMineClerk={params.isMineClerk}
            />
          </>
        )}
      />
      <ProductTitleBar
        ref={titleBar}
        onBack={exitView}
        onShare={failure ? undefined : share}
        onCart={pauseVideo}
        onSection={showSection}
      />
      <RedEnvelopeHost messageData={params.data?.messageData} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
