import { mediaCalls } from '../../core/calls/media'
import { Model } from '../../core/hooks/Model'
import { screenSize } from '../../core/native/screenSize'
import { service } from '../../core/service'
import { processed } from '../../core/utils/mediaAddress'
import { type PageState, PageStatus } from '../states/multiStateConfig'

const { converInfo } = service(mediaCalls)
const CONVERTED = 1

interface State {
  status: PageState
  /** The cover picture, once it is asked for. */
  cover: string | null
  video: string | null
}

const START: State = { status: PageStatus.content, cover: null, video: null }

/** Loads a video in two stages: first its cover, then the video itself. */
export class VideoBase extends Model<State> {
  private source = ''
  /** A form of the video that the platform made, in place of the given one. */
  private converted = ''
  private stage: 'cover' | 'video' = 'cover'
  private timer?: ReturnType<typeof setTimeout>

  constructor() {
    super(START)
  }

  private get address(): string {
    return this.converted || this.source
  }

  start = (source = ''): void => {
    this.source = source
    this.converted = ''
    this.stage = 'cover'
    this.set(START)
    this.loadAfter(0)
  }

  stop = (): void => {
    this.source = ''
    clearTimeout(this.timer)
  }

  private loadAfter(milliseconds: number) {
    clearTimeout(this.timer)
    this.timer = setTimeout(() => {
      const { address } = this
      if (!address) return
      if (this.stage === 'video') return this.set({ video: address, status: PageStatus.content })
      const width = Math.round(screenSize().width)
      this.set({ cover: processed(address, `video/snapshot,t_1000,f_jpg,w_${width},m_fast`) })
    }, milliseconds)
  }

  coverLoaded = (): void => {
    if (this.stage === 'video') return
    this.stage = 'video'
    this.loadAfter(100)
  }

  /** The cover or the video has not loaded. */
  failed = async (): Promise<void> => {
    if (this.stage === 'cover') {
      this.stage = 'video'
      return this.loadAfter(0)
    }
    const { address } = this
    // What can be fetched, and yet does not play, has a form that this phone does not know.
    const isThere = await fetch(address, { method: 'HEAD' }).then(
      ({ ok }) => ok,
      () => false,
    )
    if (!address || address !== this.address) return
    if (isThere) this.convert()
    else this.set({ status: PageStatus.error })
  }

  /** Asks the platform for a form that plays, and tries again. */
  private async convert() {
    const { source } = this
    this.set({ status: PageStatus.loading })
    const { success, data } = await converInfo(source)
    if (!source || source !== this.source) return
    const converted = success && data?.status === CONVERTED && data.desUri
    if (converted) this.converted = converted
    this.set({ video: null })
    this.loadAfter(converted ? 1000 : 10_000)
  }
}
