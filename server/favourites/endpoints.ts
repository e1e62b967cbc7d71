import {
  type Favourite,
  type FavouriteInfo,
  type FavouriteType,
  favouriteCalls,
} from '../../app/core/calls/favourites'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { isOf, says } from '../core/filters'
import { pageOf, showRows } from '../core/paging'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { showListed } from '../directory/query'
import { findEnterprise, findLiving } from '../enterprises/enterprises'
import { visibleGoods } from '../goods/access'
import { showGoods } from '../goods/show'
import { findNews } from '../news/store'
import { collect, favouritesOf, isFavourite, release, type StoredFavourite } from './store'

/** What was collected, and the enterprise that it belongs to; refuses what does not exist. */
const find: Record<
  FavouriteType,
  (code: string, context: Context) => { storeCode: string; info: FavouriteInfo }
> = {
  event(code, { world, visitor }) {
    const goods = showGoods(world, visibleGoods(world, visitor, code), visitor)
    const { title, fileJson, status, product, merchant, storeCode } = goods
    const states = { status, productStatus: product.status, merchantStatus: merchant.status }
    return {
      storeCode,
      info: { code, title, fileJson, productTypeCode: product.typeCode, ...states, eventInfo: goods },
    }
  },
  company(storeCode, context) {
    const listed = showListed(context, findEnterprise(context.world, storeCode))
    const { code, name, bgUrls, status, hidden, headimg, hot, addr, isLive } = listed
    return { storeCode, info: { code, name, bgs: bgUrls, status, hidden, headimg, hot, addr, isLive } }
  },
  news(id, { world }) {
    const { merchantCode, description, json, fileUrls, status } = findNews(world, id)
    return { storeCode: merchantCode, info: { id, description, json, fileUrls, status } }
  },
}

const show = (context: Context, { id, code, type, contentCode }: StoredFavourite): Favourite => {
  const { storeCode, info } = find[type](contentCode, context)
  const { name, headimg } = findEnterprise(context.world, storeCode)
  return { id, code, typeName: type, storeCode, storeName: name, storeImg: headimg, info }
}

/** A favourite whose target no longer exists stays, so that its owner can delete it. */
const gone = ({ id, code, type }: StoredFavourite): Favourite => ({ id, code, typeName: type })

const keyIn = ({ contentCode = '', type }: { contentCode?: string; type?: string }, context: Context) => {
  if (!type || !Object.hasOwn(find, type)) return refuse('收藏类型不正确')
  find[type as FavouriteType](contentCode, context)
  return { contentCode, type: type as FavouriteType }
}

export const favouriteEndpoints = answers(favouriteCalls, {
  addToMyCollect(received, context) {
    const key = keyIn(received, context)
    const { world, user } = context
    if (key.type === 'company') findLiving(world, key.contentCode)
    if (isFavourite(world, user, key.type, key.contentCode)) refuse('已经收藏过了', 'duplicate_error')
    collect(world, user.id, key)
    return null
  },

  cancelCollect({ contentCode, type }, { world, user }) {
    release(world, user.id, one => one.type === type && one.contentCode === contentCode)
    return null
  },

  getMyCollectList(query, context) {
    const { world, user } = context
    const ofType = favouritesOf(world, user.id).filter(one => isOf(query.type, one.type))
    const all = ofType
      .map(one => showRows([one], () => show(context, one))[0] ?? gone(one))
      .filter(({ info, storeName = '' }) =>
        says(query.keyword, info?.title ?? info?.name ?? info?.description ?? '', storeName),
      )
    return pageOf(all, query)
  },

  delMyCollect({ codes }, { world, user }) {
    const unwanted = listIn(codes) ?? refuse('请选择要删除的收藏')
    release(world, user.id, one => unwanted.includes(one.code))
    return null
  },
})
