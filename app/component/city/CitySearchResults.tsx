import { FlatList, StyleSheet, View } from 'react-native'
import type { City } from '../../core/types/places'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

interface Props {
  cities: City[]
  onPress: (city: City) => void
}

/** The cities that match the typed text. They cover the page while there is one. */
export function CitySearchResults({ cities, onPress }: Props) {
  return (
    <View style={styles.panel}>
      <FlatList
        data={cities}
        keyExtractor={({ code }) => code}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<AppText style={styles.nothing}>抱歉，未找到相关位置，可尝试修改后重试</AppText>}
        renderItem={({ item }) => (
          <Press data={item} onPress={onPress} style={styles.row}>
            <AppText style={type.label}>{item.name}</AppText>
            <AppText style={styles.province}>{item.province}</AppText>
          </Press>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, backgroundColor: colors.surface },
  row: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: w1(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  province: { ...type.note, color: colors.hint },
  nothing: { ...type.body, color: colors.muted, textAlign: 'center', marginTop: w1(48) },
})
