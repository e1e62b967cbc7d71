import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius } from '../component/theme'
import type { HandOver } from './feeds/goodsQuery'

const chosenColor = '#E1EAFF'
const KINDS: HandOver[] = ['logistics', 'service']
const NAMES = { logistics: '物流商品', service: '到店商品' }

interface Props {
  chosen?: HandOver
  onPress: (kind: HandOver) => void
  /** The names are cut to two letters, where there is little room. */
  short?: boolean
}

/** Two buttons that narrow a list of goods to those that are delivered, or those handed over in the store. */
export function KindFilter({ chosen, onPress, short = false }: Props) {
  return (
    <View style={styles.row}>
      {KINDS.map(kind => {
        const isChosen = kind === chosen
        return (
          <Press
            key={kind}
            guard={0}
            data={kind}
            onPress={onPress}
            hitSlop={w1(8)}
            accessibilityLabel={NAMES[kind]}
            aria-selected={isChosen}
            style={[styles.pill, isChosen && styles.chosen]}
          >
            <AppText style={[styles.text, isChosen && styles.chosenText]}>
              {short ? NAMES[kind].slice(0, 2) : NAMES[kind]}
            </AppText>
          </Press>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(8) },
  pill: {
    height: w1(24),
    justifyContent: 'center',
    paddingHorizontal: w1(10),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  chosen: { backgroundColor: chosenColor },
  text: { fontSize: 12, color: colors.muted },
  chosenText: { color: colors.main, fontWeight: '600' },
})
