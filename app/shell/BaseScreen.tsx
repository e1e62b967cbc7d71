import { Component, type ReactNode } from 'react'
import { BackButton } from '../component/bars/BackButton'
import { BarButton } from '../component/bars/BarButton'
import { type AppEvents, type EventName, emit, listen } from '../core/events'
import { type HostEventName, type HostEvents, listenToHost } from '../core/native/hostEvents'
import { opener } from '../core/routing/open'
import { d } from '../core/state'
import type { RouteArgs, RouteName } from '../core/types/navigation'
import { popHomeTab, popMainMine } from './leaveTo'

export interface ScreenProps<P> {
  route?: { key: string; name: string; params?: P }
  navigation?: any
}

/**
 * The base of every screen. State and operations live in the class, so callbacks and timers always see
 * the present state; what it draws is made of function components.
 */
export class BaseScreen<P extends object = object, S = object, More = object> extends Component<
  ScreenProps<P> & More,
  S
> {
  errorCount = 0
  private isGone = false
  private held = new Set<() => void>()
  private newest = new Map<string, Promise<unknown>>()

  constructor(props: ScreenProps<P> & More) {
    super(props)
    // Released here and not in a method, because screens override theirs without calling the base.
    const gone = this.componentWillUnmount
    this.componentWillUnmount = () => {
      this.isGone = true
      for (const release of this.held) release()
      this.held.clear()
      gone?.call(this)
    }
  }

  get params(): Partial<P> {
    return this.props.route?.params ?? {}
  }

  /** No other screen covers this one, and the user has not left it. */
  get isOnTop(): boolean {
    return !this.isGone && d.scenes.at(-1)?.key === this.props.route?.key
  }

  /** Listens until the screen goes. */
  listen<K extends EventName>(event: K, handler: (payload: AppEvents[K]) => void): () => void {
    return this.hold(listen(event, handler))
  }

  /** Listens to an event of the host application until the screen goes. */
  listenToHost<K extends HostEventName>(event: K, handler: (payload: HostEvents[K]) => void): () => void {
    return this.hold(listenToHost(event, handler))
  }

  /**
   * The newest answer wins: resolves to null when a later request of the same topic was made meanwhile, or
   * when the screen has gone.
   */
  async latest<T>(request: Promise<T>, topic = ''): Promise<T | null> {
    this.newest.set(topic, request)
    const answer = await request
    return !this.isGone && this.newest.get(topic) === request ? answer : null
  }

  /** Repeats until the screen goes. */
  every(milliseconds: number, work: () => void): () => void {
    const timer = setInterval(work, milliseconds)
    return this.hold(() => clearInterval(timer))
  }

  /** Runs once, unless the screen goes first. */
  after(milliseconds: number, work: () => void): () => void {
    const timer = setTimeout(work, milliseconds)
    return this.hold(() => clearTimeout(timer))
  }

  /** Keeps a clean-up for the moment when the screen goes; the answer runs it earlier. */
  hold(release: () => void): () => void {
    this.held.add(release)
    return () => {
      this.held.delete(release)
      release()
    }
  }

  /** Runs as soon as no other screen covers this one, unless it goes first. */
  whenOnTop = (work: () => void): void => {
    if (this.isOnTop) return work()
    const release = this.hold(
      this.props.navigation!.addListener('focus', () => {
        release()
        work()
      }),
    )
  }

  openView<K extends RouteName>(name: K, ...options: RouteArgs<K>): void {
    opener('navigate')(name, ...options)
  }

  openViewAuto<K extends RouteName>(name: K, ...options: RouteArgs<K>): void {
    opener('navigateAuto')(name, ...options)
  }

  changeView<K extends RouteName>(name: K, ...options: RouteArgs<K>): void {
    opener('replace')(name, ...options)
  }

  changeViewAuto<K extends RouteName>(name: K, ...options: RouteArgs<K>): void {
    opener('replaceAuto')(name, ...options)
  }

  /** A screen that the user has left meanwhile closes no other one. */
  exitView = (): void => {
    if (!this.isGone) emit('NavView', { func: 'pop' })
  }

  /** Closes a screen that is not on top, with all above it. */
  exitFrom(key: string): void {
    emit('NavView', { func: 'popFrom', name: key })
  }

  /** Back to the main tabs, with this one in front. */
  popHomeTab = popHomeTab

  /** Back to the mine tab of a mode. */
  popMainMine = popMainMine

  /** Back to the main tabs. */
  popHome = (): void => popHomeTab()

  /** The screen that closes together with this one. Openers write its key in two ways. */
  get goBackKey(): string | undefined {
    const params: { go_back_key?: string; goBackKey?: string } = this.params
    return params.go_back_key ?? params.goBackKey
  }

  /** The back arrow of a title bar: white with "bgWhite"; with a function it runs that in place of leaving. */
  getBackView(option?: 'bgWhite' | (() => void)): ReactNode {
    const leave = typeof option === 'function' ? option : this.exitView
    return <BackButton white={option === 'bgWhite'} onPress={leave} />
  }

  /** A text, or a view, to press at the right end of a title bar. */
  getPressView(content: ReactNode, onPress: () => void): ReactNode {
    return <BarButton onPress={onPress}>{content}</BarButton>
  }

  createPressView(view: ReactNode, onPress: () => void): ReactNode {
    return this.getPressView(view, onPress)
  }

  renderContentView(): ReactNode {
    return null
  }

  render(): ReactNode {
    return this.renderContentView()
  }
}
