import { get, gives, givesNothing, givesOrNull, type Page, params, post, REMOTE_URL } from '../call'
import type { GardenBlocks, LearningItem } from '../types/learning'

export const learningItemCalls = {
  biz_learn_public_home: get(`${REMOTE_URL}/biz/learn/public/home`, () => ({}), gives<GardenBlocks>),
  /** `pid` is the id of the garden's block of items, `cateId` that of a type. */
  biz_learn_public_filter_tag: get(
    `${REMOTE_URL}/biz/learn/public/filterTag`,
    params<{ index: number; limit: number; pid?: number; tag?: string; cateId?: number }>,
    givesOrNull<Page<LearningItem>>,
  ),
  /** Counts a play of a lesson. An article is counted by its page. */
  biz_learn_public_play: post(
    `${REMOTE_URL}/biz/learn/public/play`,
    (id: number) => ({ id }),
    givesNothing,
    'reads',
  ),
}
