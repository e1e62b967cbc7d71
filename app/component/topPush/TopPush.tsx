import { AppState } from 'react-native'
import { updateMsgSetting } from '../../core/im'
import { d, load } from '../../core/state'
import { BaseScreen } from '../../shell/BaseScreen'
import { bannerOf } from './commands'
import { initIMData, newConversations } from './conversations'
import type { SlidingBanner } from './SlidingBanner'
import { type BannerItem, type BannerQueue, dealRoute, dynamicDealData, openOrReplace } from './topPushData'

/** Milliseconds between two looks at the queue: at first, and after the app has been in the background. */
const FIRST_TICK = 10_000
const LATER_TICK = 2000
/** A banner goes with the first tick after this time. */
const LEAST_STAY = 5000

interface State {
  showing: { typeKey: string; showData: BannerItem[]; beginTime: number; isLeaving: boolean } | null
}

/** Announces pushes and chat messages over all screens, one banner at a time. */
export class TopPush extends BaseScreen<object, State> {
  state: State = { showing: null }
  private messegeQueu: BannerQueue = new Map()
  private Banner?: typeof SlidingBanner
  private stopTimer?: () => void

  componentDidMount() {
    initIMData()
    load('bannersOff')
    this.listenToHost('MessageEvent', event => event?.data && this.netMsgListener({ cmdStr: event.data }))
    this.listen('IMPushEvent', this.netIMgListener)
    this.listen('logoutClean', () => this.messegeQueu.clear())
    this.listen('onLoginSuccess', () => {
      // A banner that is still up belongs to the former user.
      this.touchEnd()
      updateMsgSetting()
    })
    this.startTimer(FIRST_TICK)
    const appState = AppState.addEventListener(
      'change',
      state => state === 'active' && this.startTimer(LATER_TICK),
    )
    this.hold(() => appState.remove())
  }

  private startTimer(period: number) {
    this.stopTimer?.()
    this.stopTimer = this.every(period, this.checkEmpty)
  }

  /** The views are fetched with the first item, so that they do not delay the start. */
  private async loadViews() {
    this.Banner ??= (await import('./SlidingBanner').catch(() => undefined))?.SlidingBanner
  }

  private dataListener(item?: BannerItem | null) {
    if (!item || !d.user || d.bannersOff) return
    dynamicDealData(this.messegeQueu, item)
    this.loadViews()
  }

  private netMsgListener({ cmdStr }: { cmdStr: string }) {
    this.dataListener(bannerOf(cmdStr))
  }

  private netIMgListener = (list: BannerItem[]) => {
    if (d.scenes.some(({ routeName }) => routeName === 'PushTogether')) return
    const data = newConversations(list)
    this.dataListener(data.length > 1 ? { mqType: 'im_multiple', data } : data[0])
  }

  private checkEmpty = () => {
    const { showing } = this.state
    if (!d.user) this.messegeQueu.clear()
    else if (!showing) this.popTips()
    else if (Date.now() - showing.beginTime > LEAST_STAY)
      this.setState({ showing: { ...showing, isLeaving: true } })
  }

  private popTips() {
    const [entry] = this.messegeQueu
    if (!entry) return
    if (!this.Banner) return void this.loadViews()
    const [typeKey, showData] = entry
    this.messegeQueu.delete(typeKey)
    this.setState({ showing: { typeKey, showData, beginTime: Date.now(), isLeaving: false } })
  }

  private touchEnd = () => this.setState({ showing: null })

  private touchDetail = (item: BannerItem) => {
    if (!this.state.showing) return
    this.touchEnd()
    if (item.mqType !== 'im_multiple') dealRoute(item)
    else if (d.user) openOrReplace(['PushTogether', { data: item.data }])
  }

  renderContentView() {
    const { Banner } = this
    const { showing } = this.state
    if (!Banner || !showing) return null
    return (
      <Banner
        typeKey={showing.typeKey}
        data={showing.showData}
        isLeaving={showing.isLeaving}
        callBack={this.touchDetail}
        close={this.touchEnd}
      />
    )
  }
}
