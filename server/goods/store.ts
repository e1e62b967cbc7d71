import type { GoodsEvent, OnshelfSku, PlaySku } from '../../app/core/types/goods'
import type { SkuEntry } from '../../app/core/types/sku'
import { DELETED, EXPIRED, type SourceRecord } from '../../app/core/types/source'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { seedGoods } from './seed'

/** Fields that this platform always fills, although answers may leave them out. */
type FilledOfBoth = 'description' | 'tagCode' | 'tagName' | 'categoryCodes' | 'draft' | 'endTime'

/** A product as the platform keeps it; its enterprise and its freight template are joined when it is shown. */
export type StoredSource = Omit<
  SourceRecord,
  | 'store'
  | 'skus'
  | 'orderLogisticsTemple'
  | 'price'
  | 'stock'
  | 'typeCodeEnum'
  | 'agentNum'
  | 'agentUnreaded'
  | 'agented'
  | 'onshelfNum'
> &
  Required<Pick<SourceRecord, FilledOfBoth | 'autoFinishTime' | 'returnAble' | 'delayHours'>> & {
    skus: (SkuEntry & { properties: string })[]
  }

/** Goods as the platform keeps them. `playSkus` go out under the name that the play type gives them. */
export type StoredGoods = Omit<
  GoodsEvent,
  | 'typeCodeName'
  | 'merchant'
  | 'product'
  | 'onshelf'
  | 'minPrice'
  | 'maxPrice'
  | 'isFavorites'
  | 'originalEventProducts'
  | 'rebateEventProducts'
  | 'inRewardEventProduct'
> &
  Required<
    Pick<GoodsEvent, FilledOfBoth | 'startTime' | 'modifiedTime' | 'totalNum' | 'attendNum' | 'discountPrice'>
  > & {
    onshelfSkus: OnshelfSku[]
    playSkus: PlaySku[]
  }

export interface GoodsStore {
  sources: Map<string, StoredSource>
  events: Map<string, StoredGoods>
}

/**
 * Products and the goods that offer them, by their codes. Deleted ones stay, with the status `DELETED`, for
 * the orders, posts and favourites that name them.
 */
export const goodsStore = piece<GoodsStore>(seedGoods)

/** Ends goods or a source whose time has passed. Whoever reads a record's status goes through here. */
export const current = <T extends StoredGoods | StoredSource>(world: World, record: T): T => {
  if (record.endTime && record.endTime < world.now() && record.status !== DELETED) record.status = EXPIRED
  return record
}

export const findSource = (world: World, code = ''): StoredSource =>
  current(world, goodsStore(world).sources.get(code) ?? refuse('货源不存在', 'product.unknown'))

export const findGoods = (world: World, code = ''): StoredGoods =>
  current(world, goodsStore(world).events.get(code) ?? refuse('商品不存在', 'event.unknown'))
