import { StyleSheet, View } from 'react-native'
import { colors } from '../component/theme'
import { BUSINESS } from '../core/config'
import { emit } from '../core/events'
import { d } from '../core/state'
import { MainTabs } from '../switch/MainTabs'
import { ModeSwitchButton } from '../switch/ModeSwitchButton'
import { BaseScreen } from './BaseScreen'
import { navigate } from './navigator'

/**
 * The first screen of the stack, there as long as the client runs. It alone carries out navigation
 * requests.
 */
export class MainTabHost extends BaseScreen {
  componentDidMount() {
    this.listen('NavView', navigate)
    this.listen('mainTabJumpTo', () => this.jumpToCards())
  }

  private jumpToCards() {
    if (!d.user) return this.openView('Login')
    if (d.switchMode !== BUSINESS) return
    emit('MainCardRefresh')
    emit('TabJump', { tabName: 'MyBusinessCardList' })
  }

  renderContentView() {
    return (
      <View style={styles.screen}>
        <MainTabs />
        <ModeSwitchButton />
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
