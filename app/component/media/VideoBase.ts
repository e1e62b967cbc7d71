import { Component } from 'react'
import { type PageState, PageStatus } from '../states/multiStateConfig'

export interface VideoBaseState {
  status: PageState
  /** The cover picture, once it is asked for. */
  cache: { uri: string } | null
  video: { uri: string } | null
}

export const FIRST_STAGE: VideoBaseState = { status: PageStatus.content, cache: null, video: null }

export interface VideoBaseProps {
  source?: { uri?: string | null } | null
  /** Its place in a list: a view that is given to another place loads anew. */
  positionKey?: number
}

/** Loads a video in two stages: first its cover, then the video itself. */
export abstract class VideoBase<P extends VideoBaseProps, More extends object> extends Component<
  P,
  VideoBaseState & More
> {
  /** The stage: "cache" for the cover. */
  cacheKey: 'cache' | 'video' = 'cache'
  /** A form of the video that the platform made, in place of the given one. */
  realUri = ''
  unmount = false
  private timer?: ReturnType<typeof setTimeout>

  protected show(change: Partial<VideoBaseState>): void {
    this.setState(change as VideoBaseState & More)
  }

  /** The address to load in the present stage. */
  abstract uriCache(address: string): string
  /** The cover has failed: true goes on with the video. */
  abstract onErrorNext(): boolean
  /** The video is there, but cannot be decoded: true when that is being taken care of. */
  abstract onErrorFormat(): boolean

  get address(): string {
    return this.realUri || this.props.source?.uri || ''
  }

  componentDidMount() {
    // React mounts a component twice while it is developed.
    this.unmount = false
    this.loadNext(false, 0)
  }

  componentDidUpdate(before: P) {
    const { source, positionKey } = this.props
    if (before.source?.uri === source?.uri && before.positionKey === positionKey) return
    this.cacheKey = 'cache'
    this.realUri = ''
    this.show(FIRST_STAGE)
    this.loadNext(false, 0)
  }

  componentWillUnmount() {
    this.unmount = true
    clearTimeout(this.timer)
  }

  /** Loads the present stage after some milliseconds; `again` drops a video that has failed first. */
  loadNext(again: boolean, delay: number): void {
    if (again) this.show({ video: null })
    clearTimeout(this.timer)
    this.timer = setTimeout(() => {
      if (!this.address) return
      const source = { uri: this.uriCache(this.address) }
      if (this.cacheKey === 'cache') this.show({ cache: source })
      else this.show({ video: source, status: PageStatus.content })
    }, delay)
  }

  /** The cover or the video has not loaded. */
  error = async (): Promise<void> => {
    if (this.onErrorNext()) return this.loadNext(false, 0)
    const { address } = this
    // What can be fetched, and yet does not play, has a form that this phone does not know.
    const here = await fetch(address, { method: 'HEAD' }).then(
      ({ ok }) => ok,
      () => false,
    )
    if (this.unmount || address !== this.address) return
    if (!here || !this.onErrorFormat()) this.show({ status: PageStatus.error })
  }
}
