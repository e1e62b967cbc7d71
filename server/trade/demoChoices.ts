import type { World } from '../core/world'
import { findSource, goodsStore } from '../goods/store'
import type { Choice } from './carts'

/** Reads what a demo table says is bought in a shop: beginnings of titles, each with its pieces. */
export const demoChoices = (world: World, shop: string, text: string): Choice[] =>
  text.split(',').map(piece => {
    const [, title, count] = /^(.+) (\d+)$/.exec(piece.trim())!
    const num = Number(count)
    const goods = [...goodsStore(world).events.values()].find(
      one => one.storeCode === shop && one.title.startsWith(title),
    )
    if (!goods) throw new Error(`${shop} does not sell ${title}`)
    const { skus } = findSource(world, goods.productCode)
    const { properties } = skus.find(({ stock }) => stock > num) ?? skus[0]
    return { eventCode: goods.code, skuProperties: properties, num }
  })
