import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'

interface Props {
  names: readonly string[]
  selected: number
  onSelect: (place: number) => void
}

/** What of a poster is being changed. */
export function EditorTabs({ names, selected, onSelect }: Props) {
  return (
    <View style={styles.tabs}>
      {names.map((name, place) => (
        <Press
          key={name}
          guard={0}
          data={place}
          onPress={onSelect}
          role="tab"
          aria-selected={place === selected}
          style={styles.tab}
        >
          <AppText style={[styles.name, place === selected && styles.chosen]}>{name}</AppText>
          <View style={[styles.bar, place === selected && styles.shown]} />
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', justifyContent: 'center', gap: w1(36) },
  tab: { alignItems: 'center', gap: w1(4), paddingTop: w1(12), paddingHorizontal: w1(8) },
  name: { fontSize: 16, fontWeight: '500', color: '#555555' },
  chosen: { color: colors.main },
  bar: { width: w1(20), height: w1(3), borderRadius: radius.pill },
  shown: { backgroundColor: colors.main },
})
