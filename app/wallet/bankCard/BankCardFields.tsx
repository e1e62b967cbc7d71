import ScanIcon from 'lucide-react-native/icons/scan-line'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { Field } from '../../component/form/Field'
import { Card } from '../../component/form/FormPage'
import { SwitchRow } from '../../component/form/SwitchRow'
import { w1 } from '../../component/screenScale'
import { colors, pageMargin } from '../../component/theme'
import type { Flag } from '../../core/types/basics'
import type { BankCardForm, BankCardText } from './bankCardForm'

export interface Row {
  field: BankCardText
  label: string
  placeholder: string
  isNumber?: boolean
  lead?: ReactNode
  /** Takes a photo that fills the row; without it there is no camera button. */
  scan?: () => void
}

interface Props {
  rows: Row[]
  form: BankCardForm
  onChange: (field: BankCardText, text: string) => void
  onDefault: (isDefault: Flag) => void
  onSubmit: () => void
}

/** The rows of a bank card, its switch and the button that binds it. */
export function BankCardFields({ rows, form, onChange, onDefault, onSubmit }: Props) {
  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <Card>
        {rows.map(({ field, scan, isNumber, ...row }) => (
          <Field
            key={field}
            {...row}
            value={form[field]}
            onChangeText={text => onChange(field, text)}
            isPhone={field === 'phone'}
            keyboardType={isNumber ? 'number-pad' : 'default'}
          >
            {scan && (
              <Press onPress={scan} accessibilityLabel={`拍照识别${row.label}`} style={styles.scan}>
                <ScanIcon size={w1(20)} color={colors.main} strokeWidth={1.8} />
              </Press>
            )}
          </Field>
        ))}
      </Card>
      <Card>
        <SwitchRow title="设为默认银行卡" state={form.isDefault} onChange={onDefault} />
      </Card>
      <BigButton label="确认绑定" onPress={onSubmit} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { padding: pageMargin, gap: w1(12) },
  scan: { height: '100%', paddingHorizontal: w1(8), marginRight: -w1(8), justifyContent: 'center' },
})
