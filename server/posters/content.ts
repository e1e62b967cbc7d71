import type { PosterOrder } from '../../app/core/types/poster'
import { goodsCover } from '../../app/core/utils/goodsMedia'
import { fen2yuan } from '../../app/core/utils/money'
import type { Received } from '../core/answers'
import { decoded } from '../core/received'
import type { World } from '../core/world'
import { findEnterprise, shortNameOf } from '../enterprises/enterprises'
import { isOnSale } from '../goods/query'
import { goodsStore } from '../goods/store'
import { findPicture } from '../pictures/page'
import { findObject, PLACE } from '../storage/store'
import type { PosterContent } from './poster'
import type { Ordered } from './store'
import type { Template } from './templates'

/** A picture of the platform's own as an address that holds it. */
export const dataOf = async (world: World, address = '', width = 360): Promise<string> => {
  const path = address.replace(/^https?:\/\/[^/]+/, '')
  const picture = path.startsWith(PLACE)
    ? findObject(world, decoded(path.slice(PLACE.length)))
    : await findPicture(path, width)
  // The type of an uploaded file is the sender's own text, and will stand inside the drawing.
  const isPicture = picture && /^image\/[\w+.-]+$/.test(picture.type)
  return isPicture ? `data:${picture.type};base64,${Buffer.from(picture.body).toString('base64')}` : ''
}

const goodsOf = (world: World, { eventCodes, merchantCode }: Received<PosterOrder>, usual: number) => {
  const all = [...goodsStore(world).events.values()].filter(one => isOnSale(world, one))
  const chosen = eventCodes?.split(',').flatMap(code => all.find(one => one.code === code) ?? [])
  const own = all.filter(one => one.storeCode === merchantCode).sort((a, b) => b.totalNum - a.totalNum)
  return chosen?.length ? chosen : own.slice(0, usual)
}

const personOf = async (world: World, { card, order: { showName, showPhone } }: Ordered) => {
  if (!card) return null
  return {
    name: showName === 'true' ? card.name : '',
    phone: showPhone === 'true' ? card.phone : '',
    portrait: await dataOf(world, card.headimg),
  }
}

/** Gathers what was ordered. */
export const contentOf = async (
  world: World,
  ordered: Ordered,
  template: Template,
): Promise<PosterContent> => {
  const { order, link } = ordered
  const shop = findEnterprise(world, order.merchantCode)
  return {
    link,
    withPhoto: order.onlyGoods !== 'true',
    person: await personOf(world, ordered),
    shop: {
      name: shortNameOf(shop),
      trade: shop.tagName,
      slogan: shop.intro,
      place: shop.addr,
      logo: await dataOf(world, shop.headimg),
      photo: await dataOf(world, shop.bgUrls[0], 900),
    },
    goods: await Promise.all(
      goodsOf(world, order, template.goods).map(async ({ title, onshelfSkus, fileJson }) => ({
        title,
        price: fen2yuan(Math.min(...onshelfSkus.map(sku => sku.price))),
        picture: await dataOf(world, goodsCover(fileJson)),
      })),
    ),
  }
}
