import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Section } from '../../component/form/rows'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

interface Props extends ComponentProps<typeof AppTextInput> {
  title: string
  value: string
  maxLength: number
  mark?: ReactNode
}

/** A card with one text and its counter. */
export function TextSection({ title, mark, ...input }: Props) {
  return (
    <Section title={title} right={mark}>
      <AppTextInput {...input} style={[styles.input, input.multiline && styles.area]} />
      <AppText style={styles.counter}>{`${input.value.length}/${input.maxLength}`}</AppText>
    </Section>
  )
}

const styles = StyleSheet.create({
  input: {
    height: w1(44),
    paddingHorizontal: w1(12),
    fontSize: 14,
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  area: { height: w1(140), paddingVertical: w1(12), textAlignVertical: 'top' },
  counter: { ...type.note, paddingVertical: w1(8), textAlign: 'right', color: colors.hint },
})
