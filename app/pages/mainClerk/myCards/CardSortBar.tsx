import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'

interface Props {
  /** The titles of the order, the category and the screening. */
  titles: string[]
  /** The header whose sheet is open, from 1; 0 for none. */
  openHeader: number
  onPress: (index: number) => void
}

export function CardSortBar({ titles, openHeader, onPress }: Props) {
  return (
    <View style={styles.bar}>
      {titles.map((title, place) => {
        const isOpen = openHeader === place + 1
        const Arrow = isOpen ? ChevronUp : ChevronDown
        const color = isOpen ? colors.main : colors.text
        return (
          <Press
            key={place}
            guard={300}
            aria-expanded={isOpen}
            onPress={() => onPress(place + 1)}
            style={styles.header}
          >
            <AppText numberOfLines={1} style={[styles.title, { color }]}>
              {title}
            </AppText>
            <Arrow size={w1(14)} color={color} />
          </Press>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { height: w1(40), flexDirection: 'row', backgroundColor: colors.surface },
  header: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: w1(2) },
  title: { ...type.body, maxWidth: w1(80) },
})
