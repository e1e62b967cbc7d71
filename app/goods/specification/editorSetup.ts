import type { Fault } from '../publish/rules/skuChecks'
import type { SkuField, TypedSku } from '../publish/rules/typedSku'
import type { Batch, Column } from './columns'

/** What makes one SKU editor differ from the others. */
export interface EditorSetup {
  title: string
  /** In place of "价格和库存" and "确认修改". */
  heading?: string
  saveLabel?: string
  /** Under the heading. */
  hint?: string
  columns: Column[]
  /** Read-only texts of a card, and the lines that they may fill. */
  facts?: (sku: TypedSku) => string[]
  factLines?: number
  /** This one of the facts is drawn red. */
  urgentFact?: string
  /** Red lines on every card. */
  notes?: string[]
  /** Without it the SKUs' pictures are neither shown nor changed. */
  pictureCaption?: string
  /** Pictures are made smaller first, and have no least size. */
  shrinksPictures?: boolean
  /** One 全民赚佣 commission is typed for all SKUs. Checks and results find it in `universalRebate_bonus`. */
  hasSharerCommission?: boolean
  /** Batch values that are still there when the panel opens again. */
  keptInBatch?: SkuField[]
  /** Replaces the usual batch. Without `skuArr` the panel stays open; `message` is shown either way. */
  batch?: (skus: TypedSku[], batch: Batch) => { skuArr?: TypedSku[]; message?: string }
  opensEmptyBatch?: boolean
  /** The mark of a failed save stays while the merchant types. */
  keepsMark?: boolean
  check: (sku: TypedSku) => Fault | null
  /** A last refusal, which marks no SKU; "" for none. */
  refusal?: (skus: TypedSku[]) => string
}
