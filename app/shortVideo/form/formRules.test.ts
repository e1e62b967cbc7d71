import { goodsSummary, publishRequest } from './formRules'

test('a draft without title, cover and goods sends the video alone', () => {
  const request = publishRequest({ videoUrl: 'a.mp4', title: '', cover: '' }, 1)
  expect(request).toEqual({ url: 'a.mp4', isDraft: 1, jsonUrl: '[{"type":"video","value":"a.mp4"}]' })
})

test.each([
  [{ minPrice: null, onshelf: { onshelfSkus: [{ price: 100 }, { price: 250 }] } }, { price: '¥2.50' }],
  [{ product: { typeCode: 'logistics' }, addressType: 'merchant' }, { kind: '到店商品' }],
  [
    { product: { typeCode: 'estate' }, typeCode: 'original' },
    { kind: '定金商品', playType: '原价商品' },
  ],
  [{ fileJson: '{' }, { picture: undefined, kind: '', price: '¥0.00' }],
])('the summary of goods %#', (goods, summary) => expect(goodsSummary(goods as any)).toMatchObject(summary))
