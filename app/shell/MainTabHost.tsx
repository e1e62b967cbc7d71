import { StyleSheet, View } from 'react-native'
import { colors } from '../component/theme'
import { BUSINESS } from '../core/config'
import { emit } from '../core/events'
import { useListen } from '../core/hooks/lifetime'
import { popHomeTab } from '../core/routing/leaveTo'
import { openView, openViewAuto } from '../core/routing/open'
import { d } from '../core/state'
import { MainTabs } from '../switch/MainTabs'
import { ModeSwitchButton } from '../switch/ModeSwitchButton'
import { navigate } from './navigator'

/** The shopping mode has no tab for cards. What has become of them stands among the messages there. */
const jumpToCards = () => {
  if (!d.user) return openView('Login')
  if (d.switchMode !== BUSINESS) return openViewAuto('MessageCenterList', { permission: 0 })
  emit('MainCardRefresh')
  popHomeTab('MyBusinessCardList')
}

/**
 * The first screen of the stack, there as long as the client runs. It alone carries out navigation
 * requests.
 */
export function MainTabHost() {
  useListen('NavView', navigate)
  useListen('mainTabJumpTo', jumpToCards)
  return (
    <View style={styles.screen}>
      <MainTabs />
      <ModeSwitchButton />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
