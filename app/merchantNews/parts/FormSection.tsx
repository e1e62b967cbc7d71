import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Card } from '../../component/form/FormPage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

/** The horizontal paddings of the page and of a section together. */
export const SECTION_INSETS = 4 * w1(16)

interface Props {
  title?: string
  note?: string
  /** Shown at the right end of the heading. */
  action?: ReactNode
  children?: ReactNode
}

/** A card with a heading. */
export function FormSection({ title, note, action, children }: Props) {
  return (
    <Card>
      <View style={styles.section}>
        {Boolean(title) && (
          <View style={styles.heading}>
            <AppText style={type.strong}>{title}</AppText>
            <AppText style={styles.note}>{note}</AppText>
            {action}
          </View>
        )}
        {children}
      </View>
    </Card>
  )
}

export function SectionAction({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Press guard={500} hitSlop={12} onPress={onPress}>
      <AppText style={styles.action}>{label}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  section: { padding: w1(16), gap: w1(12) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  note: { ...type.note, flex: 1, color: colors.hint },
  action: { ...type.body, color: colors.main },
})
