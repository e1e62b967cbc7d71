import type { ShortVideoRecord } from '../../app/core/types/shortVideo'

export interface StoredVideo {
  id: number
  merchantCode: string
  /** Address of the film, and of its cover. */
  film: string
  cover?: string
  title: string
  isDraft: boolean
  status: ShortVideoRecord['status']
  reason: string
  /** Plays from before the platform started; later ones are counted in `plays.ts`. */
  playVolume: number
  eventCode: string | null
}
