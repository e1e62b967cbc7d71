import type { ReactNode } from 'react'
import { createRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { type ScrollView, StyleSheet, View } from 'react-native'
import type { HomeHeaderHandle } from '../../component/bars/MerchantHomeHeader'
import { MerchantHomeHeader } from '../../component/bars/MerchantHomeHeader'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { GoodsSharePanel } from '../../component/shareModule/GoodsSharePanel'
import type { PageState } from '../../component/states/multiStateConfig'
import { PageCover } from '../../component/states/PageCover'
import { cardCalls } from '../../core/calls/cards'
import { collectApi } from '../../core/favourites'
import { endVisit, followVisit, goodsVisit } from '../../core/followVisit'
import { openChat } from '../../core/routing/chat'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import { eventAttend } from '../../core/share/eventAttend'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { MANAGEMENT } from '../../core/types/card'
import type { HouseType } from '../../core/types/estate'
import type { GoodsEvent } from '../../core/types/goods'
import { ON_SHELF } from '../../core/types/source'
import { RedEnvelopeHost } from '../../message/redEnvelope/RedEnvelopeHost'
import { productCalls } from '../../product/calls'
import type { Pausable } from '../../product/detail/ProductMediaHeader'
import type { ProductOpening } from '../../product/detail/referral'
import { referralOf } from '../../product/detail/referral'
import { BaseScreen } from '../../shell/BaseScreen'
import { LatestNewsCard } from '../blocks/EntryCards'
import { EstateImageSwiper } from '../blocks/EstateImageSwiper'
import { ProjectBlocks } from '../blocks/ProjectBlocks'
import { contactsOf, ProjectContactsButton } from '../blocks/ProjectContactsButton'
import { getGoodDetail } from '../estateApi'
import { projectMedia } from '../estateMedia'
import { DepositPurchase } from './DepositPurchase'
import { EstateGoodBottomBar } from './EstateGoodBottomBar'
import { EstateGoodSummaryCard } from './EstateGoodSummaryCard'

const calls = service({ ...cardCalls, ...productCalls })

export interface EstateGoodParams extends ProductOpening {
  isMerchant?: boolean
}

interface State {
  goodInfoData: GoodsEvent | null
  failure: string | null
  status: PageState
  /** The viewer's role in the selling enterprise. */
  isStaff: number
  isCollection: boolean
  shareRewardShow: boolean
  isShowBottom: boolean
  isShowLinkMan: boolean
}

/** A house or project that is sold against a deposit. */
export default class RealEstateGoodDetail extends BaseScreen<EstateGoodParams, State> {
  state: State = {
    goodInfoData: null,
    failure: null,
    status: 'content',
    isStaff: -1,
    isCollection: false,
    shareRewardShow: false,
    isShowBottom: true,
    isShowLinkMan: true,
  }
  private eventCode = this.params.eventCode ?? this.params.data?.code ?? ''
  private referral = referralOf(this.params)
  private media = createRef<Pausable>()
  private header = createRef<HomeHeaderHandle>()
  private scroller = createRef<ScrollView>()
  /** Where the buyer form begins. */
  private formTop = Number.POSITIVE_INFINITY

  componentDidMount() {
    this.listen('onLoginSuccess', this.visit)
    const stop = this.props.navigation?.addListener('blur', this.pause)
    if (stop) this.hold(stop)
    this.visit()
  }

  componentWillUnmount() {
    endVisit()
    this.params.voiceControlCallback?.()
    if (this.goBackKey) this.exitFrom(this.goBackKey)
  }

  private apiGetGoodDetail = async (): Promise<GoodsEvent | undefined> => {
    this.setState({ failure: null })
    const answer = await this.latest(getGoodDetail(this.eventCode, this.params.typeCode))
    if (!answer) return
    if (!answer.success) return void this.setState({ failure: answer.message })
    this.setState({ goodInfoData: answer.data, isCollection: answer.data.isFavorites === 1 })
    return answer.data
  }

  private visit = async () => {
    const event = await this.apiGetGoodDetail()
    if (!event) return
    const { tagCode: catalog, tagName: catalogName, title, code: eventCode, merchant } = event
    if (catalog && catalogName && title && eventCode)
      calls.addStoreBrowRecord({ catalog, catalogName, title, eventCode })
    followVisit('goods', this.referral, goodsVisit(event, this.referral.userCode))
    if (!d.user || !merchant?.code) return
    if (d.user.merchantCode === merchant.code) return this.setState({ isStaff: MANAGEMENT })
    const { success, data } = await calls.clerk_apply_check_status(merchant.code, d.user.id)
    if (success) this.setState({ isStaff: data })
  }

  private pause = () => this.media.current?.pause()

  private scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    const { height } = nativeEvent.layoutMeasurement
    const isNearEnd = y + height + 150 >= nativeEvent.contentSize.height
    this.header.current?.follow(y, isNearEnd ? 1 : 0)
    if (y > height) this.pause()
    const isShowBottom = !isNearEnd && y <= this.formTop - w1(350)
    if (isShowBottom !== this.state.isShowBottom || isNearEnd === this.state.isShowLinkMan)
      this.setState({ isShowBottom, isShowLinkMan: !isNearEnd })
  }

  private gotoPay = () => this.scroller.current?.scrollToEnd({ animated: true })

  private switchMenusItem = (index: number) =>
    index ? this.gotoPay() : this.scroller.current?.scrollTo({ y: 0, animated: true })

  private handleShare = () => {
    if (this.state.goodInfoData?.status !== ON_SHELF) return toast('该商品已失效，暂不支持分享')
    // The next scroll shows the bar again.
    this.setState({ shareRewardShow: true, isShowBottom: false })
  }

  private btnCollection = async () => {
    const { isCollection } = this.state
    const change = isCollection ? collectApi.cancelCollect : collectApi.addToMyCollect
    const addCollectParams = { contentCode: this.eventCode, type: 'event' } as const
    const { success } = await change(addCollectParams)
    if (!success) return
    this.setState({ isCollection: !isCollection })
    toast(isCollection ? '取消成功' : '收藏成功')
  }

  private navLayoutDetail = (estateUnitInfo: HouseType) => {
    const goodInfoData = this.state.goodInfoData!
    const shareData = {
      isMineClerk: this.params.isMineClerk,
      goodInfoData,
      isStaff: this.state.isStaff,
      eventCode: this.eventCode,
    }
    this.openView('LayoutDetail', {
      estateUnitInfo,
      phoneLinkManData: contactsOf(goodInfoData.merchant),
      shareData,
    })
  }

  private renderPage(event: GoodsEvent, form: ReactNode) {
    const { status, isCollection, isShowBottom, isShowLinkMan } = this.state
    const { product, merchant, storeCode: code } = event
    const attach = product?.orderRealEstateAttach
    return (
      <View style={styles.screen}>
        <Page
          status={status}
          scrollProps={{ ref: this.scroller, scrollEventThrottle: 16, onScroll: this.scrolled }}
        >
          <View
            style={styles.blocks}
            onLayout={({ nativeEvent }) => {
              this.formTop = nativeEvent.layout.height
            }}
          >
            <View>
              <EstateImageSwiper ref={this.media} media={projectMedia(product?.fileJson, attach)} />
              <EstateGoodSummaryCard data={event} handleShare={this.handleShare} />
            </View>
            {attach && (
              <ProjectBlocks
                data={attach}
                title={event.title}
                onHouseType={this.navLayoutDetail}
                onLeave={this.pause}
              />
            )}
            <LatestNewsCard navRouter={() => this.openView('MerchantExhibition', { code })} />
          </View>
          {form}
        </Page>
        <MerchantHomeHeader
          ref={this.header}
          menusList={['商品详情', '支付']}
          switchItem={this.switchMenusItem}
          handleShare={this.handleShare}
          onBack={this.exitView}
        />
        {isShowBottom && (
          <EstateGoodBottomBar
            isCollection={isCollection}
            isGrey={event.status !== ON_SHELF}
            openMerchant={() => touchRouterWechat(code, 'home', { code, userId: merchant?.userId })}
            btnChatMessages={() => openChat(merchant?.userId)}
            btnCollection={this.btnCollection}
            gotoPay={this.gotoPay}
          />
        )}
        {isShowLinkMan && <ProjectContactsButton {...contactsOf(merchant)} />}
      </View>
    )
  }

  renderContentView() {
    const { goodInfoData: event, failure, shareRewardShow, isStaff } = this.state
    if (!event) return <PageCover failure={failure} back={this.getBackView()} onRetry={this.visit} />
    return (
      <>
        <DepositPurchase
          event={event}
          clerk_code={this.referral.clerk_code}
          setLoadStatus={status => this.setState({ status })}
          onStale={this.apiGetGoodDetail}
        >
          {form => this.renderPage(event, form)}
        </DepositPurchase>
        <GoodsSharePanel
          goods={shareRewardShow ? event : null}
          type="estateProject"
          isMineClerk={this.params.isMineClerk}
          isStaff={isStaff}
          onPressShareSuccess={() => eventAttend(event)}
          onClose={() => this.setState({ shareRewardShow: false })}
        />
        <RedEnvelopeHost messageData={this.params.data?.messageData} />
      </>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1 }, blocks: { gap: w1(12) } })
