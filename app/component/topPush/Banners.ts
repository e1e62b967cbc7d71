import { AppState } from 'react-native'
import { Model } from '../../core/hooks/Model'
import { d } from '../../core/state'
import { bannerOf } from './commands'
import { newConversations } from './conversations'
import type { SlidingBanner } from './SlidingBanner'
import { type BannerItem, type BannerQueue, dealRoute, dynamicDealData, openOrReplace } from './topPushData'

/** Milliseconds that a banner stays at least. */
const LEAST_STAY = 5000
/** Whoever comes back to the app sees so many banners. The rest of the news stands in his lists. */
const MOST_MISSED = 5

const isInBackground = () => AppState.currentState === 'background'

interface State {
  showing: { typeKey: string; showData: BannerItem[]; beginTime: number; isLeaving: boolean } | null
}

/** The banners that wait for their turn, and the one on show. */
export class Banners extends Model<State> {
  private queue: BannerQueue = new Map()
  private timer?: ReturnType<typeof setInterval>
  /** The component that draws a banner. It loads with the first item, so that it does not delay the start-up. */
  View?: typeof SlidingBanner

  constructor() {
    super({ showing: null })
  }

  private async loadView() {
    this.View ??= (await import('./SlidingBanner').catch(() => undefined))?.SlidingBanner
  }

  /** An entry that gets further news is no longer the oldest one. */
  private moveToEnd(item: BannerItem) {
    const [key] = dynamicDealData(null, item).keys()
    const waiting = this.queue.get(key)
    if (waiting && this.queue.delete(key)) this.queue.set(key, waiting)
  }

  private add(item?: BannerItem | null) {
    if (!item || !d.user || d.bannersOff) return
    if (isInBackground()) this.moveToEnd(item)
    dynamicDealData(this.queue, item)
    const [oldest] = this.queue.keys()
    if (isInBackground() && this.queue.size > MOST_MISSED) this.queue.delete(oldest)
    this.loadView()
  }

  /** Takes a banner that the host's socket has brought. */
  addCommand = (command: string): void => this.add(bannerOf(command))

  addMessages = (list: BannerItem[]): void => {
    if (d.scenes.some(({ routeName }) => routeName === 'PushTogether')) return
    const data = newConversations(list)
    this.add(data.length > 1 ? { mqType: 'im_multiple', data } : data[0])
  }

  clear = (): void => this.queue.clear()

  /** Checks the queue every `period` milliseconds. */
  startTimer = (period: number): void => {
    this.stopTimer()
    this.timer = setInterval(this.tick, period)
  }

  stopTimer = (): void => clearInterval(this.timer)

  private tick = () => {
    // A browser's timers go on where nobody sees the banner.
    if (isInBackground()) return
    const { showing } = this.state
    if (!d.user) this.queue.clear()
    else if (!showing) this.showNext()
    else if (Date.now() - showing.beginTime > LEAST_STAY)
      this.set({ showing: { ...showing, isLeaving: true } })
  }

  private showNext() {
    // The user may have opened the chat since its message came.
    for (const kind of ['im_single', 'im_group']) this.queue.delete(kind + d.sessionId)
    const [entry] = this.queue
    if (!entry) return
    if (!this.View) return void this.loadView()
    const [typeKey, showData] = entry
    this.queue.delete(typeKey)
    this.set({ showing: { typeKey, showData, beginTime: Date.now(), isLeaving: false } })
  }

  close = (): void => this.set({ showing: null })

  open = (item: BannerItem): void => {
    if (!this.state.showing) return
    this.close()
    if (item.mqType !== 'im_multiple') dealRoute(item)
    else if (d.user) openOrReplace(['PushTogether', { data: item.data }])
  }
}
