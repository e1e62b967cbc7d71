import { goodsStore } from '../goods/store'

/** Goods that buyers collect at the store: the shop, the goods that they are modelled on, and their title. */
const PICK_UP = [
  ['M1001', '海南小菠萝', '门店自提 小菠萝 现切装'],
  ['M1003', '桂花龙井', '门店自提 桂花龙井 冷泡茶包'],
]

goodsStore.alsoSeed(({ sources, events }) => {
  for (const [place, [shop, model, title]] of PICK_UP.entries()) {
    const goods = [...events.values()].find(one => one.storeCode === shop && one.title.startsWith(model))!
    const id = String(9901 + place)
    const [code, productCode] = [`E${id}`, `P${id}`]
    sources.set(productCode, {
      ...structuredClone(sources.get(goods.productCode)!),
      code: productCode,
      name: title,
      addressType: 'merchant',
      logistictempCode: undefined,
    })
    events.set(code, {
      ...structuredClone(goods),
      id,
      code,
      productCode,
      onshelfCode: `O${id}`,
      title,
      addressType: 'merchant',
    })
  }
})
