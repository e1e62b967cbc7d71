import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { CountBadge } from '../../../component/text/CountBadge'
import { colors, radius, type } from '../../../component/theme'

interface Entry {
  name: string
  Icon: ComponentType<{ size?: number; color?: string }>
  color: string
  count?: number
  onPress: () => void
}

/** Two links to other screens, side by side. */
export function EntryPair({ entries }: { entries: Entry[] }) {
  return (
    <View style={styles.pair}>
      {entries.map(({ name, Icon, color, count, onPress }) => (
        <Press key={name} onPress={onPress} style={styles.entry}>
          <View style={[styles.icon, { backgroundColor: color }]}>
            <Icon size={w1(16)} color={colors.onMain} />
          </View>
          <AppText style={type.body}>{name}</AppText>
          <CountBadge type="number" count={count} propsStyles={{ position: 'relative' }} />
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: w1(9), paddingHorizontal: w1(15) },
  entry: {
    flex: 1,
    height: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingLeft: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  icon: {
    width: w1(28),
    height: w1(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
  },
})
