import { View } from 'react-native'
import { Field } from '../../component/form/Field'
import { Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'

interface Props {
  label?: string
  value?: string
  placeholder: string
  onChangeText: (text: string) => void
}

/** The field for a ticket's or a referrer's code. */
export function CodeInput({ label, value = '', ...input }: Props) {
  return (
    <Section title={label}>
      <View style={{ paddingTop: label ? 0 : w1(12), paddingBottom: w1(12) }}>
        <Field
          {...input}
          value={value}
          accessibilityLabel={label}
          autoCapitalize="characters"
          autoCorrect={false}
        />
      </View>
    </Section>
  )
}

export const withoutSpaces = (code: string) => code.replaceAll(' ', '')
