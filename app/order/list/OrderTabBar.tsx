import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountBadge } from '../../component/text/CountBadge'
import { colors } from '../../component/theme'

export interface OrderTab<Key extends string> {
  key: Key
  name: string
  count?: number
}

interface Props<Key extends string> {
  tabs: readonly OrderTab<Key>[]
  chosen: Key
  onChoose: (key: Key) => void
}

/** The pages of an order screen, with how many orders wait on each. */
export function OrderTabBar<Key extends string>({ tabs, chosen, onChoose }: Props<Key>) {
  return (
    <View role="tablist" style={styles.bar}>
      {tabs.map(({ key, name, count }) => {
        const isChosen = key === chosen
        return (
          <Press
            key={key}
            guard={0}
            role="tab"
            aria-selected={isChosen}
            accessibilityLabel={name}
            onPress={() => onChoose(key)}
            style={styles.tab}
          >
            <View>
              <AppText style={[styles.name, isChosen && styles.chosen]}>{name}</AppText>
              <CountBadge type="number" count={count} fontSize={10} propsStyles={styles.badge} />
            </View>
            <View style={[styles.line, isChosen && styles.drawn]} />
          </Press>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: colors.surface },
  tab: { flex: 1, height: w1(44), alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 14, color: colors.text },
  chosen: { fontWeight: '600', color: colors.main },
  badge: { top: -w1(9), left: '100%', marginLeft: -w1(8) },
  line: { position: 'absolute', bottom: w1(3), width: w1(20), height: w1(3), borderRadius: w1(2) },
  drawn: { backgroundColor: colors.main },
})
