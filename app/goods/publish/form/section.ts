import type { GoodsValues } from '../rules/goodsValues'
import type { FormFault } from '../rules/productFormVerify'

/** A section of a form reads the values that it names, and reports each change of them. */
export interface SectionProps<K extends keyof GoodsValues> {
  values: Pick<GoodsValues, K>
  onChange: (change: Partial<Pick<GoodsValues, K>>) => void
  /** What the form was last refused for. */
  fault?: FormFault | null
}
