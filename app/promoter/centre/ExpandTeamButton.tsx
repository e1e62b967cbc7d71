import UserRoundPlus from 'lucide-react-native/icons/user-round-plus'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { colors, radius, shadow } from '../../component/theme'
import { ExpandTeamPopup } from './ExpandTeamPopup'

/** The floating button of those who may expand teams, with its popup. */
export function ExpandTeamButton() {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Press accessibilityLabel="拓展团队" onPress={() => setOpen(true)} style={styles.button}>
        <UserRoundPlus size={w1(26)} color={colors.onMain} />
      </Press>
      <ExpandTeamPopup visible={isOpen} onClose={() => setOpen(false)} />
    </>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: w1(16),
    bottom: w1(150),
    width: w1(54),
    height: w1(54),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.warning,
    ...shadow.float,
  },
})
