import type { ReactNode } from 'react'
import { FormPage } from '../../../component/form/FormPage'
import { merchantCalls } from '../../../core/calls/merchants'
import { emit } from '../../../core/events'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Flag } from '../../../core/types/basics'
import type { Enterprise } from '../../../core/types/enterprise'
import type { PlayType } from '../../../core/types/goods'
import type { GoodsKind } from '../../../core/types/source'
import { fen2yuan } from '../../../core/utils/money'
import { type Column, column, partnerColumns, present } from '../../specification/columns'
import type { SpecificationData } from '../../specification/matrix'
import { type GoodsEventRequest, publishCalls, storedText } from '../calls'
import { GoodsFormScreen, type GoodsFormState } from '../form/GoodsFormScreen'
import { goodsFormTitleBar } from '../form/goodsFormTitleBar'
import { PublishButtonsSection } from '../form/PublishButtonsSection'
import { SinglePrices } from '../form/SinglePrices'
import { SkuSection } from '../form/SkuSection'
import { playName } from '../play/playTypes'
import { goodsRequest } from '../rules/goodsRequest'
import {
  activeDiscount,
  activeTemplate,
  asksPenalty,
  emptyValues,
  enterpriseValues,
} from '../rules/goodsValues'
import { ableFinitshTime, verifySku } from '../rules/productFormVerify'
import { asksPartners } from '../rules/productTypeUtils'
import { firstFailure, type SkuFailure } from '../rules/skuChecks'
import { getEarnings, isByWeight, type TypedSku } from '../rules/typedSku'
import { skuSummary } from './summaries'

const calls = service({ ...publishCalls, merchantInfo: merchantCalls.merchantInfo })

/** The call that publishes goods of a play type. */
export const PUBLISH_CALLS: Partial<Record<PlayType, typeof calls.newSkuOriginalEvent>> = {
  original: calls.newSkuOriginalEvent,
  universalRebate: calls.newSkuRebateEvent,
  inreward: calls.newSkuInternalRewardEvent,
}

export interface PublishParams {
  activityType?: PlayType
  /** The enterprise that publishes; the user's own is fetched when there is none. */
  merchantData?: Partial<Enterprise> | null
  /** The key of the play-type chooser, which then closes together with the form. */
  go_back_key?: string
}

/** A form that publishes new goods. Its subclasses arrange the sections. */
export abstract class PublishForm<More = object> extends GoodsFormScreen<PublishParams, More> {
  protected play = this.params.activityType ?? 'original'
  protected merchantData = this.params.merchantData
  protected successText = '新建成功'
  protected privateBadge?: string
  private specificationData: SpecificationData | null = null

  protected abstract renderSections(): ReactNode

  protected initialState(kind: GoodsKind): GoodsFormState {
    return { status: 'content', isWarnTime: false, values: emptyValues(kind, this.merchantData) }
  }

  async componentDidMount() {
    this.listenToLocation()
    if (this.merchantData || !d.user?.merchantCode) return
    const answer = await this.latest(calls.merchantInfo(d.user.merchantCode), 'enterprise')
    if (!answer?.success) return
    this.merchantData = answer.data
    this.fill(enterpriseValues(answer.data))
  }

  private get isPhysical() {
    return ['service', 'logistics'].includes(this.state.values.kind)
  }

  protected openSkuEditor(failure?: SkuFailure) {
    const { values } = this.state
    const shared = {
      failure,
      onPressSave: this.saveSpecification,
      // The held SKUs may have lost their weights since the editor's last save.
      skuArrData: this.specificationData && { ...this.specificationData, skuArr: values.skuArr },
      speType: `onSelf-${this.play}` as const,
      productTypeCode: values.kind,
      discountPrice: activeDiscount(values),
    }
    if (this.isPhysical)
      this.openView('ProductNewSpecification', { ...shared, logisticstempleData: activeTemplate(values) })
    else this.openView('ProductNewSpecificationVirtual', { ...shared, returnAble: values.switchSalesReturn })
  }

  private saveSpecification = (result: SpecificationData) => {
    this.specificationData = result
    this.change({ skuArr: result.skuArr })
  }

  private passesChecks(): boolean {
    const { values } = this.state
    const check = (sku: TypedSku) => verifySku(sku, values, { play: this.play, asksPartners: asksPartners() })
    return !(
      this.refuses(this.verifyEmpty(this.merchantData)) ||
      (values.skuArr.length
        ? this.refusesSku(firstFailure(values.skuArr, check))
        : this.refuses(check(values.single))) ||
      (values.kind === 'service' && this.refuses(ableFinitshTime(values.autoFinishTime)))
    )
  }

  private btnNewActivity = async (draft: Flag) => {
    if (this.state.status === 'loading' || !this.passesChecks()) return
    const storeCode = this.merchantData?.code ?? ''
    this.setState({ status: 'loading' })
    await this.send(goodsRequest(this.state.values, { play: this.play, storeCode, draft }))
    this.setState({ status: 'content' })
  }

  protected async send(request: GoodsEventRequest): Promise<void> {
    const answer = await PUBLISH_CALLS[this.play]?.(request)
    if (!answer?.success) return toast(answer?.message)
    emit('ActivityNewSuccess', null)
    toast(storedText(answer, request.draft, this.successText))
    if (this.goBackKey && this.isOnTop) this.exitFrom(this.goBackKey)
    else this.exitView()
  }

  protected renderPrices(): ReactNode {
    const { play } = this
    const { values } = this.state
    const hasPartners = play === 'inreward' && asksPartners()
    const earnings = getEarnings(values.single, play, activeDiscount(values))
    return (
      <SkuSection
        skuArr={values.skuArr}
        summaryOf={sku => skuSummary(sku, values, play)}
        onPress={this.selectSku}
      >
        <SinglePrices
          sku={values.single}
          onChange={single => this.change({ single })}
          hasSharerCommission={play === 'universalRebate'}
          earningsText={play === 'original' ? '' : `${playName(play)}收益 ${fen2yuan(earnings)}`}
          weightRef={this.weightInput}
          columns={present<Column>(
            column('price', '零售价', hasPartners ? '输入零售价' : '售卖价格'),
            column('stock', '库存', this.isPhysical ? '输入库存数' : '输入库存'),
            column('referencePrice', '参考价', '（选填）'),
            isByWeight(activeTemplate(values)) && column('weight', '重量', '份/kg'),
            asksPenalty(values) && column('damagePrice', '违约金', '输入违约金'),
            hasPartners && partnerColumns(),
          )}
        />
      </SkuSection>
    )
  }

  renderContentView() {
    return (
      <FormPage
        {...goodsFormTitleBar(this.play, this.privateBadge)}
        back={this.getBackView(this.leave)}
        status={this.state.status}
        foot={<PublishButtonsSection onPress={this.btnNewActivity} />}
      >
        {this.renderSections()}
      </FormPage>
    )
  }
}
