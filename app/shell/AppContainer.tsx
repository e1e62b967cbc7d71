import type { ComponentType } from 'react'
import { AppState } from 'react-native'
import { profile } from '../core/account/profile'
import { type EventName, emit } from '../core/events'
import { imLogin } from '../core/im'
import { messagePushListenerInit, messagePushListenerRelease } from '../core/messageCenter/msgTipsCenter'
import { sharedCode } from '../core/native/sharedCode'
import { hideSplash } from '../core/native/splash'
import { messageCheck } from '../core/olderMessages'
import { d, load, save } from '../core/state'
import type { SharedPage } from '../core/types/navigation'
import { HOUR } from '../core/utils/dates'
import { AppLoader } from './AppLoader'
import { BaseScreen } from './BaseScreen'
import { serveConsole } from './console'
import { EsignReminder } from './esignReminder'
import { startHostListeners } from './hostListeners'
import { announceLoginElsewhere } from './loginElsewhere'
import { watchMissedOrders } from './missedOrders'
import { askAboutChangedSources, tellSmallShopOpened } from './notices'
import { expireNotice, noticeOrder } from './orderNotices'
import { prefetchScreens } from './prefetch'
import { PUSH_OPENINGS } from './pushOpenings'
import { handleFailure } from './sessionFailure'
import { openSharedPage } from './sharedPages'
import { countTasks, TASK_EVENTS } from './tasks'
import { refreshData } from './userData'
import { makeVersionCheck } from './versionCheck'

/** Pushes after which the user's place in the promoter programme has changed. */
const PROMOTER_ROLE_EVENTS = [
  'promoterAgree',
  'promoterAgreeOpen',
  'promoterDisagree',
  'partnerAgree',
  'partnerAgreeOpen',
  'partnerDisagree',
  'partnerCancel',
] as const

interface State {
  /** Drawn over the content at the first start. */
  Guide: ComponentType<{ onEnd: () => void }> | null
}

/**
 * Works behind the screens as long as the client runs: the start-up, session failures, pushes, notices and
 * version checks. It draws only the guide of the first start.
 */
export class AppContainer extends BaseScreen<object, State> {
  state: State = { Guide: null }
  private version = makeVersionCheck()
  private reminder = new EsignReminder()
  private started = false
  /** A shared page that was asked for before the start-up had finished. */
  private waitingPage: SharedPage | null = null

  private init = () => {
    this.listen('http', handleFailure)
    this.listen('loginOther', announceLoginElsewhere)
    this.listen('loginChooseClientCompleteEvent', () => this.reminder.run())
    this.hold(() => this.reminder.stop())
    this.listen('updateProductPrice', () => save('updateProductPriceNotRead', true))
    this.listen('updateProductPrice', askAboutChangedSources)
    this.listen('updateProductPriceOpen', askAboutChangedSources)
    this.listen('365StoreEnter', tellSmallShopOpened)
    this.listen('SharePageJump', this.openPage)
    this.listen('orderNotification', noticeOrder)
    this.listen('merchantUpgrade', () => profile())
    this.listen('pastDuePay', () => profile())
    this.listen('merchantCheckIn', () => profile())
    this.listen('merchantDisagree', () => profile())
    for (const event of PROMOTER_ROLE_EVENTS) this.listen(event, () => profile())
    this.listen('messageRefresh', messageCheck)
    for (const event of TASK_EVENTS) this.listen(event, countTasks)
    this.hold(watchMissedOrders())
    this.listen('MerchantManageEdit', () => profile())
    this.listen('onLoginSuccess', refreshData)
    this.listen('clerkApplyAgree', () => profile())
    this.listen('PageJump', this.openPage)
    this.listen('PageJumpWxMin', this.openPage)
    for (const [event, openIt] of Object.entries(PUSH_OPENINGS)) this.listen(event as EventName, openIt)
    this.hold(startHostListeners())
    this.every(3000, expireNotice)
    const active = AppState.addEventListener(
      'change',
      state => state === 'active' && this.version.foreground(),
    )
    this.hold(() => active.remove())
    this.hold(messagePushListenerRelease)
    this.version.start()
    serveConsole()
    this.showGuideOnce()
  }

  private openPage = (page: SharedPage) => {
    if (this.started) openSharedPage(page)
    else this.waitingPage = page
  }

  private showGuideOnce = async () => {
    if (await load('guideEnded')) return
    await sharedCode()
    const { GuidePages } = await import('./GuidePages')
    this.setState({ Guide: GuidePages })
  }

  private endGuide = () => {
    this.setState({ Guide: null })
    save('guideEnded', true)
  }

  private finish = () => {
    this.started = true
    openSharedPage(this.waitingPage)
    refreshData()
    if (d.user) imLogin()
    messagePushListenerInit()
    hideSplash()
    emit('MainLoadFinish')
    prefetchScreens()
    this.every(HOUR, () => {
      emit('advertReload')
      emit('hotReload')
      emit('biddingReload')
      emit('tableTaskReload')
    })
  }

  renderContentView() {
    const { Guide } = this.state
    return (
      <AppLoader
        init={this.init}
        finish={this.finish}
        renderContentView={() => Guide && <Guide onEnd={this.endGuide} />}
      />
    )
  }
}
