import { exampleGoods } from '../../core/examples/exampleGoods'
import { servicePlace } from './servicePlace'

const atShop = { addressType: 'merchant' } as const
const own = { ...atShop, address: '活动地址', lng: 1, lat: 1 }
const store = { status: 1, addr: '门店地址', lng: 2, lat: 2, name: '门店' } as any

test.each([
  ['delivered goods', exampleGoods({ ...own, addressType: 'user', product: { store } }), undefined],
  ['virtual goods', exampleGoods({ ...own, product: { typeCode: 'virtual', store } }), undefined],
  [
    'a service at a place of its own',
    exampleGoods({ ...own, product: { typeCode: 'service', store } }),
    '活动地址',
  ],
  ['a service in a store', exampleGoods({ ...atShop, product: { typeCode: 'service', store } }), '门店地址'],
  [
    'goods that are collected at a place of their own',
    exampleGoods({ ...own, product: { store }, merchant: { addr: '企业地址' } }),
    '活动地址',
  ],
  [
    'goods that are collected',
    exampleGoods({ ...atShop, product: { store }, merchant: { addr: '企业地址' } }),
    '企业地址',
  ],
  [
    'goods that are collected from an enterprise without an address',
    exampleGoods({ ...atShop, product: { store } }),
    '门店地址',
  ],
])('where %s are handed over', (_, event, addr) => {
  expect(servicePlace(event)?.addr).toBe(addr)
})
