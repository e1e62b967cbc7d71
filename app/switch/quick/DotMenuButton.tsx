import Ellipsis from 'lucide-react-native/icons/ellipsis'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'

interface Props {
  callBack: () => void
  tintColor?: string
  paddingRight?: number
}

/** Stands at the right of a title bar and opens the quick functions. */
export function DotMenuButton({ callBack, tintColor = colors.title, paddingRight = 16 }: Props) {
  return (
    <Press
      onPress={callBack}
      accessibilityLabel="功能直达"
      style={[styles.box, { paddingRight: w1(paddingRight) }]}
    >
      <Ellipsis size={w1(20)} color={tintColor} />
    </Press>
  )
}

const styles = StyleSheet.create({ box: { paddingVertical: w1(10), paddingLeft: w1(16) } })
