import type { GoodsMedia } from '../types/source'
import { jsonParse } from './json'
import { isVideo } from './mediaAddress'

const addresses = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter(one => one && typeof one === 'string') : []

/** The media of goods with their video apart: only the last illustration can be it. */
export const goodsMedia = (fileJson?: string | null): GoodsMedia & { video?: string } => {
  const media = jsonParse(fileJson)
  const illustration = addresses(media?.illustration)
  const video = isVideo(illustration.at(-1)) ? illustration.pop() : undefined
  return { illustration, longPicture: addresses(media?.longPicture), video }
}

/** The first illustration, unless it is a video. */
export const goodsCover = (fileJson?: string | null): string | undefined => {
  const [first] = goodsMedia(fileJson).illustration
  return isVideo(first) ? undefined : first
}
