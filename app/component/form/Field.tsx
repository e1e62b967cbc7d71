import Eye from 'lucide-react-native/icons/eye'
import EyeClosed from 'lucide-react-native/icons/eye-closed'
import { type ComponentProps, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { AppTextInput } from '../inputs/AppTextInput'
import { fittedFont, w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

/** Style of the label column, shared by other rows of the same form. */
export const fieldLabel = { ...type.label, width: w1(88), fontSize: fittedFont(16) }

interface Props extends ComponentProps<typeof AppTextInput> {
  /** The text before the input, in a column that all rows of a form share. */
  label?: string
  /** A view before the input. */
  lead?: ReactNode
  /** Hides the typed text; a button shows it. */
  secret?: boolean
  /** Views after the input. */
  children?: ReactNode
}

/** A row of a form: with a label a line of a card, without one a box of its own. */
export function Field({ label, lead, secret = false, children, ...input }: Props) {
  const [isHidden, setHidden] = useState(secret)
  const Icon = isHidden ? EyeClosed : Eye
  return (
    <View style={label ? styles.line : styles.box}>
      {Boolean(label) && <AppText style={styles.label}>{label}</AppText>}
      {lead}
      <AppTextInput
        {...input}
        secureTextEntry={secret ? isHidden : input.secureTextEntry}
        style={[styles.input, Boolean(label) && styles.lineInput]}
      />
      {secret && (
        <Press
          guard={0}
          onPress={() => setHidden(!isHidden)}
          accessibilityLabel={isHidden ? '显示密码' : '隐藏密码'}
          style={styles.eye}
        >
          <Icon size={w1(20)} color={colors.hint} strokeWidth={1.6} />
        </Press>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    height: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.sunken,
  },
  line: { height: w1(56), flexDirection: 'row', alignItems: 'center', marginHorizontal: w1(16) },
  label: fieldLabel,
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: 16 },
  lineInput: { fontSize: fittedFont(14) },
  eye: { height: '100%', paddingLeft: w1(12), justifyContent: 'center' },
})
