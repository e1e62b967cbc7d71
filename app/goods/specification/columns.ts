import type { SkuField, TypedSku } from '../publish/rules/typedSku'

/** One input of every SKU card. */
export interface Column {
  field: SkuField
  label: string
  placeholder: string
  /** The placeholder in the batch panel, where it differs. */
  batchPlaceholder?: string
  isCommission?: boolean
  /** Shown, but neither typed nor offered by the batch panel. */
  isLocked?: boolean
}

export const column = (field: SkuField, label: string, placeholder: string, isLocked = false): Column => ({
  field,
  label,
  placeholder,
  isLocked,
})

/** Stands beside the inputs of the commissions, whose labels name only the partners. */
export const PARTNERS_HINT = '填写每件的佣金，事业合伙人自己卖出时得两份'

/** The commissions of the shared partner and of the business partner. */
export const partnerColumns = (
  isLocked = false,
  [shared, business]: SkuField[] = ['bonus', 'managerBonus'],
): Column[] => [
  { ...column(shared, '共享合伙人', '佣金金额', isLocked), isCommission: true },
  { ...column(business, '事业合伙人', '佣金金额', isLocked), isCommission: true },
]

/** Inputs stand two to a row, the commissions last. One with a long label has a row of its own. */
export const inputRows = (columns: Column[]): Column[][] => {
  const plain = columns.filter(one => !one.isCommission)
  const narrow = plain.filter(({ label }) => label.length < 5)
  return [
    ...narrow.flatMap((_, i) => (i % 2 ? [] : [narrow.slice(i, i + 2)])),
    ...plain.filter(one => !narrow.includes(one)).map(one => [one]),
    columns.filter(one => one.isCommission),
  ].filter(row => row.length)
}

/** A list without the entries whose condition did not hold. */
export const present = <T>(...entries: (T | T[] | false | '' | undefined)[]): T[] =>
  entries.flatMap(entry => entry || []) as T[]

/** What was entered in the batch panel: one text for each field, and a picture. */
export type Batch = Partial<Record<SkuField | 'url', string>>

/** An empty batch value changes nothing. */
export const applyBatch = (skus: TypedSku[], batch: Batch): TypedSku[] => {
  const typed = Object.fromEntries(Object.entries(batch).filter(([, text]) => text))
  return skus.map(sku => ({ ...sku, ...typed }))
}
