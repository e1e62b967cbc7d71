import UserRoundPlus from 'lucide-react-native/icons/user-round-plus'
import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { colors, radius, shadow } from '../../component/theme'
import { ExpandTeamPopup } from './ExpandTeamPopup'

/** The floating button of those who may expand teams, with its popup. */
export function ExpandTeamButton() {
  const popup = useRef<ExpandTeamPopup>(null)
  return (
    <>
      <Press accessibilityLabel="拓展团队" onPress={() => popup.current?.showPop()} style={styles.button}>
        <UserRoundPlus size={w1(26)} color={colors.onMain} />
      </Press>
      <ExpandTeamPopup ref={popup} />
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
