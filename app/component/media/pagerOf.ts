import { isVideo } from '../../core/utils/mediaAddress'

/** The parameters of the full-screen pager for a tapped picture. The pager shows no videos. */
export const pagerOf = (set: string[], tapped: number): { list: string[]; index: number } => ({
  list: set.filter(address => !isVideo(address)),
  index: set.slice(0, Math.max(0, tapped)).filter(address => !isVideo(address)).length,
})

/** The code with which the pager reports the pictures that remain after a deletion. */
export const DELETED_IN_PAGER = -2

/** The index of the picture that was deleted in the pager, or -1. */
export const removedPlace = (set: string[], remaining: string[]): number => {
  let next = 0
  return set.findIndex(address => !isVideo(address) && address !== remaining[next++])
}
