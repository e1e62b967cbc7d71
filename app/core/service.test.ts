import { succeeded } from './answer'
import { get, gives, givesList, givesNothing, givesOrNull, givesPage } from './call'
import { SERVICES } from './config'
import { httpClient } from './httpClient'
import { service } from './service'

const page = { index: 3, limit: 2 }
const failed = { success: false }

test.each([
  ['a record', gives<object>, null, failed],
  ['a number', gives<number>, 0, { data: 0 }],
  ['a record or null', givesOrNull<object>, undefined, { data: null }],
  ['nothing', givesNothing, 'done', { data: null }],
  ['a list', givesList<number>, null, { data: [] }],
  ['a page, here missing,', givesPage<number>, null, { data: { ...page, list: [], page: 3, count: 0 } }],
  [
    'a page, here as a bare list,',
    givesPage<number>,
    [7, 8],
    { data: { ...page, list: [7, 8], page: 4, count: 2 } },
  ],
  [
    'a page, here without its list,',
    givesPage<number>,
    { ...page, list: null, page: 1, count: 0 },
    { data: { ...page, list: [], page: 1, count: 0 } },
  ],
])('a row that gives %s', async (_, answer: (payload: any, sent: any) => unknown, data, expected) => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(data, '', ''))
  const [success, failure] = [jest.fn(), jest.fn()]
  const read = await service({ row: get('/row', () => page, answer) }).row(success, failure)
  expect(read).toMatchObject(expected)
  expect([success.mock.calls.length, failure.mock.calls.length]).toEqual(read.success ? [1, 0] : [0, 1])
})

test('a call goes below the platform, or to the address that the build gives its root', async () => {
  const asked = jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(null, '', ''))
  asked.mockClear()
  for (const root of ['/order', 'https://orders.example'])
    await service({ row: get(`${root}/cart/count`, () => ({}), givesNothing) }).row()
  expect(asked.mock.calls.map(([url]) => url)).toEqual([
    `${SERVICES}/order/cart/count`,
    'https://orders.example/cart/count',
  ])
})
