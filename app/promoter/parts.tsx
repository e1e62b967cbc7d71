import ChevronRight from 'lucide-react-native/icons/chevron-right'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../component/theme'

/** The right end of the blue banners, which begin in the main colour. */
export const bannerEndColor = '#5AA7FF'

export function Pill({
  text,
  color = colors.main,
  background = colors.mainSoft,
  icon,
}: {
  text?: string
  color?: string
  background?: string
  icon?: ReactNode
}) {
  return (
    <View style={[styles.pill, { backgroundColor: background }]}>
      {icon}
      <AppText style={[type.tiny, { color }]}>{text}</AppText>
    </View>
  )
}

/** Says above a list how many there are. */
export function CountPill({ text }: { text: string }) {
  return (
    <View style={styles.count}>
      <AppText style={styles.countText}>{text}</AppText>
    </View>
  )
}

/** A row of a `Card` that leads further; `children` stand before its arrow. */
export function EntryRow({
  icon,
  title,
  onPress,
  children,
}: {
  icon: ReactNode
  title: string
  onPress: () => void
  children?: ReactNode
}) {
  return (
    <Press onPress={onPress} style={styles.entry}>
      {icon}
      <AppText style={[type.body, common.fill]}>{title}</AppText>
      {children}
      <ChevronRight size={w1(16)} color={colors.hint} />
    </Press>
  )
}

/** Size and colour of an `EntryRow`'s icon. */
export const ENTRY_ICON = { size: w1(18), color: colors.main, strokeWidth: 1.8 }

export const common = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  /** A row of a list. */
  card: {
    marginHorizontal: pageMargin,
    marginBottom: w1(10),
    padding: w1(14),
    gap: w1(10),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  note: { ...type.note, color: colors.muted },
})

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(3),
    paddingHorizontal: w1(8),
    paddingVertical: w1(2),
    borderRadius: radius.pill,
  },
  count: {
    alignSelf: 'flex-start',
    marginHorizontal: pageMargin,
    marginVertical: w1(10),
    paddingHorizontal: w1(12),
    paddingVertical: w1(4),
    borderRadius: radius.pill,
    backgroundColor: colors.line,
  },
  countText: { ...type.note, color: colors.text },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(10),
    height: w1(46),
    paddingHorizontal: w1(16),
  },
})
