import { failed, succeeded } from '../core/answer'
import { httpClient } from '../core/httpClient'
import { d } from '../core/state'
import { maySellOwnGoods } from './goodsCommands'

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
