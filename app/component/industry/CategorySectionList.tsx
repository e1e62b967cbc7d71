import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Tag } from '../../core/types/basics'
import { Press } from '../buttons/Press'
import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { sectionHeight } from './sectionOffsets'

/** The cells of the other sections are rendered after a delay, so that the screen opens quickly. */
const FIRST_SECTIONS = 3
const DELAY = 700

export function CategorySectionList({ data, onPress }: { data: Tag[]; onPress?: (industry: Tag) => void }) {
  const [showsAll, setShowsAll] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setShowsAll(true), DELAY)
    return () => clearTimeout(timer)
  }, [])
  const cell = (sub: Tag) => (
    <Press
      key={sub.code}
      onPress={() =>
        onPress?.({ ...sub, icon: sub.icons?.find(one => one.type === 'icon')?.url ?? sub.icon })
      }
      style={styles.cell}
    >
      <AppText style={type.note}>{sub.name}</AppText>
    </Press>
  )
  return data.map(({ code, name, icon, subs }, place) =>
    subs?.length ? (
      <View key={code} style={[styles.section, { height: sectionHeight(subs.length) }]}>
        <View style={styles.header}>
          {Boolean(icon) && <NetImage source={{ uri: icon }} width={w1(20)} height={w1(20)} />}
          <AppText style={type.strong}>{name}</AppText>
        </View>
        <View style={styles.cells}>{(showsAll || place < FIRST_SECTIONS) && subs.map(cell)}</View>
      </View>
    ) : null,
  )
}

const styles = StyleSheet.create({
  section: { marginLeft: w1(15), borderBottomWidth: 1, borderColor: colors.line },
  header: { height: w1(41), flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(8) },
  cell: {
    width: w1(124),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
