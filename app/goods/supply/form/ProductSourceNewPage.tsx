import type { ReactNode } from 'react'
import { merchantCalls } from '../../../core/calls/merchants'
import { emit } from '../../../core/events'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Flag } from '../../../core/types/basics'
import type { Enterprise } from '../../../core/types/enterprise'
import type { GoodsKind } from '../../../core/types/source'
import { actingCode } from '../../acting'
import { storedText } from '../../publish/calls'
import { PublishButtonsSection } from '../../publish/form/PublishButtonsSection'
import { SinglePrices } from '../../publish/form/SinglePrices'
import { SkuSection } from '../../publish/form/SkuSection'
import { PathwayRow } from '../../publish/form/termsSections'
import { activeTemplate, asksPenalty, enterpriseValues } from '../../publish/rules/goodsValues'
import type { SkuFailure } from '../../publish/rules/skuChecks'
import { isByWeight } from '../../publish/rules/typedSku'
import { type Column, column, present } from '../../specification/columns'
import type { SpecificationData } from '../../specification/matrix'
import { supplyCalls } from '../calls'
import { SourceForm, type SourceFormState } from './SourceForm'
import { newSkus, newSourceRequest } from './sourceRequests'
import { sourceSummary } from './sourceSummary'
import { isVirtualKind, newSourceValues, nounOf, type SourceValues } from './sourceValues'

const { productNew, merchantInfo } = service({ ...supplyCalls, merchantInfo: merchantCalls.merchantInfo })

export interface NewSourceParams {
  merchantData?: Partial<Enterprise> | null
  permissionCode?: string | null
  /** A record for the own warehouse by default. */
  sourceTypes?: SourceValues['sourceType']
}

/** Creates a source that is delivered, or used in the store. */
export default class ProductSourceNewPage extends SourceForm<NewSourceParams> {
  state = this.initialState('logistics')
  private merchantData = this.params.merchantData
  private specificationData: SpecificationData | null = null

  protected initialState(kind: GoodsKind): SourceFormState {
    const { sourceTypes = 'self_sell', merchantData } = this.params
    return { status: 'content', isWarnTime: false, values: newSourceValues(kind, sourceTypes, merchantData) }
  }

  async componentDidMount() {
    this.listenToLocation()
    if (this.merchantData || !this.owner.code) return
    const answer = await this.latest(merchantInfo(this.owner.code), 'enterprise')
    if (!answer?.success) return
    this.merchantData = answer.data
    this.fill(enterpriseValues(answer.data))
  }

  protected get owner() {
    return { ...this.merchantData, code: this.merchantData?.code || actingCode(this.params) }
  }

  protected get noun() {
    return nounOf(this.state.values)
  }

  protected get title() {
    return `新建${isVirtualKind(this.state.values.kind) ? '虚拟' : '实体'}${this.noun}`
  }

  protected openSkuEditor(failure?: SkuFailure) {
    const { values } = this.state
    const { kind, isLockInrewardBonus } = values
    const shared = {
      failure,
      onPressSave: this.saveSpecification,
      // The held SKUs may have lost their weights since the editor's last save.
      skuArrData: this.specificationData && { ...this.specificationData, skuArr: values.skuArr },
      speType: `productSource_${values.sourceType}` as const,
      productTypeCode: kind,
    }
    if (isVirtualKind(kind))
      this.openView('ProductNewSpecificationVirtual', {
        ...shared,
        returnAble: values.switchSalesReturn,
        isLockInrewardBonus,
      })
    else
      this.openView('ProductNewSpecification', {
        ...shared,
        logisticstempleData: activeTemplate(values),
        relatePath: '货源',
        isShowInrewardView: isLockInrewardBonus,
      })
  }

  private saveSpecification = (result: SpecificationData) => {
    this.specificationData = result
    this.change({ skuArr: result.skuArr })
  }

  private submit = async (draft: Flag) => {
    const { values } = this.state
    if (!d.user || !this.passesChecks(newSkus(values))) return
    this.setState({ status: 'loading' })
    const answer = await productNew(newSourceRequest(values, this.owner.code, draft))
    this.setState({ status: 'content' })
    if (!answer.success) return toast(answer.message)
    emit('ProductSourceNew')
    toast(storedText(answer, draft, `发布${this.noun}成功`))
    const productCode = answer.data?.code
    if (productCode && !draft && values.sourceType === 'self_sell' && this.isOnTop)
      this.changeView('ProductSourceNewSuccess', { productCode })
    else this.exitView()
  }

  protected renderPrices() {
    const { values } = this.state
    return (
      <SkuSection
        startsExpanded
        skuArr={values.skuArr}
        summaryOf={sku => sourceSummary(sku, values, false)}
        onPress={this.selectSku}
      >
        <SinglePrices
          sku={values.single}
          onChange={single => this.change({ single })}
          weightRef={this.weightInput}
          columns={present<Column>(
            column('price', '出厂价', '输入出厂价'),
            values.sourceType === 'agent' &&
              column('suggestedPrice', '零售价', values.isLockSku ? '固定零售价' : '建议零售价'),
            column('stock', '库存', '输入库存'),
            isByWeight(activeTemplate(values)) && column('weight', '重量', '份/kg'),
            asksPenalty(values) && column('damagePrice', '违约金', '输入违约金'),
          )}
        />
      </SkuSection>
    )
  }

  protected renderKind(): ReactNode {
    return <PathwayRow {...this.section} />
  }

  protected renderFoot() {
    return <PublishButtonsSection onPress={this.submit} />
  }
}
