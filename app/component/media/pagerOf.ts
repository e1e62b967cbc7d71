import { isVideo } from '../../core/utils/mediaAddress'

/** The pictures of a set, and the place among them of the one tapped: the pager shows no videos. */
export const pagerOf = (set: string[], tapped: number): { list: string[]; index: number } => ({
  list: set.filter(address => !isVideo(address)),
  index: set.slice(0, Math.max(0, tapped)).filter(address => !isVideo(address)).length,
})

/** The set without the picture that the pager removed; videos keep their places. */
export const withoutRemoved = (set: string[], remaining: string[]): string[] => {
  let next = 0
  return set.filter(address => isVideo(address) || (address === remaining[next] && ++next))
}
