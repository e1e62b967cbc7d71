import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'

interface Props {
  title?: string
  /** The text of a link at the end of the row. */
  link?: string
  onLink?: () => void
}

export function EstateSectionTitle({ title = '名称', link = '', onLink }: Props) {
  return (
    <View style={styles.row}>
      <AppText numberOfLines={1} style={styles.title}>
        {title}
      </AppText>
      {Boolean(link) && (
        <Press onPress={onLink} hitSlop={w1(10)} style={styles.link}>
          <AppText style={styles.more}>{link}</AppText>
          <ChevronRightIcon width={5} height={9} />
        </Press>
      )}
    </View>
  )
}

/** The white card of a block on the real-estate pages. */
export const EstateCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  title: { ...type.title, flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  more: { fontSize: 11, color: colors.muted },
  card: {
    marginHorizontal: pageMargin,
    padding: w1(14),
    gap: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
})
