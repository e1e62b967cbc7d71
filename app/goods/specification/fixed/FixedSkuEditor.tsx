import { memo } from 'react'
import { Card } from '../../../component/form/FormPage'
import { goodsCalls } from '../../../core/calls/goods'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { ProductSpecGroup } from '../../../core/types/sku'
import type { TypedSku } from '../../publish/rules/typedSku'
import { MAX_DIMENSIONS } from '../matrix'
import { SkuEditor, type SkuEditorParams, type SkuEditorState } from '../SkuEditor'
import { DimensionSection } from '../view/DimensionSection'

const { productSpecList } = service(goodsCalls)

/** With more SKUs than this, some editors ignore a save for the first milliseconds. */
const SHORT_LIST = 9
const SAVE_DELAY = 1500

export interface FixedParams<In, Out> extends SkuEditorParams {
  skuArr?: In[]
  /** Fetched for `productCode` when it is empty. */
  productSpecList?: ProductSpecGroup[]
  productCode?: string
  /** The main store fixes the partner commissions of its branches. */
  isLockInrewardBonus?: boolean | number
  onPress?: (result: { skuArr: Out[] }) => void
}

export interface FixedState extends SkuEditorState {
  groups: ProductSpecGroup[]
}

const Dimensions = memo(function Dimensions({ groups }: { groups: ProductSpecGroup[] }) {
  if (!groups.length) return null
  return (
    <Card>
      {groups.slice(0, MAX_DIMENSIONS).map(({ name, productSpecs }) => (
        <DimensionSection key={name} name={name} values={productSpecs.map(({ value }) => value)} />
      ))}
    </Card>
  )
})

/** An editor of the figures of stored SKUs. Their specifications are only shown. */
export abstract class FixedSkuEditor<P extends object> extends SkuEditor<
  P & { productCode?: string; onPress?: unknown },
  FixedState
> {
  protected delaysSave = true
  /** Whether a save is checked although nobody waits for its result. */
  protected checksWithoutCallback = false
  private isDelaying = false

  protected fixedState(skuArr: TypedSku[], groups: ProductSpecGroup[] = []): FixedState {
    return { ...this.initialState(skuArr), groups }
  }

  protected get productCode(): string | undefined {
    return this.params.productCode
  }

  componentDidMount() {
    this.isDelaying = this.delaysSave && this.state.skuArr.length > SHORT_LIST
    if (this.isDelaying)
      this.after(SAVE_DELAY, () => {
        this.isDelaying = false
      })
    this.info()
  }

  protected async info() {
    if (!this.productCode || this.state.groups.length) return
    this.update({ status: 'loading' })
    const answer = await this.latest(productSpecList(this.productCode))
    if (!answer) return
    if (!answer.success) toast('获取规格清单失败')
    this.update({ status: 'content', groups: answer.success ? answer.data : [] })
  }

  protected btnSave() {
    if (this.isDelaying) return
    if (this.params.onPress || this.checksWithoutCallback) super.btnSave()
    else this.exitView()
  }

  protected renderDimensions() {
    return <Dimensions groups={this.state.groups} />
  }
}
