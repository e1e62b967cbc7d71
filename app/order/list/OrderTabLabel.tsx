import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { fittedFont, w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountBadge } from '../../component/text/CountBadge'
import { colors, type } from '../../component/theme'
import { useListen } from '../../core/hooks/lifetime'
import { d } from '../../core/state'
import type { MessageCounters } from '../../core/types/counters'

interface Props {
  label: string
  isSelected: boolean
  /** The counter that its badge shows. */
  message?: keyof MessageCounters
}

const countOf = (message: Props['message']) => Number((message && d.personalMsgTipsData?.[message]) ?? 0)

/** The label of a tab of an enterprise's orders. Its badge follows the counter. */
export function OrderTabLabel({ label, isSelected, message }: Props) {
  const [count, setCount] = useState(() => countOf(message))
  useListen('msgCenter_merchantOrderCountChange', () => setCount(countOf(message)))
  return (
    <View>
      <AppText numberOfLines={1} style={[styles.label, isSelected && styles.selected]}>
        {label}
      </AppText>
      <CountBadge type="numberByBorder" count={count} fontSize={9} propsStyles={styles.badge} />
    </View>
  )
}

const styles = StyleSheet.create({
  label: { ...type.body, fontSize: fittedFont(13) },
  selected: { fontWeight: '600', color: colors.main },
  badge: { position: 'absolute', top: -w1(11), right: -w1(4) },
})
