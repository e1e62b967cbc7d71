import { Animated, Easing, PanResponder } from 'react-native'
import type { BufferingHandle } from '../../component/media/VideoBufferingIndicator'
import { jumpTo } from '../../component/motion/jumpTo'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { useNativeDriver } from '../../core/native/animation'
import { screenSize } from '../../core/native/screenSize'
import type { VideoListHandle, VideoListProps } from '../../core/native/types'
import { type FeedVideo, getSource } from './feedVideo'
import { LONGEST_PULL, onDrag, onRelease, type Place, type Release, runsLow } from './ShortVideoSwipeRules'

export interface FeedHandlers {
  onLoadMore?: () => void
  /** Another video has come into view. */
  onChange?: (record: FeedVideo) => void
  /** The user has pulled down the first video. */
  onRefresh?: () => void
}

interface State {
  list: FeedVideo[]
  page: number
  /** Becomes `page` a moment later. Until then the cover hides that the player changes its source. */
  shownPage: number
  hasFrame: boolean
  paused: boolean
  height: number
  moreData: boolean
}

/** The state of a feed: its videos, the swipes between them, and the one player that they share. */
export class SwipeFeed extends Model<State> {
  player: { current: VideoListHandle | null } = { current: null }
  buffering: { current: BufferingHandle | null } = { current: null }
  /** The vertical position of the strip of all pages. */
  position = new Animated.Value(0)
  private taken = new Map<string, FeedVideo>()
  private page = 0
  private loadingMore = false
  private drag = { start: 0, hasLoaded: false }
  /** Finishes the running page turn at once. */
  private endTurn?: () => void

  constructor(
    private screen: Screen,
    public handlers: FeedHandlers,
  ) {
    super({
      list: [],
      page: 0,
      shownPage: 0,
      hasFrame: false,
      paused: false,
      height: screenSize().height,
      moreData: true,
    })
  }

  begin(records: readonly FeedVideo[]): void {
    this.take(records)
    if (runsLow(this.taken.size, 0)) this.handlers.onLoadMore?.()
  }

  end(): void {
    this.endTurn = undefined
    this.position.stopAnimation()
  }

  /** Appends videos, except for those already in the list. */
  addMoreSource(records: readonly FeedVideo[]): void {
    const wasEmpty = !this.taken.size
    this.take(records)
    if (wasEmpty && this.taken.size) this.arriveAt(0)
  }

  /** Ends the loading that a pull at the last video has started. */
  loadEnd(): void {
    if (!this.loadingMore) return
    this.loadingMore = false
    if (!this.endTurn) this.springBack(-LONGEST_PULL)
  }

  setMoreData(moreData: boolean): void {
    this.set({ moreData })
  }

  setHeight(height: number): void {
    this.set({ height })
    this.rest()
  }

  pause = (): void => {
    this.set({ paused: true })
    this.player.current?.pause()
  }

  onPlaying: VideoListProps['onPlayingCallback'] = ({ nativeEvent: { currentTime, buffered } }) => {
    this.buffering.current?.setCurrentTime(currentTime / 1000)
    this.buffering.current?.setBufferedTime(buffered / 1000)
  }

  onFirstFrame = (): void => {
    if (!this.state.hasFrame) this.set({ hasFrame: true })
  }

  /** Buttons take their touches first, so that a touch on one of them neither drags nor pauses the video. */
  gestures = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: ({ nativeEvent }) => {
      this.endTurn?.()
      this.drag = { start: nativeEvent.timestamp, hasLoaded: false }
    },
    onPanResponderMove: (_, { dy }) => this.follow(dy),
    onPanResponderRelease: ({ nativeEvent }, { dy }) =>
      this.release(dy, nativeEvent.timestamp - this.drag.start),
    onPanResponderTerminate: () => this.springBack(0),
  })

  private take(records: readonly FeedVideo[]) {
    for (const record of records) {
      const key = String(record.id)
      if (this.taken.has(key)) continue
      const source = getSource(record)
      this.taken.set(key, source ? { ...record, source } : record)
      if (source) this.player.current?.addSource(source, key)
    }
    this.set({ list: [...this.taken.values()] })
  }

  private togglePause() {
    if (!this.state.paused) return this.pause()
    this.set({ paused: false })
    this.player.current?.resume()
  }

  private get place(): Place {
    const { height, moreData } = this.state
    return { page: this.page, count: this.taken.size, height, moreData, loadingMore: this.loadingMore }
  }

  /** A positive offset drags the pages down, towards the previous video. */
  private setOffset(offset: number) {
    this.position.setValue(offset - this.page * this.state.height)
  }

  private rest() {
    jumpTo(this.position, -this.page * this.state.height)
  }

  private slideTo(page: number, duration: number, easing: (share: number) => number, onEnd?: () => void) {
    const toValue = -page * this.state.height
    Animated.timing(this.position, { toValue, duration, easing, useNativeDriver }).start(onEnd)
  }

  private springBack(from: number) {
    if (!from) return this.rest()
    this.setOffset(from)
    this.slideTo(this.page, 300, Easing.out(Easing.ease))
  }

  private turn({ by, duration }: NonNullable<Release['turn']>) {
    const page = this.page + by
    const end = () => {
      if (this.endTurn !== end) return
      this.endTurn = undefined
      if (by > 0 && runsLow(this.taken.size, page)) this.handlers.onLoadMore?.()
      this.arriveAt(page)
    }
    this.endTurn = end
    this.slideTo(page, duration, Easing.linear, end)
  }

  private arriveAt(page: number) {
    const record = [...this.taken.values()][page]
    this.page = page
    this.rest()
    this.player.current?.moveTo(String(record.id))
    this.buffering.current?.setBufferedTime(Number.POSITIVE_INFINITY)
    this.set({ page, hasFrame: false, paused: false })
    this.screen.after(200, () => this.set({ shownPage: this.page }))
    this.handlers.onChange?.(record)
  }

  private follow(dy: number) {
    const { offset, loads } = onDrag(dy, this.place)
    if (offset !== undefined) this.setOffset(offset)
    // Loads once per drag, because otherwise a failed page would be requested at every move of the finger.
    if (!loads || this.drag.hasLoaded) return
    this.drag.hasLoaded = true
    this.loadingMore = true
    this.handlers.onLoadMore?.()
  }

  private release(dy: number, time: number) {
    const { turn, springFrom, refreshes, togglesPause } = onRelease(dy, time, this.place)
    if (refreshes) this.handlers.onRefresh?.()
    if (turn) this.turn(turn)
    if (springFrom !== undefined) this.springBack(springFrom)
    if (togglesPause) this.togglePause()
  }
}
