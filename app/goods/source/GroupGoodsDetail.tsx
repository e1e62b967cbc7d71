import { createRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SharePanel } from '../../component/shareModule/SharePanel'
import type { Answer } from '../../core/call'
import { agencyCalls } from '../../core/calls/agency'
import { goodsCalls } from '../../core/calls/goods'
import { type SourceSalesData, sourceCalls } from '../../core/calls/sources'
import { emit } from '../../core/events'
import { endVisit } from '../../core/followVisit'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { ProductSpecGroup } from '../../core/types/sku'
import type { SourceRecord } from '../../core/types/source'
import { AlertDialog } from '../../core/utils/alerts'
import { format } from '../../core/utils/dates'
import { IsOfficeMerchant } from '../../core/utils/enterpriseLabels'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'
import { productCalls } from '../../product/calls'
import type { Pausable } from '../../product/detail/ProductMediaHeader'
import { BaseScreen } from '../../shell/BaseScreen'
import { actingCode, followEnterprise } from '../acting'
import { BottomButtons } from '../list/BottomButtons'
import { openSourceEditor } from '../sourceCommands'
import { confirmApplied, explainRefusal } from './agencyDialogs'
import { type Applicant, shopRefusal, singleRefusal } from './applyChecks'
import { followSourceVisit } from './followSourceVisit'
import { SourceContent } from './SourceContent'
import { SourceSpecSheet } from './SourceSpecSheet'
import { SourceTitleBar, type SourceTitleBarHandle } from './SourceTitleBar'

const calls = service({ ...agencyCalls, ...goodsCalls, ...sourceCalls, ...productCalls })

export interface SourceDetailParams {
  /** Shown until the source has been loaded. */
  data?: SourceRecord
  productCode?: string
  permissionCode?: string | null
  go_back_key?: string
}

interface State {
  data: SourceRecord | null
  /** Why there is no source to show. */
  failure: string | null
  productData: SourceSalesData | null
  productSpecList: ProductSpecGroup[]
  isBusy: boolean
  shareRewardShow: boolean
}

const minuteOf = (time = Date.now()) => format(time, 'YYYY-MM-DD HH:mm:00')

/** A brand's source, as an enterprise that might sell it sees it. */
export default class GroupGoodsDetail extends BaseScreen<SourceDetailParams, State> {
  state: State = {
    data: this.params.data ?? null,
    failure: null,
    productData: null,
    productSpecList: [],
    isBusy: false,
    shareRewardShow: false,
  }
  private productCode = this.params.productCode || this.params.data?.code || ''
  private agentCode = actingCode(this.params)
  private merchantData: Enterprise | null = null
  private media = createRef<Pausable>()
  private titleBar = createRef<SourceTitleBarHandle>()
  private specSheet = createRef<SourceSpecSheet>()

  componentDidMount() {
    this.load()
    this.listen('productUpdateAgent', this.load)
    this.listen('exitAgentGoodSuccess', this.load)
    followEnterprise(this, this.agentCode, record => {
      this.merchantData = record
    })
    followSourceVisit(this.productCode, this.agentCode, this.params.data?.code ?? '0')
  }

  componentWillUnmount() {
    endVisit()
    if (this.goBackKey) this.exitFrom(this.goBackKey)
  }

  private load = async () => {
    const code = this.productCode
    this.setState({ failure: null })
    const answers = await this.latest(
      Promise.all([calls.product_info(code), calls.productSalesData(code), calls.productSpecList(code)]),
    )
    if (!answers) return
    const [source, sales, specs] = answers
    if (source.success && source.data) this.setState({ data: source.data })
    else this.setState({ failure: source.message || '货源不存在' })
    if (sales.success) this.setState({ productData: sales.data })
    if (specs.success) this.setState({ productSpecList: specs.data })
  }

  private pause = () => this.media.current?.pause()

  private signIn = () => {
    this.pause()
    this.openView('Login')
  }

  private scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    this.titleBar.current?.follow(y)
    if (y > w1(375 - 70)) this.pause()
  }

  private get applicant(): Applicant {
    return {
      hasEnterprise: Boolean(this.agentCode),
      enterprise: this.merchantData,
      isOfficial: IsOfficeMerchant(d.user?.merchantTagCode),
    }
  }

  /** Covers the page while an application is on its way, and explains a refusal. */
  private async send<Out>(request: Promise<Answer<Out>>): Promise<Answer<Out> | null> {
    this.pause()
    this.setState({ isBusy: true })
    const answer = await this.latest(request, 'application')
    if (answer?.success) {
      emit('GroupForAgency')
      this.load()
    } else if (answer) await explainRefusal(answer, this.params)
    this.setState({ isBusy: false })
    return answer
  }

  private applyForSource = () => {
    const source = this.state.data!
    if (!d.user) return this.signIn()
    const refusal = singleRefusal(this.applicant, source)
    if (refusal) return toast(refusal)
    // The mark is that of the user's own enterprise: for a delegated one, the platform refuses a repeat.
    if (source.agented && !this.params.permissionCode) return toast('已申请代理')
    if (source.agented === undefined) return
    AlertDialog('提示', '是否申请代理此货源', async () => {
      const { code: productCode, storeCode, startTime, endTime } = source
      const period = { startTime: minuteOf(startTime), endTime: minuteOf(endTime) }
      const answer = await this.send(
        calls.productAgentNew({ agentCode: this.agentCode, productCode, storeCode, ...period }),
      )
      if (answer?.success) confirmApplied(this.params, 'GroupApplicationForAgency', this.exitView)
    })
  }

  private applyForShop = () => {
    const source = this.state.data!
    if (!d.user) return this.signIn()
    const refusal = shopRefusal(this.applicant, source)
    if (refusal) return toast(refusal)
    AlertDialog('提示', '是否一键申请代理此店货源', async () => {
      const answer = await this.send(
        calls.productAgentNewAll({ agentCode: this.agentCode, storeCode: source.storeCode }),
      )
      if (!answer?.success) return
      if (answer.data.length) confirmApplied(this.params, 'PageAgentGoods', this.exitView)
      else toast('当前店铺的货源已经全部代理完成，请勿重复代理')
    })
  }

  private shareReward = () => {
    const { code, bonus } = this.state.data!
    if (!d.user) return this.signIn()
    this.pause()
    AlertDialog('分享佣金', `分享给好友，Ta购买成功后您可获得佣金¥${fen2yuan(bonus)}`, () => {
      this.setState({ shareRewardShow: true })
      calls.rewardEvent_attend(code)
    })
  }

  private editPrice = () => {
    this.pause()
    const warning = '修改出厂价，代理货源的商品将会受到影响，请谨慎操作。'
    AlertDialog('修改货源提示', warning, () => openSourceEditor(this.state.data!), null, '确定', '取消修改')
  }

  private renderButtons({ storeCode, sourceType, typeCode, bonus = 0 }: SourceRecord) {
    const isOwn = storeCode === this.agentCode
    const isOffered = !isOwn && sourceType === 'agent'
    return (
      <BottomButtons
        buttons={[
          bonus > 0 && { label: '分享佣金', isSecondary: true, onPress: this.shareReward },
          isOffered && { label: '整店代理', isSecondary: true, onPress: this.applyForShop },
          isOffered && { label: '申请代理', onPress: this.applyForSource },
          isOwn && typeCode !== 'estate' && { label: '修改出厂价', onPress: this.editPrice },
        ]}
      />
    )
  }

  renderContentView() {
    const { data, failure, productData, productSpecList, isBusy, shareRewardShow } = this.state
    if (!data)
      return (
        <Page
          title="货源详情"
          back={this.getBackView()}
          status={failure ? 'error' : 'init'}
          stateProps={{ errorText: failure ?? undefined }}
          onRetry={this.load}
        />
      )
    return (
      <>
        <Page
          status={isBusy ? 'loading' : 'content'}
          scrollProps={{ onScroll: this.scrolled, scrollEventThrottle: 32 }}
          foot={this.renderButtons(data)}
        >
          <SourceContent
            data={data}
            sales={productData}
            permissionCode={this.params.permissionCode}
            media={this.media}
            onSpecs={() => this.specSheet.current?.touchOnPress()}
            onLeave={this.pause}
          />
        </Page>
        <SourceTitleBar ref={this.titleBar} onBack={this.exitView} />
        <SourceSpecSheet ref={this.specSheet} data={data} productSpecList={productSpecList} />
        {shareRewardShow && (
          <SharePanel
            isShow
            type="merchant"
            data={data.store}
            merchantCode={data.storeCode}
            userId={data.store?.userId}
            titleString={data.name}
            descriptionString={data.description}
            imgUrl={goodsCover(data.fileJson)}
            bottomArray={['微信', '朋友圈', '链接']}
            cancle={() => this.setState({ shareRewardShow: false })}
          />
        )}
      </>
    )
  }
}
