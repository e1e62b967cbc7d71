import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

interface Props {
  title?: string
  /** Shown at the right of the title. */
  right?: ReactNode
  children?: ReactNode
}

/** A white part of a form; the grey page shows between two of them. */
export function CertificationSection({ title, right, children }: Props) {
  return (
    <View style={styles.section}>
      {Boolean(title) && (
        <View style={styles.head}>
          <AppText style={styles.title}>{title}</AppText>
          {right}
        </View>
      )}
      {children}
    </View>
  )
}

interface LineProps {
  label: string
  /** The text at the right; `children` take its place. */
  value?: string
  /** Shown under the label: beside it, it would cut off a long value. */
  note?: ReactNode
  last?: boolean
  children?: ReactNode
}

/** A line of a section: the label at the left, the value at the right. */
export function Line({ label, value, note, last = false, children }: LineProps) {
  const name = <AppText style={styles.label}>{label}</AppText>
  return (
    <View style={[styles.line, !last && styles.divided]}>
      {note ? (
        <View>
          {name}
          {note}
        </View>
      ) : (
        name
      )}
      <View style={styles.value}>{children ?? <AppText style={styles.text}>{value}</AppText>}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { marginBottom: w1(10), backgroundColor: colors.surface },
  head: {
    height: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
  },
  title: { ...type.title, fontWeight: '500', color: colors.text },
  line: { height: w1(48), flexDirection: 'row', alignItems: 'center', marginHorizontal: w1(16) },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  label: { ...type.body, color: colors.title },
  value: {
    alignSelf: 'stretch',
    gap: w1(8),
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginLeft: w1(12),
  },
  text: { ...type.body, color: colors.muted },
})
