import { StyleSheet, View } from 'react-native'
import { colors } from '../component/theme'
import { BUSINESS } from '../core/config'
import { emit } from '../core/events'
import { useListen } from '../core/hooks/lifetime'
import { openView, openViewAuto } from '../core/routing/open'
import { d } from '../core/state'
import { MainTabs } from '../switch/MainTabs'
import { ModeSwitchButton } from '../switch/ModeSwitchButton'
import { navigate } from './navigator'

/**
 * The shopping mode has no tab for cards, and to show it in the business mode would close the open screens, which may
 * hold a form or a live room. What has become of the cards stands among the messages too.
 */
const jumpToCards = () => {
  if (!d.user) return openView('Login')
  if (d.switchMode !== BUSINESS || d.scenes.length > 1)
    return openViewAuto('MessageCenterList', { permission: 0 })
  emit('MainCardRefresh')
  emit('TabJump', { tabName: 'MyBusinessCardList' })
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
