import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { ChevronDownIcon } from '../icons'
import { w1 } from '../screenScale'
import { SearchField } from '../search/SearchField'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

interface Props {
  city: string
  text: string
  /** Shows the button that ends the search. */
  searching: boolean
  onCity: () => void
  onChange: (text: string) => void
  onCancel: () => void
}

export function PlaceSearchRow({ city, text, searching, onCity, onChange, onCancel }: Props) {
  return (
    <View style={styles.row}>
      <Press onPress={onCity} accessibilityLabel="选择城市" aria-valuetext={city} style={styles.city}>
        <AppText numberOfLines={1} style={styles.name}>
          {city || '选择城市'}
        </AppText>
        <ChevronDownIcon width={w1(10)} height={w1(6)} stroke={colors.muted} />
      </Press>
      <SearchField value={text} onChangeText={onChange} placeholder="搜索地点" />
      {searching && (
        <Press onPress={onCancel} style={styles.cancel}>
          <AppText style={type.body}>取消</AppText>
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: w1(48), paddingRight: w1(16) },
  city: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(4),
    height: '100%',
    maxWidth: w1(110),
    paddingHorizontal: w1(16),
  },
  name: { ...type.body, flexShrink: 1 },
  cancel: { height: '100%', justifyContent: 'center', paddingLeft: w1(12) },
})
