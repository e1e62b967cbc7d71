import { AppState, Linking, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { imagePicker } from '../../component/media/imagePicker'
import { bindInviteCode } from '../../core/account/inviteCode'
import { merchantCalls } from '../../core/calls/merchants'
import { shareCalls } from '../../core/calls/share'
import { readCode } from '../../core/native/readCode'
import type { ScannedCode } from '../../core/native/types'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { isToken, sharedScreen } from '../../core/routing/sharedScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { getUrlParam } from '../../core/utils/texts'
import { BaseScreen } from '../../shell/BaseScreen'
import { askForCamera } from './askForCamera'
import { ScanView } from './ScanView'
import { scannedPayload } from './scannedPayload'
import { getUrlType, idsOf, isOwnPage } from './sharedLink'

export interface ScanParams {
  /** 0 offers to type the code of a voucher or a parcel. */
  inputType?: number
  /** The order whose voucher is to be written off, and what is scanned for it: 0 a parcel, 1 a voucher. */
  orderCode?: string
  type?: number
}

interface State {
  torch: boolean
  view: number
  /** There is no camera, or it may not be used. */
  isDark: boolean
}

/** Milliseconds in which the camera is not heard about a code that has just been dealt with. */
const REST = 2000

const { getParamsByBatchId } = service(shareCalls)
const { merchantInfo } = service(merchantCalls)

/** Reads codes, and opens what they stand for. */
export default class Scan extends BaseScreen<ScanParams, State> {
  state: State = { torch: false, view: 0, isDark: false }
  /** A code is being dealt with; others are dropped meanwhile. */
  private isBusy = false
  private last = { data: '', time: 0 }

  componentDidMount() {
    askForCamera().then(isAllowed => (isAllowed ? this.restart() : this.darken()))
    this.setState({ torch: true })
    const watch = AppState.addEventListener('change', state => {
      if (state === 'active' && this.state.view) this.restart()
    })
    this.hold(() => watch.remove())
  }

  private restart = () => this.setState(({ view }) => ({ view: view + 1 }))

  private darken = () => this.setState({ isDark: true })

  private see = (code: ScannedCode) => {
    const { data, time } = this.last
    if (code.data !== data || Date.now() - time > REST) this.barcodeReceived(code)
  }

  /** Deals with one code. The camera goes on looking, also while another screen covers this one. */
  barcodeReceived = async (code: ScannedCode, isChosen = false) => {
    if (this.isBusy || !this.isOnTop) return
    this.isBusy = true
    try {
      if (!code.data.startsWith('http')) await this.openPayload(code)
      else if (!(await this.openLink(code.data)) && isChosen) toast('无法识别的二维码')
    } catch {
      this.refuse()
    }
    this.last = { data: code.data, time: Date.now() }
    this.isBusy = false
  }

  private refuse() {
    toast('无法识别的二维码')
    this.exitView()
  }

  /** Answers whether the link is one to a page that the client shares: only those open anything. */
  private async openLink(link: string): Promise<boolean> {
    if (!d.user) {
      this.changeView('Login')
      return true
    }
    const kind = getUrlType(link)
    if (!kind) return isOwnPage(link) && this.openInBrowser(link)
    if (kind === 'waitVerification') {
      this.changeView('CustomerOrderManager', { tabName: 'orderManagerUnUsedTab' })
      return true
    }
    const id = getUrlParam(link, 'batchId')
    const params = id
      ? (await getParamsByBatchId({ id })).data
      : Object.fromEntries(new URL(link).searchParams)
    if (kind === 'live') return params ? this.openLiveRoom(idsOf(kind, params)) : false
    const [name, options] = (params && sharedScreen(kind, idsOf(kind, params))) ?? []
    if (name && this.isOnTop) this.changeView(name, options)
    return Boolean(name)
  }

  /** No screen stands for such a page, and only the page knows what to do with its inviter and role. */
  private async openInBrowser(link: string): Promise<boolean> {
    await Linking.openURL(link)
    if (this.isOnTop) this.exitView()
    return true
  }

  /** Whose room it is, and whether it wants a password, is asked of the platform and never taken from the code. */
  private async openLiveRoom({ id, clerk_code, userCode }: ReturnType<typeof idsOf>): Promise<boolean> {
    if (!isToken(id)) return false
    const { success, data: merchant } = await merchantInfo(id)
    if (!success || !this.isOnTop) return success
    this.exitView()
    QueryEnterpriseLiveBroadcastList(
      { ...merchant, userCode: isToken(userCode) ? userCode : undefined },
      null,
      null,
      null,
      isToken(clerk_code) ? { clerk_code } : undefined,
    )
    return true
  }

  private async openPayload(code: ScannedCode) {
    const payload = scannedPayload(code)
    if (!payload) return this.refuse()
    if (payload.kind === 'inviteCode') return this.keepInviteCode(payload.code)
    if (payload.kind === 'voucher')
      return this.changeView('OrderNumberSubmit', { ...this.order, editorData: code })
    if (!d.user && payload.kind === 'promoter') return this.changeViewAuto('Login')
    if (!d.user && payload.kind === 'clerk') return this.changeView('Login')
    const [name, options] = sharedScreen(payload.kind, payload) ?? []
    if (name) this.changeView(name, options)
    else this.refuse()
  }

  /** A guest's code is bound after his login. */
  private async keepInviteCode(code: string) {
    d.inviteCode = code
    if (!d.user) return this.changeViewAuto('Login')
    if (await bindInviteCode()) this.exitView()
  }

  private get order() {
    const { orderCode = '', type = 1 } = this.params
    return { orderCode, type: orderCode ? type : 1 }
  }

  private typeNumber = () =>
    this.openView('OrderNumberSubmit', { ...this.order, go_back_key: this.props.route?.key })

  private choosePicture = () =>
    imagePicker.showImagePicker({ quality: 100 }, async (_, items) => {
      if (!items) return
      const code = await readCode(items[0].uri).catch(() => null)
      if (code) this.barcodeReceived(code, true)
      else toast('图片中没有二维码')
    })

  renderContentView() {
    const { torch, view, isDark } = this.state
    const byHand = this.params.inputType ? undefined : this.getPressView('手动输入', this.typeNumber)
    return (
      <View style={{ flex: 1 }}>
        <NavBar leftView={this.getBackView()} titleView="扫一扫" rightView={byHand} />
        <ScanView
          view={view}
          isDark={isDark}
          onDark={this.darken}
          torch={torch}
          onTorch={() => this.setState({ torch: !torch })}
          onCode={this.see}
          onPicture={this.choosePicture}
          onText={data => this.barcodeReceived({ data, type: 'QR_CODE' }, true)}
        />
      </View>
    )
  }
}
