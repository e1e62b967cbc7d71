import { Model } from '../../core/hooks/Model'
import { toast } from '../../core/toast'
import { firstFailure, type SkuFailure } from '../publish/rules/skuChecks'
import type { TypedSku } from '../publish/rules/typedSku'
import { applyBatch, type Batch } from './columns'
import type { EditorSetup } from './editorSetup'

interface State {
  skuArr: TypedSku[]
  /** The 全民赚佣 commission of all SKUs. */
  commission: string
  /** What the last save was refused for. */
  failure: SkuFailure | null
  batch: Batch
  isBatchOpen: boolean
}

/** The SKUs in an editor: typing, the batch panel, and the checks before a save. */
export class SkuEdit extends Model<State> {
  /** The merchant has changed something. */
  isEdited = false

  constructor(
    readonly setup: EditorSetup,
    skuArr: TypedSku[],
    /** Opens the editor at the SKU that the form has refused. */
    failure: SkuFailure | null = null,
  ) {
    const commission = skuArr.findLast(sku => sku.universalRebate_bonus)?.universalRebate_bonus ?? ''
    super({ skuArr, commission, failure, batch: {}, isBatchOpen: false })
  }

  /** What the merchant changes. What has loaded goes through `set`. */
  change(part: Partial<State>): void {
    this.isEdited = true
    this.set(part)
  }

  /** `specs` are those of a SKU that may have moved since, because values were added while its picture uploaded. */
  changeSku = (index: number, change: Partial<TypedSku>, specs?: TypedSku['productSpecs']): void => {
    const { skuArr, failure } = this.state
    const place = specs ? skuArr.findIndex(sku => sku.productSpecs === specs) : index
    this.change({
      skuArr: skuArr.map((sku, i) => (i === place ? { ...sku, ...change } : sku)),
      failure: this.setup.keepsMark ? failure : null,
    })
  }

  changeCommission = (commission: string): void => this.change({ commission, failure: null })

  changeBatch = (change: Batch): void => this.set({ batch: { ...this.state.batch, ...change } })

  toggleBatch = (): void => {
    const { skuArr, batch, isBatchOpen } = this.state
    const { opensEmptyBatch, keptInBatch = [] } = this.setup
    if (!skuArr.length && !opensEmptyBatch) return toast('请先添加规格')
    this.set({
      isBatchOpen: !isBatchOpen,
      batch: Object.fromEntries(keptInBatch.map(field => [field, batch[field]])),
    })
  }

  confirmBatch = (): void => {
    const { skuArr: before, batch } = this.state
    const { skuArr, message } = this.setup.batch?.(before, batch) ?? { skuArr: applyBatch(before, batch) }
    toast(message)
    if (!skuArr) return
    this.change({ skuArr, failure: null })
    this.toggleBatch()
  }

  /** The SKUs to save, or null after telling why they cannot be saved. */
  check(): TypedSku[] | null {
    const { skuArr, commission } = this.state
    const { hasSharerCommission, check, refusal } = this.setup
    const skus = skuArr.map(sku =>
      hasSharerCommission ? { ...sku, universalRebate_bonus: commission } : sku,
    )
    const failure = firstFailure(skus, check)
    if (failure) this.set({ failure })
    const message = failure?.text ?? refusal?.(skus)
    toast(message)
    return message ? null : skus
  }
}
