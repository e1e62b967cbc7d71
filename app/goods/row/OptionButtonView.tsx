import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

interface Props {
  /** The label of the button. */
  status: string
  /** "main" fills the button. */
  pas?: 'main'
  /** False greys a filled button. The handler is called all the same. */
  activeStatus?: boolean
  optionHandle: (pressed: { status: string; activeStatus: boolean }) => void
}

/** A button in the bottom line of a row. */
export function OptionButtonView({ status, pas, activeStatus = true, optionHandle }: Props) {
  const fill = activeStatus ? colors.main : colors.hint
  return (
    <Press
      once
      hitSlop={{ top: w1(8), bottom: w1(8) }}
      onPress={() => optionHandle({ status, activeStatus })}
      style={[styles.button, pas && { backgroundColor: fill, borderColor: fill }]}
    >
      <AppText style={[type.note, { color: pas ? colors.onMain : colors.text }]}>{status}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  button: {
    minWidth: w1(72),
    height: w1(28),
    paddingHorizontal: w1(10),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: `${colors.hint}80`,
    borderRadius: radius.pill,
  },
})
