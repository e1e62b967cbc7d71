import type { Ref } from 'react'
import { StyleSheet } from 'react-native'
import type { AppTextInputHandle } from '../../../component/inputs/AppTextInput'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { type Column, PARTNERS_HINT } from '../../specification/columns'
import type { TypedSku } from '../rules/typedSku'
import { formStyles } from './controls'
import { AmountLine } from './numberInputs'
import { Refusable } from './Refusable'
import { SkuFields } from './SkuFields'
import type { SectionProps } from './section'

interface Props extends Pick<SectionProps<never>, 'fault'> {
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
  fault,
  hasSharerCommission,
  earningsText,
  weightRef,
  onChange,
}: Props) {
  const change = (typed: Partial<TypedSku>) => onChange({ ...sku, ...typed })
  const wrongField = columns.find(({ field }) => field === fault?.field)?.field
  return (
    <Refusable
      fault={fault}
      fields={['universalRebate_bonus', ...columns.map(({ field }) => field)]}
      style={[formStyles.block, styles.unframed]}
    >
      {hasSharerCommission && (
        <AmountLine
          label="全民赚佣"
          hint="他人购买后分享人获得佣金"
          placeholder="佣金金额"
          value={sku.universalRebate_bonus}
          isWrong={fault?.field === 'universalRebate_bonus'}
          onChangeText={text => change({ universalRebate_bonus: text })}
        />
      )}
      <SkuFields
        sku={sku}
        columns={columns}
        wrongField={wrongField}
        focusField="weight"
        focusRef={weightRef}
        onChange={change}
      />
      {columns.some(one => one.isCommission) && <AppText style={formStyles.hint}>{PARTNERS_HINT}</AppText>}
      {Boolean(earningsText) && <AppText style={styles.earnings}>{earningsText}</AppText>}
    </Refusable>
  )
}

const styles = StyleSheet.create({
  // A wrong input has a frame of its own.
  unframed: { borderWidth: 0 },
  earnings: { ...type.note, color: colors.price },
})
