import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

interface Props {
  name: string
  values: string[]
  isChosen: (place: number) => boolean
  /** Background of the chosen value. */
  chosenColor: string
  onChoose: (place: number) => void
}

/** A specification with its values, of which one is chosen. */
export function SpecRow({ name, values, isChosen, chosenColor, onChoose }: Props) {
  return (
    <View style={styles.row}>
      <AppText numberOfLines={2} style={styles.name}>
        {name}
      </AppText>
      <View style={styles.values}>
        {values.map((value, place) => {
          const chosen = isChosen(place)
          return (
            <Press
              key={value}
              guard={300}
              accessibilityRole="radio"
              accessibilityState={{ checked: chosen }}
              aria-checked={chosen}
              onPress={() => onChoose(place)}
              style={[styles.pill, chosen && { backgroundColor: chosenColor, borderColor: colors.main }]}
            >
              <AppText style={[type.body, chosen && styles.chosen]}>{value}</AppText>
            </Press>
          )
        })}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: w1(8) },
  name: { ...type.body, width: 60, lineHeight: w1(32), color: colors.title },
  values: { width: w1(280), flexDirection: 'row', flexWrap: 'wrap', gap: w1(8) },
  pill: {
    minWidth: w1(60),
    minHeight: w1(32),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: w1(14),
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.sunken,
  },
  chosen: { color: colors.main, fontWeight: '500' },
})
