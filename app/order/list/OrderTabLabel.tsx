import { StyleSheet, View } from 'react-native'
import { fittedFont, w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountBadge } from '../../component/text/CountBadge'
import { colors, type } from '../../component/theme'
import { useData } from '../../core/hooks/useData'
import type { MessageCounters } from '../../core/types/counters'

interface Props {
  label: string
  isSelected: boolean
  /** The counter that its badge shows. */
  message?: keyof MessageCounters
}

/** The label of a tab of an enterprise's orders. Its badge follows the counter. */
export function OrderTabLabel({ label, isSelected, message }: Props) {
  const counters = useData('personalMsgTipsData')
  const count = Number((message && counters?.[message]) ?? 0)
  return (
    <View>
      <AppText numberOfLines={1} style={[styles.label, isSelected && styles.selected]}>
        {label}
      </AppText>
      <View style={styles.corner}>
        <CountBadge type="numberByBorder" count={count} fontSize={9} propsStyles={styles.badge} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  label: { ...type.body, fontSize: fittedFont(13) },
  selected: { fontWeight: '600', color: colors.main },
  corner: { position: 'absolute', top: -w1(10), right: w1(3), width: 0 },
  badge: { left: 0 },
})
