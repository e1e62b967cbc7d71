import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { toSource } from '../../core/utils/mediaAddress'
import { Press } from '../buttons/Press'
import { NetImage } from '../media/NetImage'
import { cellWidth, w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

interface Props<T> {
  data?: T[]
  typeConditionSelect?: (type: T) => void
  /** Called by a tap on 更多资料, which is the last cell from ten types on. */
  jumpMore?: (all: T[]) => void
  /** The width of the grid, in design units. */
  backgroundWith?: number
}

const SLOTS = 10
const ROW = 5

/** Types as icons in one or two rows. */
export function TypeConditionGrid<T extends { icon?: string; name?: string }>({
  data = [],
  typeConditionSelect,
  jumpMore,
  backgroundWith = 375,
}: Props<T>) {
  if (!data.length) return null
  const columns = data.length === 3 || data.length === 4 ? data.length : ROW
  const cell = (key: number, icon: ReactNode, name: string, onPress: () => void) => (
    <Press key={key} onPress={onPress} style={[styles.cell, { width: cellWidth(columns) }]}>
      <View style={styles.icon}>{icon}</View>
      <AppText numberOfLines={1} style={type.note}>
        {name}
      </AppText>
    </Press>
  )
  return (
    <View style={[styles.grid, { width: w1(backgroundWith) }]}>
      {data
        .slice(0, SLOTS - 1)
        .map((one, place) =>
          cell(
            place,
            <NetImage source={toSource(one.icon)} width={w1(30)} height={w1(30)} />,
            one.name ?? '',
            () => typeConditionSelect?.(one),
          ),
        )}
      {data.length >= SLOTS &&
        cell(SLOTS, <LayoutGrid size={w1(28)} color={colors.main} />, '更多资料', () => jumpMore?.(data))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { alignItems: 'center', gap: w1(8), paddingVertical: w1(8) },
  icon: { width: w1(40), height: w1(40), alignItems: 'center', justifyContent: 'center' },
})
