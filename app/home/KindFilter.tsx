import { StyleSheet, View } from 'react-native'
import { AppText } from '../component/AppText'
import { Press } from '../component/Press'
import { w1 } from '../component/screenScale'
import { colors, radius } from '../component/theme'
import type { HandOver } from './feeds/goodsQuery'

const KINDS: { kind: HandOver; name: string }[] = [
  { kind: 'logistics', name: '物流' },
  { kind: 'service', name: '到店' },
]

interface Props {
  chosen?: HandOver
  onChange: (kind?: HandOver) => void
}

/** Narrows goods by how they are handed over; the chosen kind tapped again shows all. */
export function KindFilter({ chosen, onChange }: Props) {
  return (
    <View style={styles.row}>
      {KINDS.map(({ kind, name }) => {
        const isChosen = kind === chosen
        return (
          <Press
            key={kind}
            guard={0}
            hitSlop={{ top: w1(10), bottom: w1(10) }}
            onPress={() => onChange(isChosen ? undefined : kind)}
            aria-selected={isChosen}
            style={[styles.pill, isChosen && styles.chosen]}
          >
            <AppText style={[styles.text, isChosen && styles.chosenText]}>{name}</AppText>
          </Press>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(6) },
  pill: {
    height: w1(24),
    justifyContent: 'center',
    paddingHorizontal: w1(10),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  chosen: { backgroundColor: '#E6EEFF' },
  text: { fontSize: 12, color: colors.muted },
  chosenText: { color: colors.main, fontWeight: '600' },
})
