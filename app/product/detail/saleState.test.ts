import { exampleGoods } from '../../core/examples/exampleGoods'
import { saleNotice } from './saleState'

const audit = { reasonName: '描述与实物不符', suggestion: '请补充检测报告' }
const taken = exampleGoods({ status: 4, currentAuditEventSub: audit })

test.each([
  ['on sale', exampleGoods(), 'S1', undefined],
  ['taken down, to its own enterprise', taken, 'S1', '被下架'],
  ['taken down, to a buyer', taken, undefined, '已失效'],
  ['an unpublished draft', exampleGoods({ status: 2, draft: 1 }), undefined, '暂未发布该商品'],
  [
    'an unpublished draft taken down, to its own enterprise',
    exampleGoods({ status: 4, draft: 1 }),
    'S1',
    '被下架',
  ],
  ['of a hidden enterprise', exampleGoods({ merchant: { hidden: 1 } }), 'S2', '已失效'],
  ['of an invalid product', exampleGoods({ product: { status: 2 } }), 'S1', '已失效'],
])('goods %s', (_, event, own, title) => {
  expect(saleNotice(event, own)?.title).toBe(title)
})

test('the enterprise reads why its goods were taken down', () => {
  expect(saleNotice(taken, 'S1')?.reasons).toEqual(['下架原因：描述与实物不符', '整改意见：请补充检测报告'])
})
