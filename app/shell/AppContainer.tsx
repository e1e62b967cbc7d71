import { type ComponentType, useState } from 'react'
import { AppState } from 'react-native'
import { profile } from '../core/account/profile'
import { type AppEvents, type EventName, emit, listen } from '../core/events'
import { useMount, useNewDay } from '../core/hooks/lifetime'
import { type Screen, useScreen } from '../core/hooks/useScreen'
import { imLogin } from '../core/im'
import { messagePushListenerInit, messagePushListenerRelease } from '../core/messageCenter/msgTipsCenter'
import { sharedCode } from '../core/native/sharedCode'
import { messageCheck } from '../core/olderMessages'
import { pushService } from '../core/pushService'
import { d, load, save } from '../core/state'
import type { SharedPage } from '../core/types/navigation'
import { HOUR } from '../core/utils/dates'
import { AppLoader } from './AppLoader'
import { serveConsole } from './console'
import { EsignReminder } from './esignReminder'
import { startHostListeners } from './hostListeners'
import { announceLoginElsewhere } from './loginElsewhere'
import { rescueLostPhotos } from './lostPhotos'
import { watchMissedOrders } from './missedOrders'
import { askAboutChangedSources, tellSmallShopOpened } from './notices'
import { expireNotice, noticeOrder } from './orderNotices'
import { prefetchScreens, preloadTabs } from './prefetch'
import { PUSH_OPENINGS } from './pushOpenings'
import { handleFailure } from './sessionFailure'
import { openSharedPage } from './sharedPages'
import { countTasks, TASK_EVENTS } from './tasks'
import { wasTouched } from './touches'
import { refreshData } from './userData'
import { makeVersionCheck } from './versionCheck'

/** Events after which the user's record has changed. */
const PROFILE_EVENTS = [
  'merchantUpgrade',
  'pastDuePay',
  'mainMineUserInfo',
  'merchantCheckIn',
  'merchantDisagree',
  'MerchantManageEdit',
  'clerkApplyAgree',
  'clerkApplyAgreeOpen',
  'clerkApplyDisagree',
  'clerkApplyDisagreeOpen',
  'MerchantClerkDel',
  'EnterPriseClerkDelete',
  'promoterAgree',
  'promoterAgreeOpen',
  'promoterDisagree',
  'partnerAgree',
  'partnerAgreeOpen',
  'partnerDisagree',
  'partnerCancel',
  'pushesMissed',
] as const

/** What works behind the screens as long as the client runs: session failures, pushes, notices, version checks. */
class Background {
  private version = makeVersionCheck()
  private reminder = new EsignReminder()
  private isStarted = false
  /** A shared page that was asked for before the start-up had finished. */
  private waitingPage: SharedPage | null = null

  constructor(private screen: Screen) {}

  private listen<K extends EventName>(event: K, handler: (payload: AppEvents[K]) => void) {
    this.screen.hold(listen(event, handler))
  }

  private every(milliseconds: number, work: () => void) {
    const timer = setInterval(work, milliseconds)
    this.screen.hold(() => clearInterval(timer))
  }

  /** Before the start-up. */
  init = (): void => {
    const { hold } = this.screen
    this.listen('http', handleFailure)
    this.listen('loginOther', announceLoginElsewhere)
    this.listen('loginChooseClientCompleteEvent', () => this.reminder.run())
    hold(() => this.reminder.stop())
    this.listen('updateProductPrice', () => save('updateProductPriceNotRead', true))
    this.listen('updateProductPrice', askAboutChangedSources)
    this.listen('updateProductPriceOpen', askAboutChangedSources)
    this.listen('365StoreEnter', tellSmallShopOpened)
    this.listen('SharePageJump', this.openPage)
    this.listen('orderNotification', noticeOrder)
    for (const event of PROFILE_EVENTS) this.listen(event, () => profile())
    for (const verdict of ['certificationCheckPass', 'certificationCheckRefuse'] as const)
      this.listen(verdict, () => emit('IdCardCertSuccess'))
    this.listen('messageRefresh', messageCheck)
    for (const event of TASK_EVENTS) this.listen(event, countTasks)
    hold(watchMissedOrders())
    this.listen('onLoginSuccess', refreshData)
    this.listen('switchModeCompleteEvent', preloadTabs)
    this.listen('PageJump', this.openPage)
    this.listen('PageJumpWxMin', this.openPage)
    for (const [event, openIt] of Object.entries(PUSH_OPENINGS)) this.listen(event as EventName, openIt)
    hold(startHostListeners())
    hold(pushService.uninit)
    this.every(3000, expireNotice)
    const active = AppState.addEventListener(
      'change',
      state => state === 'active' && this.version.foreground(),
    )
    hold(() => active.remove())
    hold(messagePushListenerRelease)
    this.version.start()
    serveConsole()
  }

  private openPage = (page: SharedPage) => {
    if (this.isStarted) openSharedPage(page)
    else this.waitingPage = page
  }

  /** After the start-up, whether or not the platform was reached. */
  finish = (): void => {
    this.isStarted = true
    openSharedPage(this.waitingPage)
    refreshData()
    if (d.user) imLogin()
    messagePushListenerInit()
    emit('MainLoadFinish')
    prefetchScreens()
    rescueLostPhotos()
    this.every(HOUR, () => {
      emit('advertReload')
      emit('hotReload')
      emit('biddingReload')
      emit('tableTaskReload')
    })
  }
}

/** Runs the start-up and what works behind the screens. It draws only the guide of the first start. */
export function AppContainer() {
  const screen = useScreen()
  const [background] = useState(() => new Background(screen))
  const [Guide, setGuide] = useState<ComponentType<{ onEnd: () => void }> | null>(null)

  useMount(async () => {
    if (await load('guideEnded')) return
    await sharedCode()
    const { GuidePages } = await import('./GuidePages')
    // On a slow line the code comes when the page is long in use, and the guide would cover that.
    if (wasTouched()) save('guideEnded', true)
    else setGuide(() => GuidePages)
  })

  // An enterprise expires, and a right may end, without a push.
  useNewDay(() => d.user && emit('pushesMissed'))

  const endGuide = () => {
    setGuide(null)
    save('guideEnded', true)
  }
  return (
    <AppLoader
      init={background.init}
      finish={background.finish}
      renderContentView={() => Guide && <Guide onEnd={endGuide} />}
    />
  )
}
