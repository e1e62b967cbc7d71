import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { NetImage } from '../../../../component/media/NetImage'
import { cellWidth, w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, radius, type } from '../../../../component/theme'
import type { Tag } from '../../../../core/types/basics'
import { toSource } from '../../../../core/utils/mediaAddress'

interface Props {
  /** An entry without an `id` leads to all others, and gets the icon for more. */
  tags: readonly Tag[]
  columns?: number
  onPress: (tag: Tag) => void
}

const ICON = w1(44)

/** Industries as icons over their names, in square cells across the screen. */
export function IndustryGrid({ tags, columns = 4, onPress }: Props) {
  const size = { width: cellWidth(columns), height: w1(375 / columns) }
  return (
    <View style={styles.grid}>
      {tags.map(tag => (
        <Press key={tag.code} data={tag} onPress={onPress} style={[styles.cell, size]}>
          <View style={styles.icon}>
            {!tag.id && <LayoutGrid size={w1(22)} color={colors.main} />}
            {Boolean(tag.id && tag.icon) && (
              <NetImage source={toSource(tag.icon)} width={ICON} height={ICON} />
            )}
          </View>
          <AppText numberOfLines={1} style={type.note}>
            {tag.name}
          </AppText>
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: colors.surface },
  cell: { alignItems: 'center', justifyContent: 'center', gap: w1(6) },
  icon: {
    width: ICON,
    height: ICON,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
  },
})
