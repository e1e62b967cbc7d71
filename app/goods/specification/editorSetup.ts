import type { Fault } from '../publish/rules/skuChecks'
import type { SkuField, TypedSku } from '../publish/rules/typedSku'
import type { Batch, Column } from './columns'

/** What makes one SKU editor differ from the others. */
export interface EditorSetup {
  title: string
  /** Replace the usual texts "价格和库存" and "确认修改". */
  heading?: string
  saveLabel?: string
  /** A text under the heading. */
  hint?: string
  columns: Column[]
  /** Read-only texts of a card. `factLines` is the number of lines that they may take. */
  facts?: (sku: TypedSku) => string[]
  factLines?: number
  /** The one of the `facts` that is drawn red. */
  urgentFact?: string
  /** Red lines on every card. */
  notes?: string[]
  /** Without it the SKUs' pictures are neither shown nor changed. */
  pictureCaption?: string
  /** Pictures are made smaller first, and have no least size. */
  shrinksPictures?: boolean
  /** One 全民赚佣 commission is typed for all SKUs. Checks and results find it in `universalRebate_bonus`. */
  hasSharerCommission?: boolean
  /** Fields whose batch value is still there when the panel opens again. */
  keptInBatch?: SkuField[]
  /** Replaces `applyBatch`. The panel stays open if there is no `skuArr`; `message` is shown in any case. */
  batch?: (skus: TypedSku[], batch: Batch) => { skuArr?: TypedSku[]; message?: string }
  opensEmptyBatch?: boolean
  /** The mark of a failed save stays while the merchant types. */
  keepsMark?: boolean
  check: (sku: TypedSku) => Fault | null
  /** A last check of all SKUs together: the message of its refusal, or "". */
  refusal?: (skus: TypedSku[]) => string
}
