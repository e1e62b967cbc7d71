import Search from 'lucide-react-native/icons/search'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../AppText'
import { AppTextInput } from '../AppTextInput'
import { ArrowRightIcon } from '../icons'
import { Press } from '../Press'
import { w1 } from '../screenScale'
import { colors, radius, type } from '../theme'

interface Props {
  city: string
  text: string
  /** Offers the way out of the search. */
  searching: boolean
  onCity: () => void
  onChange: (text: string) => void
  onCancel: () => void
}

export function PlaceSearchRow({ city, text, searching, onCity, onChange, onCancel }: Props) {
  return (
    <View style={styles.row}>
      <Press onPress={onCity} accessibilityLabel="选择城市" style={styles.city}>
        <AppText numberOfLines={1} style={styles.name}>
          {city || '选择城市'}
        </AppText>
        <ArrowRightIcon width={w1(10)} height={w1(6)} stroke={colors.muted} />
      </Press>
      <View style={styles.field}>
        <Search size={w1(16)} color={colors.hint} />
        <AppTextInput value={text} onChangeText={onChange} placeholder="搜索地点" style={styles.input} />
      </View>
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
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: w1(34),
    paddingHorizontal: w1(12),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  input: { flex: 1, minWidth: 0, marginLeft: w1(8), fontSize: 14 },
  cancel: { height: '100%', justifyContent: 'center', paddingLeft: w1(12) },
})
