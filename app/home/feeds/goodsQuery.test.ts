import { d } from '../../core/state'
import { homeGoodsQuery } from './goodsQuery'

test.each([
  [undefined, { productTypeCode: undefined, addressType: undefined, sortType: 'weight', sortOrder: 'desc' }],
  ['logistics', { productTypeCode: 'logistics', addressType: 'user', sortType: 'weight', sortOrder: 'desc' }],
  ['service', { productTypeCode: 'service', addressType: undefined, sortType: 'distance', sortOrder: 'asc' }],
] as const)('the home asks for %s goods', (kind, expected) => {
  expect(homeGoodsQuery(2, kind)).toMatchObject({
    ...expected,
    pageIndex: 2,
    pageLimit: 20,
    tagCodes: '["merchant"]',
    typeCodes: '["original","universalRebate"]',
  })
})

test('the place of the visitor is sent when it is known', () => {
  expect(homeGoodsQuery(1)).toMatchObject({ lng: null, lat: null, locationCityId: null })
  Object.assign(d, { lng: 120.2, lat: 30.3, locationCity: { id: 330100, name: '杭州' } })
  expect(homeGoodsQuery(1)).toMatchObject({ lng: 120.2, lat: 30.3, locationCityId: 330100 })
})
