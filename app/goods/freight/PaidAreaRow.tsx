import Trash from 'lucide-react-native/icons/trash'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { toast } from '../../core/toast'
import type { PaidRow, RuleField } from './provinceSets'
import { cleanRuleText, isThresholdLow, LOW_THRESHOLD } from './templateForm'

interface Props {
  row: PaidRow
  isByWeight: boolean
  onChange: (row: PaidRow, field: RuleField, text: string) => void
  onDelete: (row: PaidRow) => void
}

/** The rule of one province. Memoized, because a template has up to 34 of them and typing changes one. */
export const PaidAreaRow = memo(function PaidAreaRow({ row, isByWeight, onChange, onDelete }: Props) {
  const [word, unit] = isByWeight ? ['重', 'kg'] : ['件', '件']
  const input = (field: RuleField, label: string, fieldUnit: string, onBlur?: () => void) => (
    <View style={styles.field}>
      <AppText numberOfLines={1} style={styles.label}>{`${label}(${fieldUnit})`}</AppText>
      <AppTextInput
        accessibilityLabel={`${row.provinceName}${label}`}
        value={row[field]}
        placeholder="0"
        inputMode={field === 'increaseNum' ? 'numeric' : 'decimal'}
        maxLength={9}
        selectTextOnFocus
        onChangeText={text => onChange(row, field, cleanRuleText[field](text))}
        onBlur={onBlur}
        style={styles.input}
      />
    </View>
  )
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <AppText style={type.strong}>{row.provinceName}</AppText>
        <Press onPress={() => onDelete(row)} accessibilityLabel={`删除${row.provinceName}`} hitSlop={w1(12)}>
          <Trash size={w1(16)} color={colors.hint} />
        </Press>
      </View>
      <View style={styles.fields}>
        {input('proBasicNum', `首${word}`, unit)}
        {input('basicPrice', '首费', '元')}
        {input('increaseNum', `续${word}`, unit)}
        {input('increasePrice', '续费', '元')}
        {input('freePostageNum', '满包邮', unit, () => isThresholdLow(row) && toast(LOW_THRESHOLD))}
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
