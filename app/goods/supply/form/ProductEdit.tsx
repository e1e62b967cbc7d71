import { BigButton } from '../../../component/buttons/BigButton'
import { PageFoot } from '../../../component/layout/Page'
import { goodsCalls } from '../../../core/calls/goods'
import { sourceCalls } from '../../../core/calls/sources'
import { emit } from '../../../core/events'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { ProductSpecGroup } from '../../../core/types/sku'
import type { SourceRecord } from '../../../core/types/source'
import { getProductTypeCodeName } from '../../../core/utils/productLabels'
import { CarroSelect } from '../../publish/form/controls'
import { SkuSection } from '../../publish/form/SkuSection'
import type { SkuFailure } from '../../publish/rules/skuChecks'
import { sentSourceSkus, typedSourceSkus } from '../../specification/fixed/sourceSkus'
import { supplyCalls } from '../calls'
import { SourceForm, type SourceFormState } from './SourceForm'
import { editRequests, skuTerms } from './sourceRequests'
import { sourceSummary } from './sourceSummary'
import { isVirtualKind, nounOf, sourceValues } from './sourceValues'

const calls = service({ ...goodsCalls, ...sourceCalls, ...supplyCalls })

export interface SourceEditParams {
  productData: SourceRecord
  /** Not read: the record says what it is. */
  sourceType?: string
}

/** Edits a source. Its kind decides on the rows, so it serves virtual sources too. */
export default class ProductEdit extends SourceForm<SourceEditParams> {
  private source = this.params.productData!
  private isVirtual = isVirtualKind(this.source.typeCode)
  private productSpecList: ProductSpecGroup[] = []
  state: SourceFormState = { status: 'loading', isWarnTime: false, values: sourceValues(this.source) }

  async componentDidMount() {
    const answer = await this.latest(calls.productSpecList(this.source.code))
    if (!answer) return
    if (answer.success) this.productSpecList = answer.data
    else toast('获取规格清单失败')
    this.setState({ status: 'content' })
  }

  protected get owner() {
    return { ...this.source.store, code: this.source.storeCode }
  }

  protected get noun() {
    return this.isVirtual ? nounOf(this.state.values) : '货源'
  }

  protected get title() {
    return `编辑${this.noun}`
  }

  protected openSkuEditor(failure?: SkuFailure) {
    const { values } = this.state
    const terms = skuTerms(values)
    this.openView(this.isVirtual ? 'ProductEditSpecificationVirtual' : 'ProductEditSpecification', {
      ...terms,
      failure,
      skuArr: sentSourceSkus(values.skuArr, terms),
      productCode: this.source.code,
      productSpecList: this.productSpecList,
      onPress: result => this.change({ skuArr: typedSourceSkus(result) }),
    })
  }

  private save = async () => {
    if (!this.passesChecks(this.state.values.skuArr)) return
    this.setState({ status: 'loading' })
    const failures = await this.send()
    this.setState({ status: 'content' })
    for (const message of failures) toast(`保存失败，${message}`)
    if (failures.length) return
    emit('productUpdateAgent')
    toast('保存成功')
    this.exitView()
  }

  /** Answers the messages of the requests that have failed. */
  private async send(): Promise<string[]> {
    const fresh = await calls.product_info(this.source.code)
    if (!fresh.success || !fresh.data) return [fresh.message]
    const { info, stock, price } = editRequests(this.state.values, this.source, fresh.data)
    const answers = await Promise.all([
      calls.updateProductInfo(info),
      calls.updateProductStock(stock),
      calls.updateProductPrice(price),
    ])
    return answers.filter(answer => !answer.success).map(answer => answer.message)
  }

  protected renderPrices() {
    const { values } = this.state
    return (
      <SkuSection
        skuArr={values.skuArr}
        link="修改价格和库存"
        summaryOf={sku => sourceSummary(sku, values, true)}
        onPress={this.selectSku}
      />
    )
  }

  protected renderKind() {
    return (
      <CarroSelect
        name={this.isVirtual ? '商品属性' : '商品途径'}
        value={getProductTypeCodeName(this.source.typeCode)}
      />
    )
  }

  protected renderFoot() {
    return (
      <PageFoot>
        <BigButton label="保存" onPress={this.save} />
      </PageFoot>
    )
  }
}
