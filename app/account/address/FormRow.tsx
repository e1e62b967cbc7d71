import type { LucideIcon } from 'lucide-react-native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'

interface Props {
  icon: LucideIcon
  /** Aligns the icon with the first line, and lets the row grow with its content. */
  top?: boolean
  children: ReactNode
}

/** A row of a form, led by an icon. */
export function FormRow({ icon: Icon, top = false, children }: Props) {
  return (
    <View style={styles.row}>
      <View style={[styles.icon, top && styles.atTop]}>
        <Icon size={w1(18)} color={colors.hint} strokeWidth={1.6} />
      </View>
      <View style={[styles.content, top ? styles.tall : styles.single]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: w1(16) },
  icon: { width: w1(30), justifyContent: 'center' },
  atTop: { justifyContent: 'flex-start', paddingTop: w1(16) },
  content: { flex: 1, flexDirection: 'row' },
  single: { height: w1(52), alignItems: 'center' },
  tall: { paddingVertical: w1(16) },
})
