import { StyleSheet, View } from 'react-native'
import { colors } from '../component/theme'
import { BUSINESS } from '../core/config'
import { emit } from '../core/events'
import { d } from '../core/state'
import { MainTabs } from '../switch/MainTabs'
import { ModeSwitchButton } from '../switch/ModeSwitchButton'
import { BaseScreen } from './BaseScreen'
import { EsignReminder } from './esignReminder'
import { announceLoginElsewhere } from './loginElsewhere'
import { navigate } from './navigator'
import { askAboutChangedSources, tellSmallShopOpened } from './notices'
import { handleFailure } from './sessionFailure'
import { openSharedPage } from './sharedPages'

/**
 * The first screen of the stack, there as long as the client runs. It alone carries out navigation
 * requests, and answers what concerns the whole client.
 */
export class MainTabHost extends BaseScreen {
  private reminder = new EsignReminder()

  componentDidMount() {
    this.listen('NavView', navigate)
    this.listen('http', handleFailure)
    this.listen('loginOther', announceLoginElsewhere)
    this.listen('loginChooseClientCompleteEvent', () => this.reminder.run())
    this.listen('updateProductPrice', askAboutChangedSources)
    this.listen('updateProductPriceOpen', askAboutChangedSources)
    this.listen('365StoreEnter', tellSmallShopOpened)
    this.listen('mainTabJumpTo', () => this.jumpToCards())
    this.listen('SharePageJump', openSharedPage)
    this.hold(() => this.reminder.stop())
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
