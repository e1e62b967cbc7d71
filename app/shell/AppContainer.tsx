import type { ComponentType, ReactNode } from 'react'
import { AppState } from 'react-native'
import { profile } from '../core/account/profile'
import { type EventName, emit } from '../core/events'
import { loginIm } from '../core/im'
import { messagePushListenerInit, messagePushListenerRelease } from '../core/messageCenter/msgTipsCenter'
import { orderSound } from '../core/native/orderSound'
import { sharedCode } from '../core/native/sharedCode'
import { hideSplash } from '../core/native/splash'
import { d, load, save } from '../core/state'
import type { SharedPage } from '../core/types/navigation'
import { AppLoader } from './AppLoader'
import { BaseScreen } from './BaseScreen'
import { serveConsole } from './console'
import { expireNotice, noticeOrder } from './orderNotices'
import { prefetchScreens } from './prefetch'
import { PUSH_OPENINGS } from './pushOpenings'
import { openSharedPage } from './sharedPages'
import { refreshData } from './userData'
import { makeVersionCheck } from './versionCheck'

interface Props {
  renderContentView: () => ReactNode
}

interface State {
  /** Drawn over the content at the first start. */
  Guide: ComponentType<{ onEnd: () => void }> | null
}

const HOUR = 3600_000

/** Lies around the stack for the life of the process: start-up, pushes, notices, version checks. */
export class AppContainer extends BaseScreen<object, State, Props> {
  state: State = { Guide: null }
  private version = makeVersionCheck()
  private started = false
  /** A shared page that was asked for before the start-up had finished. */
  private waitingPage: SharedPage | null = null

  componentDidMount() {
    this.listen('orderNotification', push => noticeOrder(push) && orderSound.play())
    this.listen('merchantUpgrade', () => profile())
    this.listen('pastDuePay', () => profile())
    this.listen('onLoginSuccess', refreshData)
    this.listen('PageJump', this.openPage)
    this.listen('PageJumpWxMin', this.openPage)
    for (const [event, openIt] of Object.entries(PUSH_OPENINGS)) this.listen(event as EventName, openIt)
    this.every(3000, expireNotice)
    const active = AppState.addEventListener(
      'change',
      state => state === 'active' && this.version.foreground(),
    )
    this.hold(() => active.remove())
    this.hold(messagePushListenerRelease)
    this.hold(orderSound.release)
    this.version.start()
    serveConsole()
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
    if (d.user) loginIm()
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

  private renderLayers = () => {
    const { Guide } = this.state
    return (
      <>
        {this.props.renderContentView()}
        {Guide && <Guide onEnd={this.endGuide} />}
      </>
    )
  }

  renderContentView() {
    return <AppLoader init={this.showGuideOnce} finish={this.finish} renderContentView={this.renderLayers} />
  }
}
