import { Animated, type GestureResponderEvent, PanResponder } from 'react-native'
import { doubleTap, drag, type Point, type Pose, REST, type Size, turn, zoomAt } from './zoom'

/** Milliseconds between the taps of a double tap, and points that a finger may move during a tap. */
const DOUBLE = 280
const SLIP = 8

export interface Pages {
  stage: Size
  /** Shown size of the picture on the present page. */
  picture: Size
  page: number
  count: number
  onTurn: (page: number) => void
  onTap?: () => void
}

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y)
const middle = (a: Point, b: Point): Point => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 })
const from = (a: Point, b: Point): Point => ({ x: b.x - a.x, y: b.y - a.y })

/** Pinch, drag, double tap and turning of pages, the same for fingers and a mouse. */
export class ZoomGestures {
  readonly scale = new Animated.Value(1)
  readonly x = new Animated.Value(0)
  readonly y = new Animated.Value(0)
  /** Horizontal offset of the row of pages. */
  readonly row: Animated.Value

  private pose: Pose = REST
  private fingers: Point[] = []
  private began = { time: 0, at: { x: 0, y: 0 } }
  private moved = false
  private tapWaits?: ReturnType<typeof setTimeout>
  /** Runs when the present animation has ended. */
  private arriving?: () => void

  constructor(private pages: Pages) {
    this.row = new Animated.Value(-pages.page * pages.stage.width)
  }

  readonly handlers = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: event => {
      // The next swipe may begin before the last one has come to rest.
      this.arrive()
      this.fingers = this.points(event)
      this.began = { time: Date.now(), at: this.fingers[0] }
      this.moved = false
    },
    onPanResponderMove: event => {
      const now = this.points(event)
      this.moved ||= now.length > 1 || distance(now[0], this.began.at) > SLIP
      if (this.moved) this.move(now)
    },
    onPanResponderRelease: (_, { vx }) => {
      const tapped = !this.moved && Date.now() - this.began.time < DOUBLE
      tapped ? this.tap() : this.release(vx)
    },
    onPanResponderTerminate: () => this.release(0),
  }).panHandlers

  /** Takes over what the pager shows after a render. Another page or another size is not zoomed. */
  follow(pages: Pages): void {
    const { page, count, stage } = this.pages
    this.pages = pages
    const isSameStage = stage.width === pages.stage.width && stage.height === pages.stage.height
    if (page !== pages.page || count !== pages.count || !isSameStage) this.show(REST)
  }

  stop = (): void => clearTimeout(this.tapWaits)

  private points({ nativeEvent }: GestureResponderEvent): Point[] {
    const { width, height } = this.pages.stage
    const touches = nativeEvent.touches.length ? nativeEvent.touches : [nativeEvent]
    return touches.map(({ pageX, pageY }) => ({ x: pageX - width / 2, y: pageY - height / 2 }))
  }

  private places(pose: Pose, page: number): [Animated.Value, number][] {
    return [
      [this.scale, pose.scale],
      [this.x, pose.x],
      [this.y, pose.y],
      [this.row, pose.strip - page * this.pages.stage.width],
    ]
  }

  private show(pose: Pose) {
    this.pose = pose
    for (const [value, place] of this.places(pose, this.pages.page)) value.setValue(place)
  }

  private glide(pose: Pose, page: number, then?: () => void) {
    this.pose = pose
    this.arriving = then
    const moves = this.places(pose, page).map(([value, toValue]) =>
      Animated.timing(value, { toValue, duration: 200, useNativeDriver: false }),
    )
    Animated.parallel(moves).start(({ finished }) => finished && this.arrive())
  }

  private arrive() {
    const then = this.arriving
    this.arriving = undefined
    then?.()
  }

  private move(now: Point[]) {
    const { picture, stage } = this.pages
    const [a, b] = this.fingers
    if (a && b && now[1]) {
      const at = middle(now[0], now[1])
      const factor = distance(now[0], now[1]) / Math.max(1, distance(a, b))
      const zoomed = zoomAt(this.pose, at, factor, picture, stage)
      this.show({ ...drag(zoomed, from(middle(a, b), at), picture, stage), strip: 0 })
    } else if (now.length === this.fingers.length) {
      this.show(drag(this.pose, from(a, now[0]), picture, stage))
    }
    this.fingers = now
  }

  private tap() {
    const { page, picture, stage } = this.pages
    const second = this.tapWaits
    clearTimeout(second)
    this.tapWaits = undefined
    if (second) return this.glide(doubleTap(this.pose, this.began.at, picture, stage), page)
    this.tapWaits = setTimeout(() => {
      this.tapWaits = undefined
      this.pages.onTap?.()
    }, DOUBLE)
  }

  private release(speed: number) {
    const { page, count, stage, onTurn } = this.pages
    const next = Math.max(0, Math.min(count - 1, page + turn(this.pose.strip, speed, stage.width)))
    if (next === page) this.glide({ ...this.pose, strip: 0 }, page)
    else this.glide(REST, next, () => onTurn(next))
  }
}
