import { Linking } from 'react-native'
import { bindInviteCode } from '../../core/account/inviteCode'
import { isLost } from '../../core/answer'
import { merchantCalls } from '../../core/calls/merchants'
import { shareCalls } from '../../core/calls/share'
import type { Screen } from '../../core/hooks/useScreen'
import type { ScannedCode } from '../../core/native/types'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { changeView, changeViewAuto } from '../../core/routing/open'
import { isToken, sharedScreen } from '../../core/routing/sharedScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { RouteArgs } from '../../core/types/navigation'
import { getUrlParam } from '../../core/utils/texts'
import { scannedPayload } from './scannedPayload'
import { getUrlType, idsOf, isBrowserPage } from './sharedLink'

/** Milliseconds in which the camera is not heard about a code that has just been dealt with. */
const REST = 2000

const { getParamsByBatchId } = service(shareCalls)
const { merchantInfo } = service(merchantCalls)

/** A guest signs in first. Then the scanner goes on with his code. */
const loginFor = (code: ScannedCode): RouteArgs<'Login'>[0] => ({ next: ['Scan', { inputType: 1, code }] })

/** Opens what a code stands for, in the place of the scanner. */
export class CodeReader {
  /** A code is being dealt with; others are dropped meanwhile. */
  private isBusy = false
  private last = { data: '', time: 0 }

  constructor(
    private screen: Screen,
    /** The order whose voucher is scanned. */
    private order: { orderCode: string; type: number; permissionCode?: string },
  ) {}

  /** The camera reports a code for as long as it sees it, also while another screen covers the scanner. */
  see = (code: ScannedCode): void => {
    const { data, time } = this.last
    if (code.data !== data || Date.now() - time > REST) this.read(code)
  }

  /** `isChosen` for a code that the user typed or picked, and not one that the camera came upon. */
  read = async (code: ScannedCode, isChosen = false): Promise<void> => {
    if (this.isBusy || !this.screen.isOnTop) return
    this.isBusy = true
    try {
      if (!code.data.startsWith('http')) await this.openPayload(code)
      else if (!(await this.openLink(code)) && isChosen) toast('无法识别的二维码')
    } catch {
      this.refuse()
    }
    this.last = { data: code.data, time: Date.now() }
    this.isBusy = false
  }

  private refuse() {
    toast('无法识别的二维码')
    this.screen.exitView()
  }

  /** Answers whether the link is one to a page that the client shares: only those open anything. */
  private async openLink(code: ScannedCode): Promise<boolean> {
    if (!d.user) {
      changeView('Login', loginFor(code))
      return true
    }
    const link = code.data
    const kind = getUrlType(link)
    if (!kind) return isBrowserPage(link) && this.openInBrowser(link)
    if (kind === 'waitVerification') {
      changeView('CustomerOrderManager', { tabName: 'orderManagerUnUsedTab' })
      return true
    }
    const id = getUrlParam(link, 'batchId')
    const saved = id ? await getParamsByBatchId({ id }) : null
    // The code may well be one of the client's.
    if (saved && isLost(saved)) {
      toast(saved.message)
      return true
    }
    const params = saved ? saved.data : Object.fromEntries(new URL(link).searchParams)
    if (kind === 'live') return params ? this.openLiveRoom(idsOf(kind, params)) : false
    const [name, options] = (params && sharedScreen(kind, idsOf(kind, params))) ?? []
    if (name && this.screen.isOnTop) changeView(name, options)
    return Boolean(name)
  }

  /** No screen stands for such a page, and only the page knows what to do with its inviter and role. */
  private async openInBrowser(link: string): Promise<boolean> {
    await Linking.openURL(link)
    if (this.screen.isOnTop) this.screen.exitView()
    return true
  }

  /** Whose room it is, and whether it wants a password, is asked of the platform and never taken from the code. */
  private async openLiveRoom(ids: ReturnType<typeof idsOf>): Promise<boolean> {
    const { id, clerk_code, userCode, channelCode } = ids
    if (!isToken(id)) return false
    const { success, data: merchant } = await merchantInfo(id)
    if (!success || !this.screen.isOnTop) return success
    this.screen.exitView()
    QueryEnterpriseLiveBroadcastList(
      { ...merchant, userCode: isToken(userCode) ? userCode : undefined },
      {
        clerk_code: isToken(clerk_code) ? clerk_code : undefined,
        channelCode: isToken(channelCode) ? channelCode : undefined,
      },
    )
    return true
  }

  private async openPayload(code: ScannedCode) {
    const payload = scannedPayload(code)
    if (!payload) return this.refuse()
    if (payload.kind === 'inviteCode') return this.keepInviteCode(payload.code)
    if (payload.kind === 'voucher')
      return changeView('OrderNumberSubmit', { ...this.order, editorData: code })
    if (!d.user && payload.kind === 'promoter') return changeViewAuto('Login', loginFor(code))
    if (!d.user && payload.kind === 'clerk') return changeView('Login', loginFor(code))
    const [name, options] = sharedScreen(payload.kind, payload) ?? []
    if (name) changeView(name, options)
    else this.refuse()
  }

  /** A guest's code is bound after his login. */
  private async keepInviteCode(code: string) {
    d.inviteCode = code
    if (!d.user) return changeViewAuto('Login')
    if (await bindInviteCode()) this.screen.exitView()
  }
}
