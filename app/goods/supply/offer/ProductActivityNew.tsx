import { BigButton } from '../../../component/buttons/BigButton'
import { TextButton } from '../../../component/buttons/TextButton'
import { Card, FormPage } from '../../../component/form/FormPage'
import { PageFoot } from '../../../component/layout/Page'
import { colors, type } from '../../../component/theme'
import { goodsCalls } from '../../../core/calls/goods'
import { merchantCalls } from '../../../core/calls/merchants'
import { sourceCalls } from '../../../core/calls/sources'
import { emit } from '../../../core/events'
import { service } from '../../../core/service'
import { d, save } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { FreightTemplate } from '../../../core/types/freight'
import type { PlayType } from '../../../core/types/goods'
import type { ProductSpecGroup } from '../../../core/types/sku'
import type { SourceRecord } from '../../../core/types/source'
import { timeChangeDateWithHour } from '../../../core/utils/dates'
import { publishCalls, storedText } from '../../publish/calls'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../../publish/form/aboutSections'
import { CVideoAndImg } from '../../publish/form/CVideoAndImg'
import { CarroSelect, CSwitch } from '../../publish/form/controls'
import { GoodsFormScreen, type GoodsFormState } from '../../publish/form/GoodsFormScreen'
import { goodsFormTitleBar } from '../../publish/form/goodsFormTitleBar'
import { PickupAddressSection } from '../../publish/form/PickupAddressSection'
import { SkuSection } from '../../publish/form/SkuSection'
import {
  AutoVerifyDaysInput,
  DeadlineRow,
  FreightTemplateSection,
  PathwayRow,
  ShareDiscountSection,
} from '../../publish/form/termsSections'
import { goodsRequest } from '../../publish/rules/goodsRequest'
import {
  activeDiscount,
  activeTemplate,
  enterpriseValues,
  mediaValues,
} from '../../publish/rules/goodsValues'
import { isBranchStore } from '../../publish/rules/productTypeUtils'
import { isByPiece, isByWeight, ONE_PIECE } from '../../publish/rules/typedSku'
import { withFreshStocks } from '../freshStocks'
import {
  discountFault,
  flitterSkuInfo,
  type OfferTerms,
  offerSummary,
  verifyEmpty,
  verifySku,
} from './offerRules'
import {
  isAgencyMode,
  type OfferParams,
  type OfferValues,
  offerValues,
  sourceKindOf,
  withEditedSkus,
} from './offerValues'
import { WeightInputs } from './WeightInputs'

const calls = service({
  ...publishCalls,
  ...goodsCalls,
  ...sourceCalls,
  merchantInfo: merchantCalls.merchantInfo,
})

/** For each play type the call of self-sell mode, and that of agency mode. */
const PUBLISH: Partial<Record<PlayType, (typeof calls.newSkuOriginalEvent)[]>> = {
  original: [calls.newSkuOriginalEvent, calls.newSkuAgentOriginalEvent],
  universalRebate: [calls.newSkuRebateEvent, calls.newSkuAgentRebateEvent],
  inreward: [calls.newSkuInternalRewardEvent, calls.newAgentSkuInternalRewardEvent],
}

/** Publishes a source as goods of the acting enterprise: its own source, or a brand's as its agent. */
export default class ProductActivityNew extends GoodsFormScreen<OfferParams> {
  state: GoodsFormState & { values: OfferValues } = {
    status: this.params.productData ? 'loading' : 'content',
    isWarnTime: false,
    values: offerValues(this.params),
  }
  private source = this.params.productData
  private play = this.params.activityType ?? 'original'
  private merchantData = this.params.merchantData
  private productSpecList: ProductSpecGroup[] = []
  private ableEditeEndTime = d.ableEditeEndTime
  /** Only a template that the owner has chosen or removed here changes the source's. */
  private hasRemovedTemplate = false

  componentDidMount() {
    this.listenToLocation()
    this.loadEnterprise()
    if (!this.source) return
    this.loadSpecifications(this.source)
    this.loadTemplate(this.source)
  }

  componentWillUnmount() {
    save('ableEditeEndTime', true)
  }

  private get bIsSelf_Sell() {
    return this.source?.storeCode === (this.merchantData?.code || d.user?.merchantCode)
  }

  private get terms(): OfferTerms {
    const { play } = this
    const actingType = this.merchantData?.merchantType
    const isBranch = actingType ? actingType === 'branchStore' : isBranchStore()
    return {
      play,
      isLockInrewardBonus: Boolean(this.source?.isLockInrewardBonus) && isBranch && play === 'inreward',
    }
  }

  private changeOffer(change: Partial<OfferValues>) {
    this.change(change)
  }

  private async loadEnterprise() {
    // Of an enterprise that is managed by delegation the opener may know the code alone.
    const code = this.merchantData?.code ?? d.user?.merchantCode
    if (this.merchantData?.merchantType || !code) return
    const answer = await this.latest(calls.merchantInfo(code), 'enterprise')
    if (!answer?.success) return
    this.merchantData = answer.data
    this.fill(this.source?.typeCode === 'service' ? {} : { location: enterpriseValues(answer.data).location })
  }

  private async loadSpecifications({ code }: SourceRecord) {
    const answer = await this.latest(calls.productSpecList(code))
    if (answer?.success) this.productSpecList = answer.data
    if (answer) this.setState({ status: 'content' })
  }

  private async loadTemplate({ orderLogisticsTemple }: SourceRecord) {
    if (!orderLogisticsTemple) return
    const answer = await this.latest(calls.logisics_detail_info(orderLogisticsTemple.code), 'template')
    if (answer?.success) this.fill({ logisticstempleData: answer.data })
    else if (answer) toast('获取物流模板失败')
  }

  /** The first template, and the same one again, leave the weights as they are. */
  protected withTemplate(values: OfferValues, template: FreightTemplate | null): OfferValues {
    const former = values.logisticstempleData
    const keepsWeights = template && (!former || former.code === template.code)
    const weight = isByPiece(template) ? ONE_PIECE : ''
    const skus = keepsWeights ? values.skus : values.skus.map(sku => ({ ...sku, weight }))
    return { ...values, skus, logisticstempleData: template }
  }

  private changeTemplate = (template: FreightTemplate | null) => {
    this.hasRemovedTemplate = !template
    this.chooseTemplate(template)
  }

  protected openSkuEditor() {
    const { source } = this
    const { values } = this.state
    if (!source || this.refuses(discountFault(values))) return
    this.openView('ProductActivityNewSpecification', {
      onPress: ({ skuArr }) => this.changeOffer({ skus: withEditedSkus(this.state.values.skus, skuArr) }),
      activityType: this.play,
      skuArr: values.skus.map(({ weight, ...sku }) => sku),
      sourceType: sourceKindOf(source),
      productCode: source.code,
      productSpecList: this.productSpecList,
      bIsSelf_Sell: this.bIsSelf_Sell,
      isSelfSellCopy: Boolean(this.params.isSelfSellCopy),
      isLockSku: source.isLockSku,
      isLockInrewardBonus: this.terms.isLockInrewardBonus,
      discountPrice: activeDiscount(values),
    })
  }

  private publish = async () => {
    const { values, status } = this.state
    const skuFault = () => values.skus.map(sku => verifySku(sku, values, this.play)).find(Boolean) ?? null
    if (status === 'loading') return
    if (
      this.refuses(verifyEmpty(values, this.source, this.merchantData) ?? discountFault(values) ?? skuFault())
    )
      return
    this.setState({ status: 'loading' })
    const answer = await this.apiNewGood(this.source!)
    this.setState({ status: 'content' })
    if (!answer?.success) return toast(answer?.message)
    emit('ActivityNewSuccess')
    if (isAgencyMode(this.params)) emit('agentGoodEditeSuccess')
    toast(storedText(answer, 0, '发布成功'))
    if (this.goBackKey && this.isOnTop) this.exitFrom(this.goBackKey)
    else this.exitView()
  }

  private async apiNewGood(source: SourceRecord) {
    const { values } = this.state
    // The owner's request sets the stock, so it must not bring back what was sold meanwhile.
    const fresh = this.bIsSelf_Sell ? await calls.product_info(source.code) : null
    if (fresh && !fresh.success) return fresh
    const skus = withFreshStocks(flitterSkuInfo(values, this.terms), source, fresh?.data ?? source)
    return PUBLISH[this.play]?.[isAgencyMode(this.params) ? 1 : 0]({
      ...goodsRequest(values, { play: this.play, storeCode: this.merchantData?.code ?? '', draft: 0 }),
      productCode: source.code,
      productTypeCode: source.typeCode,
      autoFinishTime: source.autoFinishTime,
      logistictempCode: activeTemplate(values)?.code ?? (this.hasRemovedTemplate ? '' : undefined),
      skus: JSON.stringify(skus),
    })
  }

  private resetPriture = () => this.change(mediaValues(this.source?.fileJson))

  private renderTerms() {
    const { section, bIsSelf_Sell } = this
    const { values, isWarnTime } = this.state
    const kind = this.source?.typeCode
    const template = activeTemplate(values)
    return (
      <Card>
        <ShareDiscountSection {...section} />
        {this.ableEditeEndTime ? (
          <DeadlineRow {...section} isWarn={isWarnTime} />
        ) : (
          <CarroSelect
            name="截止时间"
            value={timeChangeDateWithHour(values.endTime.getTime())}
            isWarn={isWarnTime}
          />
        )}
        <PathwayRow values={values} onChange={kind === 'logistics' ? this.change : undefined} />
        {kind === 'service' && <AutoVerifyDaysInput {...section} isAbleInput={false} />}
        {values.kind === 'logistics' &&
          (bIsSelf_Sell ? (
            <FreightTemplateSection
              template={template}
              merchantData={this.merchantData}
              onChoose={this.changeTemplate}
            />
          ) : (
            <CarroSelect name="运费模板" value={template?.name ?? '默认包邮'} />
          ))}
        {isByWeight(template) && (
          <WeightInputs
            skus={values.skus}
            isEditable={bIsSelf_Sell}
            firstRef={this.weightInput}
            onChange={skus => this.changeOffer({ skus })}
          />
        )}
        <CSwitch name="支持退款(不可修改)" value={values.switchSalesReturn} isLocked onChange={() => {}} />
      </Card>
    )
  }

  renderContentView() {
    const { section, source } = this
    const { values, status } = this.state
    const isForAgents = sourceKindOf(source) === 'agent'
    return (
      <FormPage
        {...goodsFormTitleBar(this.play, '私域流量')}
        back={this.getBackView(this.leave)}
        status={status}
        foot={
          <PageFoot>
            <BigButton label="发布商品" onPress={this.publish} />
          </PageFoot>
        }
      >
        <Card>
          <IndustryRow {...section} />
          <CategoryRow {...section} storeCode={this.merchantData?.code} />
        </Card>
        <Card>
          <TitleInput {...section} />
          <DescriptionInput {...section} />
        </Card>
        <CVideoAndImg
          {...section}
          showImageAdd={!isForAgents || source?.store?.userId === d.user?.id}
          link={
            <TextButton
              label="恢复货源图片"
              labelStyle={[type.note, { color: colors.main, margin: 0 }]}
              onPress={this.resetPriture}
            />
          }
        />
        <SkuSection
          skuArr={values.skus}
          link="编辑价格和佣金"
          summaryOf={sku => offerSummary(sku, isForAgents, this.terms)}
          onPress={() => this.openSkuEditor()}
        />
        {this.renderTerms()}
        {values.kind === 'service' && <PickupAddressSection {...section} />}
      </FormPage>
    )
  }
}
