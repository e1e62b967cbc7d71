import { failed, succeeded } from '../core/answer'
import { httpClient } from '../core/httpClient'
import { d } from '../core/state'
import { copyGoods, maySellOwnGoods } from './goodsCommands'

test.each([
  ['has decided nothing', succeeded(null, '', ''), true],
  ['allows it', succeeded({ value: '1' }, '', ''), true],
  ['forbids it', succeeded({ value: '0' }, '', ''), false],
  ['cannot be asked', failed(500, '', ''), false],
])('whether a branch sells goods of its own when its main store %s', async (_case, answer, mayIt) => {
  d.user = { merchantType: 'branchStore', merchantCode: 'M5' } as never
  jest.spyOn(httpClient, 'get').mockResolvedValue(answer as never)
  expect(await maySellOwnGoods()).toBe(mayIt)
})

test('who has left before the goods to copy have come is not called back', async () => {
  d.user = { merchantType: 'store' } as never
  jest.spyOn(httpClient, 'get').mockImplementation(async () => {
    d.scenes = []
    return succeeded({ product: {} }, '', '') as never
  })
  expect(await copyGoods({ code: 'E', product: { status: 1 } } as never)).toBe(false)
})
