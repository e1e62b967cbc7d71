import ChevronRight from 'lucide-react-native/icons/chevron-right'
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { openPage } from '../../core/routing/openPage'
import { Press } from '../buttons/Press'
import { AppTextInput } from '../inputs/AppTextInput'
import { SelectedMark } from '../inputs/SelectedMark'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow, type } from '../theme'

export interface AgreementLink {
  name: string
  url: string
  /** Title of the page that opens. */
  title?: string
}

export type LoadStatus = 'loading' | 'content'

/** Inner width of a `Section`. */
export const SECTION_WIDTH = w1(311)

/** A white card with a heading. */
export function Section({
  title,
  right,
  onPress,
  children,
}: {
  title?: string
  right?: ReactNode
  /** Runs after a tap on the heading or on what stands at its right. */
  onPress?: () => void
  children?: ReactNode
}) {
  return (
    <View style={styles.section}>
      {Boolean(title) && (
        <Press onPress={onPress} style={styles.row}>
          <AppText style={[type.title, styles.fill]}>{title}</AppText>
          {right}
        </Press>
      )}
      {children}
    </View>
  )
}

interface RowProps {
  label: string
  value?: string
  placeholder?: string
  /** A view after the label. */
  mark?: ReactNode
  /** With it the row shows an arrow. */
  onPress?: (() => void) | null
  children?: ReactNode
}

export function Row({ label, value, placeholder, mark, onPress, children }: RowProps) {
  return (
    // No button role: the mark may be a button of its own.
    <Press onPress={onPress} accessibilityRole="none" style={styles.row}>
      <AppText style={type.body}>{label}</AppText>
      {mark}
      <AppText numberOfLines={1} style={[styles.value, !value && { color: colors.hint }]}>
        {value || placeholder}
      </AppText>
      {children}
      {onPress && <ChevronRight size={w1(16)} color={colors.hint} />}
    </Press>
  )
}

export function InputRow({
  label,
  mark,
  ...input
}: { label: string; mark?: ReactNode } & ComponentProps<typeof AppTextInput>) {
  return (
    <View style={styles.row}>
      <AppText style={type.body}>{label}</AppText>
      {mark}
      <AppTextInput placeholder={`请填写${label}`} {...input} style={styles.input} />
    </View>
  )
}

export function Link({
  label,
  onPress,
  color = colors.main,
}: {
  label: string
  onPress: () => void
  color?: string
}) {
  return (
    <Press onPress={onPress} hitSlop={8}>
      <AppText style={[type.note, { color }]}>{label}</AppText>
    </Press>
  )
}

export function Note({ children, color = colors.muted }: { children: string; color?: string }) {
  return <AppText style={[styles.note, { color }]}>{children}</AppText>
}

/** Small print in the middle of a page. */
export function Centred({ children }: { children: ReactNode }) {
  return <View style={styles.centred}>{children}</View>
}

interface TickProps {
  label: string
  checked: boolean
  onPress: () => void
  children?: ReactNode
}

export function TickRow({ label, checked, onPress, children }: TickProps) {
  return (
    <View style={styles.row}>
      <Press
        guard={0}
        accessibilityRole="checkbox"
        aria-checked={checked}
        onPress={onPress}
        style={[styles.row, styles.fill]}
      >
        <SelectedMark size={w1(16)} selected={checked} />
        <AppText style={[type.body, styles.fill]}>{label}</AppText>
      </Press>
      {children}
    </View>
  )
}

/** "同意" with its tick, and links to what is agreed to. */
export function AgreementRow({
  checked,
  onPress,
  links,
}: Omit<TickProps, 'label'> & { links: AgreementLink[] }) {
  return (
    <Centred>
      <Press
        guard={0}
        accessibilityRole="checkbox"
        aria-checked={checked}
        onPress={onPress}
        hitSlop={10}
        style={styles.tick}
      >
        <SelectedMark size={w1(16)} selected={checked} />
        <AppText style={type.note}>同意</AppText>
      </Press>
      {links.map(({ name, url, title }, place) => (
        <Link
          key={name}
          label={`《${name}》${place < links.length - 1 ? '、' : ''}`}
          onPress={() => openPage(url, title)}
        />
      ))}
    </Centred>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  section: {
    paddingHorizontal: w1(16),
    paddingVertical: w1(4),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  row: { minHeight: w1(44), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  value: { ...type.body, flex: 1, textAlign: 'right', color: colors.text },
  input: { flex: 1, minWidth: 0, height: w1(44), fontSize: 14, textAlign: 'right' },
  note: { ...type.note, paddingVertical: w1(8) },
  centred: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: w1(4),
    paddingVertical: w1(4),
  },
  tick: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
})
