import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AppTextInputHandle } from '../../../component/inputs/AppTextInput'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { Column } from '../../specification/columns'
import type { TypedSku } from '../rules/typedSku'
import { formStyles } from './controls'
import { AmountLine } from './numberInputs'
import { SkuFields } from './SkuFields'

interface Props {
  sku: TypedSku
  columns: Column[]
  /** Draws the input of the 全民赚佣 commission above the others. */
  hasSharerCommission?: boolean
  /** Drawn under the inputs. */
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
  const change = (typed: Partial<TypedSku>) => onChange({ ...sku, ...typed })
  return (
    <View style={formStyles.block}>
      {hasSharerCommission && (
        <AmountLine
          label="全民赚佣"
          hint="他人购买后分享人获得佣金"
          placeholder="佣金金额"
          value={sku.universalRebate_bonus}
          onChangeText={text => change({ universalRebate_bonus: text })}
        />
      )}
      <SkuFields sku={sku} columns={columns} focusField="weight" focusRef={weightRef} onChange={change} />
      {Boolean(earningsText) && <AppText style={styles.earnings}>{earningsText}</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  earnings: { ...type.note, color: colors.price },
})
