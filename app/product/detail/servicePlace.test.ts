import { exampleGoods } from '../../core/examples/exampleGoods'
import { servicePlace } from './servicePlace'

const own = { addressType: 'merchant', address: '活动地址', lng: 1, lat: 1 } as const
const store = { status: 1, addr: '门店地址', lng: 2, lat: 2, name: '门店' } as any

test.each([
  ['delivered goods', exampleGoods({ ...own, addressType: 'user', product: { store } }), undefined],
  ['virtual goods', exampleGoods({ ...own, product: { typeCode: 'virtual', store } }), undefined],
  ['a service at a place of its own', exampleGoods({ ...own, product: { typeCode: 'service' } }), '活动地址'],
  ['a service in a store', exampleGoods({ ...own, product: { typeCode: 'service', store } }), '门店地址'],
  [
    'goods that are collected',
    exampleGoods({ ...own, product: { store }, merchant: { addr: '企业地址' } }),
    '企业地址',
  ],
  [
    'goods that are collected from an enterprise without an address',
    exampleGoods({ ...own, product: { store } }),
    '门店地址',
  ],
])('where %s are handed over', (_, event, addr) => {
  expect(servicePlace(event)?.addr).toBe(addr)
})
