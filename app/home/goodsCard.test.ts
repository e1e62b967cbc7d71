import { exampleGoods } from '../core/examples/exampleGoods'
import { getDragonListItemHeight, goodsCardFacts } from './goodsCard'

const factsOf = (changes: Parameters<typeof exampleGoods>[0]) => goodsCardFacts(exampleGoods(changes))
const media = (...illustration: unknown[]) => JSON.stringify({ illustration })

test.each([
  ['a picture and a video', media('a.jpg', 'b.mp4'), 'a.jpg', 'b.mp4'],
  ['a video alone', media('b.mp4'), undefined, 'b.mp4'],
  ['a video that is not the last', media('b.mp4', 'a.jpg'), undefined, undefined],
  ['nothing', media(), undefined, undefined],
  ['no list', '{"illustration":"a.jpg"}', undefined, undefined],
  ['no JSON', 'a.jpg', undefined, undefined],
])('media with %s', (_, fileJson, cover, video) => {
  expect(factsOf({ fileJson })).toMatchObject({ cover, video })
})

test('the price is that of the first SKU on the shelf, else the lowest, else 0', () => {
  const empty = { code: 'O1', onshelfSkus: [] }
  expect(factsOf({ minPrice: 100 }).price).toBe('20.00')
  expect(factsOf({ minPrice: 0, onshelf: empty }).price).toBe('0.00')
  expect(factsOf({ onshelf: empty }).price).toBe('0')
})

test.each([
  ['logistics', 'merchant', '到店商品'],
  ['logistics', undefined, '物流商品'],
  ['service', 'merchant', '到店商品'],
  ['virtual', 'none', '虚拟商品'],
  ['estate', undefined, '定金商品'],
  ['fresh', 'user', undefined],
] as const)('%s goods with address type %s are tagged %s', (typeCode, addressType, tag) => {
  const { tags } = factsOf({
    addressType,
    typeCodeName: '全民赚佣',
    typeCode: 'universalRebate',
    product: { typeCode },
  })
  expect(tags.map(({ text }) => text)).toEqual([...(tag ? [tag] : []), '全民赚佣'])
})

test('only a long title in a waterfall takes a second line', () => {
  const height = (title: string, isWaterfall: boolean) => getDragonListItemHeight({ title }, isWaterfall)
  const line = height('十个字的标题只占一行', true) - height('', true)
  expect(height('十一个字的标题要占两行了', true) - height('', true)).toBe(2 * line)
  expect(height('十一个字的标题要占两行了', false) - height('', false)).toBe(line)
})
