import type { Answer, Page } from '../../core/call'
import { goodsVideoItem, isPlayable } from '../../core/routing/goods'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { homeGoodsQuery } from '../../home/feeds/goodsQuery'
import { homeEventApi } from '../../home/homeEventApi'
import { shortVideoApi } from '../shortVideoApi'
import { PAGE_LIMIT, type ProductFeedParams, sourceOf } from './feedSource'
import type { FeedVideo } from './feedVideo'

const HOT = { sortType: 'hot', sortOrder: 'desc' } as const

const ofGoods = (list: GoodsEvent[]) => list.map(goodsVideoItem).filter(isPlayable)
const asTheyAre = (list: FeedVideo[]) => list

/**
 * Loads a page of a feed. Resolves to null after a failure. `hot` sorts the videos of all enterprises by
 * popularity.
 */
export const loadFeedPage = async (params: ProductFeedParams, pageIndex: number, hot: boolean) => {
  const { pageLimit = PAGE_LIMIT, merchantCode = '' } = params
  const read = <T>(answer: Answer<Page<T> | null>, convert: (list: T[]) => FeedVideo[]) => {
    if (!answer.success) toast(answer.message)
    const list = answer.success && answer.data?.list
    return list ? { videos: convert(list), isLast: list.length !== pageLimit } : null
  }
  switch (sourceOf(params)) {
    case 'homeGoods':
      return read(await homeEventApi.eventFastPageAsync(homeGoodsQuery(pageIndex)), ofGoods)
    case 'specialGoods':
      return read(await homeEventApi.eventFastSpecialPageAsync({ pageIndex, pageLimit }), ofGoods)
    case 'managed': {
      const query = { pageIndex, pageLimit, merchantCode, isDraft: 0 } as const
      return read(await shortVideoApi.getMerchantVideoList(query), asTheyAre)
    }
    case 'public': {
      const scope = merchantCode ? { merchantCode } : hot && HOT
      return read(
        await homeEventApi.getVideoListAsync({ index: pageIndex, limit: pageLimit, ...scope }),
        asTheyAre,
      )
    }
  }
}
