import Trash from 'lucide-react-native/icons/trash'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { keyboard } from '../../core/native/keyboard'
import { toast } from '../../core/toast'
import { BY_PIECE, BY_WEIGHT } from '../../core/types/freight'
import { plainNumber } from '../../core/utils/numbers'
import { provinceRows } from './FormLine'
import type { PaidRow, RuleField } from './provinceSets'
import { cleanRuleText, isThresholdLow, LOW_THRESHOLD, ruleLabels } from './templateForm'

interface Props {
  row: PaidRow
  isByWeight: boolean
  onChange: (row: PaidRow, field: RuleField, text: string) => void
  onDelete: (row: PaidRow) => void
}

/** The rule of one province. Memoized, because a template has up to 34 of them and typing changes one. */
export const PaidAreaRow = memo(function PaidAreaRow({ row, isByWeight, onChange, onDelete }: Props) {
  const unit = isByWeight ? 'kg' : '件'
  const labels = ruleLabels(isByWeight ? BY_WEIGHT : BY_PIECE)
  const enter = (field: RuleField, text: string) => {
    const kept = cleanRuleText(field, text)
    if (field === 'increaseNum' && kept !== plainNumber(text)) toast(`${labels[field]}只能填写整数`)
    if (field === 'increasePrice' && kept !== plainNumber(text)) toast('续费只能填写金额，最多两位小数')
    // A text that is changed while an input method still composes it would come twice.
    if (kept === text) onChange(row, field, kept)
    else keyboard.whenComposed(() => onChange(row, field, kept))
  }
  const input = (field: RuleField, fieldUnit: string, onBlur?: () => void) => (
    <View style={styles.field}>
      <AppText numberOfLines={1} style={styles.label}>{`${labels[field]}(${fieldUnit})`}</AppText>
      <AppTextInput
        accessibilityLabel={`${row.provinceName}${labels[field]}`}
        value={row[field]}
        placeholder="0"
        inputMode={field === 'increaseNum' ? 'numeric' : 'decimal'}
        maxLength={9}
        selectTextOnFocus
        onChangeText={text => enter(field, text)}
        onBlur={onBlur}
        style={styles.input}
      />
    </View>
  )
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <AppText style={type.strong}>{row.provinceName}</AppText>
        <Press
          rows={provinceRows}
          onPress={() => onDelete(row)}
          accessibilityLabel={`删除${row.provinceName}`}
          hitSlop={w1(12)}
        >
          <Trash size={w1(16)} color={colors.hint} />
        </Press>
      </View>
      <View style={styles.fields}>
        {input('proBasicNum', unit)}
        {input('basicPrice', '元')}
        {input('increaseNum', unit)}
        {input('increasePrice', '元')}
        {input('freePostageNum', unit, () => isThresholdLow(row) && toast(LOW_THRESHOLD))}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { gap: w1(8), paddingHorizontal: w1(16), paddingVertical: w1(12) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  fields: { flexDirection: 'row', gap: w1(6) },
  field: { flex: 1, gap: w1(4) },
  label: { ...type.tiny, textAlign: 'center', color: colors.muted },
  input: {
    width: '100%',
    height: w1(34),
    fontSize: type.body.fontSize,
    textAlign: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
