import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { CrossIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { SECTION_INSETS } from '../parts/FormSection'

export const CHIPS_PER_ROW = 4
/** The size of a chip with the space around it. */
export const CHIP_CELL = { width: Math.floor((w1(375) - SECTION_INSETS) / CHIPS_PER_ROW), height: w1(44) }

interface Props {
  index: number
  name: string
  bIsDefType?: boolean
  selectOnPress?: () => void
  /** Called by the cross that deletes the type. A chip with `selectOnPress` shows no cross. */
  onPressDel?: (index: number) => void
}

export function NewsTypeChip({ index, name, bIsDefType = false, selectOnPress, onPressDel }: Props) {
  return (
    <View style={styles.cell}>
      <Press onPress={selectOnPress} style={styles.chip}>
        <AppText
          numberOfLines={1}
          selectable={false}
          fontSize={w1(13)}
          style={{ color: bIsDefType ? colors.muted : colors.title }}
        >
          {name}
        </AppText>
      </Press>
      {onPressDel && !selectOnPress && (
        <Press
          onPress={onPressDel}
          data={index}
          hitSlop={4}
          accessibilityLabel={`删除${name}`}
          style={styles.clear}
        >
          <CrossIcon width={6} height={6} strokeWidth={1.4} stroke={colors.onMain} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { ...CHIP_CELL, paddingHorizontal: w1(4), paddingVertical: w1(6) },
  chip: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  clear: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: w1(16),
    height: w1(16),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.hint,
  },
})
