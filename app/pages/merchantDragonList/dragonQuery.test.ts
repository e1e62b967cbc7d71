import { type DragonListParams, dragonQuery, titleOf } from './dragonQuery'

const query = (params: DragonListParams, filter = {}) => dragonQuery(1, params, { keyword: '', ...filter })

test('a search asks for its play types in all industries', () => {
  const params: DragonListParams = { search: '茶', typeCode: ['original', 'universalRebate'] }
  expect(query(params, { keyword: '茶' })).toMatchObject({
    keyword: '茶',
    tagCodes: '["merchant"]',
    typeCodes: '["original","universalRebate"]',
  })
})

test('a recommendation names its kind and no play types', () => {
  const wanted = { typeCode: 'recommend', recommendData: '{"recommend":"fresh","title":"鲜果季"}' } as const
  expect(query(wanted)).toMatchObject({ recommendType: 'fresh' })
  expect(query(wanted)).not.toHaveProperty('typeCodes')
  expect(query({ typeCode: 'recommend', recommendData: 'no JSON' })).toMatchObject({
    recommendType: 'default',
  })
  expect(titleOf(wanted)).toBe('鲜果季')
})

test.each([
  ['logistics', { addressType: 'user', productTypeCode: 'logistics' }],
  ['service', { addressType: 'merchant', productTypeCodes: '["logistics","service"]' }],
])('%s goods', (kind, expected) => {
  expect(query({}, { kind })).toMatchObject(expected)
})

test('without a play type or a kind nothing narrows the list', () => {
  const { typeCodes, addressType, productTypeCode } = query({}) as Record<string, unknown>
  expect([typeCodes, addressType, productTypeCode]).toEqual([null, undefined, undefined])
})
