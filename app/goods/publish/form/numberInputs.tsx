import { memo, type Ref } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { AppTextInput, type AppTextInputHandle } from '../../../component/inputs/AppTextInput'
import { fittedFont, w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'

/** Height in points. */
export const INPUT_HEIGHT = w1(40)
export const COMMISSION_HEIGHT = w1(58)

/** None of these inputs filters what is typed: the checks of the form do that. */
export interface NumberInputProps {
  label: string
  value?: string
  placeholder?: string
  onChangeText: (text: string) => void
  isEditable?: boolean
  /** Draws the frame red. */
  isWrong?: boolean
  /** Width in points; the whole line by default. */
  width?: number
  ref?: Ref<AppTextInputHandle>
}

function Digits({
  label,
  value,
  placeholder = '请输入',
  onChangeText,
  isEditable = true,
  ref,
}: NumberInputProps) {
  return (
    <AppTextInput
      ref={ref}
      accessibilityLabel={label}
      value={value ?? ''}
      placeholder={placeholder}
      onChangeText={onChangeText}
      editable={isEditable}
      keyboardType="numeric"
      onSubmitEditing={Keyboard.dismiss}
      style={[styles.input, !isEditable && { color: colors.hint }]}
    />
  )
}

const frame = ({ width, isWrong }: NumberInputProps) => [styles.frame, { width }, isWrong && styles.wrong]

/** A label and a number in one frame. */
export const LabeledNumberInput = memo(function LabeledNumberInput(
  props: NumberInputProps & { unit?: string },
) {
  return (
    <View style={[frame(props), styles.line, { height: INPUT_HEIGHT }]}>
      <AppText style={styles.label}>{props.label}</AppText>
      <View style={styles.rule} />
      {props.unit && <AppText style={type.body}>{props.unit}</AppText>}
      <Digits {...props} />
    </View>
  )
})

/** A commission in yuan, under the name of whoever earns it. */
export function CopartnerSpeInputArr({ placeholder = '佣金金额', ...props }: NumberInputProps) {
  return (
    <View style={[frame(props), styles.tile]}>
      <AppText style={styles.label}>{props.label}</AppText>
      <View style={styles.line}>
        <AppText style={type.body}>¥</AppText>
        <Digits {...props} placeholder={placeholder} />
      </View>
    </View>
  )
}

/** A line of the batch panel. All but counts and weights are yuan. */
export function BatchSpeInputArr(props: NumberInputProps) {
  return <LabeledNumberInput {...props} unit={/库存|重量/.test(props.label) ? undefined : '¥'} />
}

/** An amount at the right of a title and its explanation. */
export function AmountLine({ hint, ...props }: NumberInputProps & { hint: string }) {
  return (
    <View style={styles.line}>
      <View style={styles.texts}>
        <AppText style={type.body}>{props.label}</AppText>
        <AppText style={styles.hint}>{hint}</AppText>
      </View>
      <View style={[frame({ ...props, width: w1(110) }), styles.line, { height: INPUT_HEIGHT }]}>
        <AppText style={type.body}>¥</AppText>
        <Digits {...props} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: {
    paddingHorizontal: w1(9),
    borderWidth: 1,
    borderColor: colors.sunken,
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  wrong: { borderColor: colors.danger },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  tile: { height: COMMISSION_HEIGHT, paddingTop: w1(7) },
  label: { ...type.note, color: colors.text },
  rule: { width: 1, height: w1(12), backgroundColor: `${colors.hint}66` },
  input: { flex: 1, minWidth: 0, height: w1(32), fontSize: fittedFont(13) },
  texts: { flex: 1, gap: w1(2) },
  hint: { ...type.note, color: colors.hint },
})
