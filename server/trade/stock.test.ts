import { ON_SHELF } from '../../app/core/types/source'
import { findEnterprise } from '../enterprises/enterprises'
import { goodsOnSale } from '../goods/query'
import { showGoods } from '../goods/show'
import { findGoods } from '../goods/store'
import { buyNow } from './buying'
import { addToCart } from './carts'
import { exampleMarket } from './exampleMarket'

const [SELLER, SUPPLIER] = ['M1001', 'M1007']

test.each([
  ['a cancelled seller', SELLER, { status: 0 }],
  ['an expired seller', SELLER, { status: 3 }],
  ['a cancelled supplier', SUPPLIER, { status: 0 }],
  ['an expired supplier', SUPPLIER, { status: 3 }],
  ['a supplier that is taken down', SUPPLIER, { hidden: 1 }],
] as const)('goods of %s cannot be found, put in the cart or bought', (_, code, state) => {
  const { world, buyer, offer } = exampleMarket()
  offer({ code: 'A', price: 2000, seller: SELLER, supplier: SUPPLIER })
  const choice = { eventCode: 'A', skuProperties: '', num: 1 }
  const isShownOnShelf = () => {
    const { status, product } = showGoods(world, findGoods(world, 'A'), buyer)
    return status === ON_SHELF && product.status === ON_SHELF
  }
  const isListed = () => goodsOnSale(world, {}).some(goods => goods.code === 'A')
  expect([isShownOnShelf(), isListed()]).toEqual([true, true])

  Object.assign(findEnterprise(world, code), state)
  expect([isShownOnShelf(), isListed()]).toEqual([false, false])
  expect(() => addToCart(world, buyer, choice)).toThrow('该商品已下架')
  const order = { ...choice, num: '1', price: '2000', linkman: '林晓岚', phone: '13800000001' }
  expect(() => buyNow(world, buyer, order)).toThrow(/该商品已(下架|失效)/)
})
