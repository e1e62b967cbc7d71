import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { BackKey } from '../../../../component/dialogs/BackKey'
import { DropInView } from '../../../../component/motion/DropInView'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'

interface Props {
  /** The panel stands along the left edge instead. */
  side?: boolean
  onClose: () => void
  children: ReactNode
}

/** A panel that drops over the content of a page. A tap beside it closes it. */
export function DropLayer({ side = false, onClose, children }: Props) {
  return (
    <View style={styles.layer}>
      <BackKey onPress={onClose} />
      <Press onPress={onClose} accessibilityLabel="关闭" activeOpacity={1} style={styles.dimmed} />
      {side ? children : <DropInView topHeight={w1(60)}>{children}</DropInView>}
    </View>
  )
}

interface RowProps {
  name: string
  selected: boolean
  onPress?: () => void
}

/** An entry in the grey column of a panel. */
export function SideRow({ name, selected, onPress }: RowProps) {
  return (
    <Press
      guard={0}
      onPress={onPress}
      aria-selected={selected}
      style={[styles.row, selected && styles.selected]}
    >
      {selected && <View style={styles.bar} />}
      <AppText style={[type.body, { color: selected ? colors.main : colors.text }]}>{name}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, overflow: 'hidden' },
  dimmed: { position: 'absolute', inset: 0, backgroundColor: colors.mask },
  row: { height: w1(44), justifyContent: 'center', paddingLeft: w1(20) },
  selected: { backgroundColor: colors.surface },
  bar: { position: 'absolute', left: 0, width: w1(4), height: w1(20), backgroundColor: colors.main },
})
