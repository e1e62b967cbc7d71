import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { SkuField, TypedSku } from '../rules/typedSku'
import type { Column } from '../sku/columns'
import { formStyles } from './controls'
import { AmountLine, CopartnerSpeInputArr, LabeledNumberInput } from './numberInputs'

const HALF = Math.floor(w1(151))
const GAP = w1(8)

interface Props {
  sku: TypedSku
  columns: Column[]
  /** Puts the 全民赚佣 commission above the other inputs. */
  hasSharerCommission?: boolean
  /** Stands under the inputs. */
  earningsText?: string
  weightRef?: Ref<AppTextInputHandle>
  onChange: (sku: TypedSku) => void
}

/** The inputs of goods, or of a source, without specifications. */
export function SinglePrices({
  sku,
  columns,
  hasSharerCommission,
  earningsText,
  weightRef,
  onChange,
}: Props) {
  const bind = (field: SkuField) => ({
    value: sku[field],
    onChangeText: (text: string) => onChange({ ...sku, [field]: text }),
  })
  const plain = columns.filter(one => !one.isCommission)
  return (
    <View style={formStyles.block}>
      {hasSharerCommission && (
        <AmountLine
          label="全民赚佣"
          hint="他人购买后分享人获得佣金"
          placeholder="佣金金额"
          {...bind('universalRebate_bonus')}
        />
      )}
      <View style={styles.inputs}>
        {[...plain, ...columns.filter(one => one.isCommission)].map((one, i) => {
          const Input = one.isCommission ? CopartnerSpeInputArr : LabeledNumberInput
          return (
            <Input
              key={one.field}
              ref={one.field === 'weight' ? weightRef : undefined}
              width={i % 2 === 0 && i === plain.length - 1 ? 2 * HALF + GAP : HALF}
              label={one.label}
              placeholder={one.placeholder}
              isEditable={!one.isLocked}
              {...bind(one.field)}
            />
          )
        })}
      </View>
      {Boolean(earningsText) && <AppText style={styles.earnings}>{earningsText}</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  inputs: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  earnings: { ...type.note, color: colors.price },
})
