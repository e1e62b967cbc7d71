import { listen } from '../../../core/events'
import type { GoodsEventRequest } from '../calls'
import { publishProduct } from './publishProduct'

let mockAnswer: object
jest.mock('../../../core/httpClient', () => ({ httpClient: { post: async () => mockAnswer } }))

test.each([
  [{ success: true, data: { code: 'E1' } }, ['close', 'ActivityNewSuccess']],
  [{ success: true, data: null }, ['close', 'ActivityNewSuccess']],
  [{ success: false, message: '库存不足', data: null }, ['库存不足，请联系管理员']],
  [{ success: true, resultCode: 'no_sp', message: '', data: null }, ['请联系管理员']],
])('after %j the form does %j', async (answer, expected) => {
  const done: string[] = []
  const stops = [
    listen('toast', ({ message }) => done.push(message)),
    listen('ActivityNewSuccess', () => done.push('ActivityNewSuccess')),
  ]
  mockAnswer = answer
  await publishProduct({
    request: {} as GoodsEventRequest,
    play: 'original',
    addressData: null,
    callBackFn: () => done.push('close'),
  })
  for (const stop of stops) stop()
  expect(done).toEqual(expected)
})
