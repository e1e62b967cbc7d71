import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { look } from './look'

interface Props {
  title: string
  link?: string
  /** Opens the whole list. Without it there is no link. */
  onMore?: () => void
}

export function SectionHeader({ title, link = '查看更多 >', onMore }: Props) {
  return (
    <View style={[look.top, look.row, look.ruled, styles.header]}>
      <AppText style={styles.title}>{title}</AppText>
      {onMore && (
        <Press hitSlop={12} onPress={onMore}>
          <AppText style={styles.link}>{link}</AppText>
        </Press>
      )}
    </View>
  )
}

export function RadarSection({ children, ...header }: Props & { children: ReactNode }) {
  return (
    <View style={look.card}>
      <SectionHeader {...header} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { height: w1(44), paddingHorizontal: w1(14) },
  title: { ...type.strong, flex: 1, fontSize: 15 },
  link: { ...type.note, color: colors.hint },
})
