import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { createRef } from 'react'
import {
  Animated,
  AppState,
  Easing,
  type LayoutChangeEvent,
  PanResponder,
  StyleSheet,
  View,
} from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { type BufferingHandle, VideoBufferingIndicator } from '../../component/media/VideoBufferingIndicator'
import { useNativeDriver } from '../../core/native/animation'
import { screenSize } from '../../core/native/screenSize'
import type { VideoListHandle, VideoListProps } from '../../core/native/types'
import { d } from '../../core/state'
import { BaseScreen } from '../../shell/BaseScreen'
import { dark } from '../look'
import type { OverlayProps } from '../overlay/ShortVideoOverlay'
import { FeedFooter, FeedPage } from './FeedPage'
import { type FeedVideo, getSource } from './feedVideo'
import { LONGEST_PULL, onDrag, onRelease, type Place, type Release, runsLow } from './ShortVideoSwipeRules'
import { VideoList } from './VideoList'

interface Props extends Omit<OverlayProps, 'data'> {
  /** The first batch. */
  data: readonly FeedVideo[]
  onLoadMore?: () => void
  /** Another video has come into view. */
  changeCallBack?: (record: FeedVideo) => void
  /** The user has pulled the first video down. */
  refreshing?: () => void
}

interface State {
  list: FeedVideo[]
  page: number
  /** Follows `page` a moment later, so that the cover hides the change of the player's source. */
  shownPage: number
  hasFrame: boolean
  paused: boolean
  height: number
  moreData: boolean
}

const ROUTES = { first: 'ShortVideoDetailList', second: 'ShortVideoDetailListSecond' }

let feeds = 0

/**
 * The vertical pager of short videos. All pages lie on one strip that the finger moves; only the page in
 * view and its neighbours are mounted, and the one player lies under the page in view.
 */
export class ShortVideoSwipeList extends BaseScreen<object, State, Props> {
  state: State = {
    list: [],
    page: 0,
    shownPage: 0,
    hasFrame: false,
    paused: false,
    height: screenSize().height,
    moreData: true,
  }
  private player = createRef<VideoListHandle>()
  private buffering = createRef<BufferingHandle>()
  private firstVideo = { type: 'url', url: getSource(this.props.data[0]) } as const
  private taken = new Map<string, FeedVideo>()
  private page = 0
  private loadingMore = false
  private drag = { start: 0, hasLoaded: false }
  /** Ends the running change of page at once. */
  private endTurn?: () => void
  private position = new Animated.Value(0)

  componentDidMount() {
    // A browser may refuse to stay awake, which costs nothing but the convenience.
    const tag = `videoFeed${++feeds}`
    const awake = activateKeepAwakeAsync(tag)
    awake.catch(() => undefined)
    this.hold(() => void awake.then(() => deactivateKeepAwake(tag)).catch(() => undefined))

    const watch = AppState.addEventListener('change', state => state === 'background' && this.pause())
    this.hold(() => watch.remove())
    this.every(600, () => {
      if (d.scenes.at(-1)?.routeName !== ROUTES[this.props.listType ?? 'first'] && !this.state.paused)
        this.pause()
    })
    this.take(this.props.data)
    if (runsLow(this.taken.size, 0)) this.props.onLoadMore?.()
  }

  componentWillUnmount() {
    this.endTurn = undefined
    this.position.stopAnimation()
  }

  /** Appends the records that are not in the list yet. */
  addMoreSource(records: readonly FeedVideo[]): void {
    const wasEmpty = !this.taken.size
    this.take(records)
    if (wasEmpty && this.taken.size) this.arriveAt(0)
  }

  /** Ends a load that a pull at the last video has started. */
  loadEnd(): void {
    if (!this.loadingMore) return
    this.loadingMore = false
    if (!this.endTurn) this.springBack(-LONGEST_PULL)
  }

  setMoreData(moreData: boolean): void {
    this.setState({ moreData })
  }

  private take(records: readonly FeedVideo[]) {
    for (const record of records) {
      const key = String(record.id)
      if (this.taken.has(key)) continue
      const source = getSource(record)
      this.taken.set(key, source ? { ...record, source } : record)
      if (source) this.player.current?.addSource(source, key)
    }
    this.setState({ list: [...this.taken.values()] })
  }

  private pause = () => {
    this.setState({ paused: true })
    this.player.current?.pause()
  }

  private togglePause() {
    if (!this.state.paused) return this.pause()
    this.setState({ paused: false })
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

  private slideTo(page: number, duration: number, easing: (share: number) => number, onEnd?: () => void) {
    const toValue = -page * this.state.height
    Animated.timing(this.position, { toValue, duration, easing, useNativeDriver }).start(onEnd)
  }

  private springBack(from: number) {
    this.setOffset(from)
    if (from) this.slideTo(this.page, 300, Easing.out(Easing.ease))
  }

  private turn({ by, duration }: NonNullable<Release['turn']>) {
    const page = this.page + by
    const end = () => {
      if (this.endTurn !== end) return
      this.endTurn = undefined
      if (by > 0 && runsLow(this.taken.size, page)) this.props.onLoadMore?.()
      this.arriveAt(page)
    }
    this.endTurn = end
    this.slideTo(page, duration, Easing.linear, end)
  }

  private arriveAt(page: number) {
    const record = [...this.taken.values()][page]
    this.page = page
    this.setOffset(0)
    this.player.current?.moveTo(String(record.id))
    this.buffering.current?.setBufferedTime(Number.POSITIVE_INFINITY)
    this.setState({ page, hasFrame: false, paused: false })
    this.after(200, () => this.setState({ shownPage: this.page }))
    this.props.changeCallBack?.(record)
  }

  private follow(dy: number) {
    const { offset, loads } = onDrag(dy, this.place)
    if (offset !== undefined) this.setOffset(offset)
    // Once for each drag: a failed page must not be asked for at every move of the finger.
    if (!loads || this.drag.hasLoaded) return
    this.drag.hasLoaded = true
    this.loadingMore = true
    this.props.onLoadMore?.()
  }

  private release(dy: number, time: number) {
    const { turn, springFrom, refreshes, togglesPause } = onRelease(dy, time, this.place)
    if (refreshes) this.props.refreshing?.()
    if (turn) this.turn(turn)
    if (springFrom !== undefined) this.springBack(springFrom)
    if (togglesPause) this.togglePause()
  }

  /** Buttons are asked first, so a touch on one of them is neither a drag nor a tap. */
  private gestures = PanResponder.create({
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

  private measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A browser reports no height for a covered screen.
    if (layout.height) this.setState({ height: layout.height }, () => this.setOffset(0))
  }

  private onPlaying: VideoListProps['onPlayingCallback'] = ({ nativeEvent: { currentTime, buffered } }) => {
    this.buffering.current?.setCurrentTime(currentTime / 1000)
    this.buffering.current?.setBufferedTime(buffered / 1000)
  }

  private onFirstFrame = () => {
    if (!this.state.hasFrame) this.setState({ hasFrame: true })
  }

  renderContentView() {
    const { data, onLoadMore, changeCallBack, refreshing, ...overlay } = this.props
    const { list, page, shownPage, hasFrame, paused, height, moreData } = this.state
    const first = Math.max(0, page - 1)
    // The strip is as long as its pages: Android delivers no touch outside a view's own bounds.
    const strip = { height: (list.length + 1) * height, transform: [{ translateY: this.position }] }
    return (
      <View testID="video-feed" style={styles.area} onLayout={this.measure} {...this.gestures.panHandlers}>
        <StatusBarView isWhite />
        <Animated.View style={[styles.strip, strip]}>
          <View style={[styles.player, { top: page * height }]}>
            <VideoList
              ref={this.player}
              style={{ width: screenSize().width, height }}
              prepareAsyncParams={this.firstVideo}
              onPlayingCallback={this.onPlaying}
              onFirstFrame={this.onFirstFrame}
              onInterrupted={this.pause}
            />
          </View>
          {list.slice(first, page + 2).map((record, step) => {
            const index = first + step
            return (
              <FeedPage
                {...overlay}
                key={`item${index}`}
                data={record}
                top={index * height}
                height={height}
                isInView={index === page}
                isCovered={index !== page || index !== shownPage || !hasFrame}
                isPaused={index === page && paused}
              />
            )
          })}
          {page >= list.length - 1 && <FeedFooter top={list.length * height} moreData={moreData} />}
        </Animated.View>
        {!paused && <VideoBufferingIndicator ref={this.buffering} />}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', backgroundColor: dark.film, userSelect: 'none' },
  strip: { position: 'absolute', top: 0, left: 0, right: 0 },
  player: { position: 'absolute', left: 0, pointerEvents: 'none' },
})
