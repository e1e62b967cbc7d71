import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import type { NewsRecord } from '../../core/types/news'
import { blocksOf } from '../../core/utils/newsBlocks'
import { type BlockPlace, videoInView } from './videoInView'

/** Chooses the video block that plays while a post is scrolled. */
export class PlayingVideo extends Model<{ index: number }> {
  private places = new Map<number, BlockPlace>()
  private viewport = { offset: 0, height: 0 }
  private cancelStart?: () => void

  constructor(private screen: Screen) {
    super({ index: -1 })
  }

  /** A video stops as it leaves; the next one starts when the page has rested for a moment. */
  follow(change: Partial<typeof this.viewport> = {}): void {
    const { offset, height } = Object.assign(this.viewport, change)
    const index = videoInView(this.places, offset, height)
    const playing = this.state.index
    this.cancelStart?.()
    if (index === playing) return
    if (playing >= 0) this.set({ index: -1 })
    if (index >= 0) this.cancelStart = this.screen.after(300, () => this.set({ index }))
  }

  place = (index: number, place: BlockPlace): void => {
    this.places.set(index, place)
    this.follow()
  }

  /** Forgets the blocks that are no videos of this post. */
  keepVideosOf(post: NewsRecord): void {
    const blocks = blocksOf(post)
    for (const index of this.places.keys()) if (blocks[index]?.kind !== 'video') this.places.delete(index)
  }
}
