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

/** Chips to choose one of several words, three in a row. */
export function ChoiceChips({ names, selected, onSelect }: Props) {
  return (
    <View style={styles.grid}>
      {names.map((label, place) => (
        <Press
          key={place}
          guard={0}
          role="radio"
          aria-checked={place === selected}
          onPress={() => onSelect(place)}
          style={[styles.chip, place === selected && styles.chosen]}
        >
          <AppText numberOfLines={1} style={{ color: place === selected ? colors.main : colors.text }}>
            {label}
          </AppText>
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(8) },
  chip: {
    width: '31%',
    height: w1(34),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: colors.sunken,
    backgroundColor: colors.sunken,
  },
  chosen: { borderColor: colors.main, backgroundColor: colors.mainSoft },
})
