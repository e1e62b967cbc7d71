import type { CategoryList } from '../../app/core/calls/goods'
import { piece, type World } from '../core/world'
import { goodsStore, type StoredGoods } from './store'

interface Category {
  code: string
  name: string
}

/** The categories that enterprises have made for their goods, in their order. */
export const goodsCategories = piece(world => {
  const shops = new Map<string, Category[]>()
  for (const { storeCode, categoryCodes } of goodsStore(world).sources.values()) {
    const own = shops.get(storeCode) ?? []
    for (const { typeCode: code, name } of categoryCodes)
      if (!own.some(one => one.code === code)) own.push({ code, name })
    shops.set(storeCode, own)
  }
  return shops
})

/** A shop's categories with how many of the given goods each holds. */
export const countCategories = (
  world: World,
  storeCode: string,
  goods: StoredGoods[],
  withoutEmpty: boolean,
): CategoryList => {
  const typeList = (goodsCategories(world).get(storeCode) ?? []).map(category => ({
    ...category,
    count: goods.filter(one => one.categoryCodes.some(own => own.typeCode === category.code)).length,
  }))
  return {
    typeList: withoutEmpty ? typeList.filter(one => one.count) : typeList,
    allCount: goods.length,
    otherCount: goods.filter(one => !one.categoryCodes.length).length,
  }
}
