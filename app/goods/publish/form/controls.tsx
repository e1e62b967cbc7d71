import ChevronRight from 'lucide-react-native/icons/chevron-right'
import CircleAlert from 'lucide-react-native/icons/circle-alert'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { AppTextInput } from '../../../component/inputs/AppTextInput'
import { GrowingTextInput } from '../../../component/inputs/GrowingTextInput'
import { SwitchButton } from '../../../component/inputs/SwitchButton'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { Flag } from '../../../core/types/basics'

interface SelectProps {
  name: string
  nameColor?: string
  /** A text, or views such as chips. */
  value?: ReactNode
  valueColor?: string
  valueLines?: number
  isWarn?: boolean
  onPress?: () => void
  hasArrow?: boolean
}

/** A row of a form's card: a label, what is chosen, and an arrow where a tap leads further. */
export function CarroSelect(props: SelectProps) {
  const {
    name,
    nameColor = colors.title,
    value,
    valueColor = colors.muted,
    valueLines = 1,
    isWarn,
    onPress,
  } = props
  return (
    <Press guard={2000} onPress={onPress} style={formStyles.row}>
      <AppText style={[type.body, { color: nameColor }]}>{name}</AppText>
      <View style={styles.value}>
        {isWarn && (
          <View testID="rowWarning">
            <CircleAlert size={w1(16)} color={colors.danger} />
          </View>
        )}
        {typeof value === 'string' ? (
          <AppText numberOfLines={valueLines} style={[styles.valueText, { color: valueColor }]}>
            {value}
          </AppText>
        ) : (
          value
        )}
      </View>
      {(props.hasArrow ?? onPress) && <ChevronRight size={w1(16)} color={colors.hint} />}
    </Press>
  )
}

interface SwitchProps {
  name: string
  value: Flag
  onChange: (value: Flag) => void
  isLocked?: boolean
}

/** A row that is on or off, and says so in a word too. */
export function CSwitch({ name, value, onChange, isLocked }: SwitchProps) {
  return (
    <View testID={name} style={formStyles.row}>
      <AppText style={[type.body, styles.fill]}>{name}</AppText>
      <AppText style={formStyles.hint}>{value ? 'ON' : 'OFF'}</AppText>
      <SwitchButton
        label={name}
        state={value}
        lock={isLocked}
        onCheckChangeListener={isOn => onChange(isOn ? 1 : 0)}
      />
    </View>
  )
}

interface InputProps {
  name: string
  value: string
  placeholder: string
  maxLength: number
  /** Takes several lines and grows with the text. */
  isAuto?: boolean
  onChangeText: (text: string) => void
}

/** A labelled text with a counter. */
export function CInput({ name, isAuto, ...input }: InputProps) {
  const Input = isAuto ? GrowingTextInput : AppTextInput
  return (
    <View style={formStyles.block}>
      <View style={styles.inputHead}>
        <AppText style={type.body}>{name}</AppText>
        <AppText style={formStyles.hint}>{`${input.value.length}/${input.maxLength}`}</AppText>
      </View>
      <Input {...input} accessibilityLabel={name} style={[styles.input, isAuto && styles.area]} />
    </View>
  )
}

/** A pill-shaped button. A plain one is outlined and narrower. */
export function CButton({
  name,
  isPlain,
  onPress,
}: {
  name: string
  isPlain?: boolean
  onPress: () => void
}) {
  return (
    <Press
      once
      readsForm
      guard={2000}
      activeOpacity={0.85}
      onPress={onPress}
      style={[styles.button, isPlain && styles.plain]}
    >
      <AppText style={[type.label, { color: isPlain ? colors.main : colors.onMain }]}>{name}</AppText>
    </Press>
  )
}

export const formStyles = StyleSheet.create({
  row: {
    minHeight: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingHorizontal: w1(16),
  },
  block: { padding: w1(16), paddingVertical: w1(14), gap: w1(10) },
  hint: { ...type.note, color: colors.hint },
})

const styles = StyleSheet.create({
  fill: { flex: 1 },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: w1(6) },
  valueText: { ...type.body, flexShrink: 1, textAlign: 'right' },
  inputHead: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  input: { minHeight: w1(24), fontSize: 14 },
  area: { minHeight: w1(80) },
  button: {
    flex: 2,
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.main,
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  plain: { flex: 1.5, backgroundColor: colors.surface },
})
