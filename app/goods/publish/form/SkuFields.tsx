import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AppTextInputHandle } from '../../../component/inputs/AppTextInput'
import { w1 } from '../../../component/screenScale'
import { type Column, inputRows } from '../../specification/columns'
import type { SkuField, TypedSku } from '../rules/typedSku'
import { COMMISSION_HEIGHT, CopartnerSpeInputArr, INPUT_HEIGHT, LabeledNumberInput } from './numberInputs'

const GAP = w1(8)

/** Height of the inputs in points. */
export const skuFieldsHeight = (columns: Column[]): number =>
  inputRows(columns).reduce(
    (sum, [first]) => sum + GAP + (first.isCommission ? COMMISSION_HEIGHT : INPUT_HEIGHT),
    -GAP,
  )

interface Props {
  sku: TypedSku
  columns: Column[]
  /** The field that is framed in red. */
  wrongField?: SkuField
  /** The field whose input is put into `focusRef`. */
  focusField?: SkuField
  focusRef?: Ref<AppTextInputHandle>
  onChange: (change: Partial<TypedSku>) => void
}

/** The inputs of one SKU. */
export function SkuFields({ sku, columns, wrongField, focusField, focusRef, onChange }: Props) {
  return (
    <View style={styles.rows}>
      {inputRows(columns).map(row => (
        <View key={row[0].field} style={styles.row}>
          {row.map(({ field, label, placeholder, isLocked, isCommission }) => {
            const Input = isCommission ? CopartnerSpeInputArr : LabeledNumberInput
            return (
              <View key={field} style={styles.cell}>
                <Input
                  ref={field === focusField ? focusRef : undefined}
                  label={label}
                  placeholder={placeholder}
                  value={sku[field]}
                  isEditable={!isLocked}
                  isWrong={field === wrongField}
                  onChangeText={text => onChange({ [field]: text })}
                />
              </View>
            )
          })}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { gap: GAP },
  row: { flexDirection: 'row', gap: GAP },
  cell: { flex: 1 },
})
