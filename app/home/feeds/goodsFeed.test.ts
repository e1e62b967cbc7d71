import { exampleGoods } from '../../core/examples/exampleGoods'
import { httpClient } from '../../core/httpClient'
import { storage } from '../../core/storage'
import { homeEventApi } from '../homeEventApi'
import { GoodsFeed } from './goodsFeed'

/** The service answers these goods, or fails. */
const answer = (code?: string, page: { index?: number } = { index: 1 }, list = [exampleGoods({ code })]) => {
  jest
    .spyOn(homeEventApi, 'eventFastPageAsync')
    .mockResolvedValue(
      (code
        ? { success: true, data: { list, ...page } }
        : { success: false, message: '', data: null }) as any,
    )
}
const codes = (list: { code: string }[] | null) => list?.map(({ code }) => code)
const kept = () =>
  new Promise<string | null>(done => storage.getItem('productHomeList', (_, text) => done(text)))

test('only a failed first page falls back on the goods last seen there', async () => {
  const feed = new GoodsFeed()
  answer()
  expect(await feed.page(1)).toBeNull()
  answer('E1')
  expect(codes(await feed.page(1))).toEqual(['E1'])
  answer('E2', { index: 2 })
  await feed.page(2)
  answer()
  expect(await feed.page(3)).toBeNull()
  expect(codes(await feed.page(1))).toEqual(['E1'])
  expect(await feed.page(1, 'service')).toBeNull()
  expect(codes(JSON.parse((await kept())!))).toEqual(['E1'])
})

test('the next home shows the first page at once, until its goods are gone', async () => {
  const feed = new GoodsFeed()
  expect(codes(feed.first)).toEqual(['E1'])
  answer('E1', {}, [])
  expect(await feed.page(1)).toEqual([])
  await new Promise(setImmediate)
  expect(new GoodsFeed().first).toEqual([])
})

test.each([
  ['no data', null],
  ['no list', { index: 1 }],
])('an answer with %s takes no goods away', async (_, data) => {
  const feed = new GoodsFeed()
  answer('E3')
  await feed.page(1)
  jest.restoreAllMocks()
  jest
    .spyOn(httpClient, 'get')
    .mockResolvedValue({ success: true, status: 200, resultCode: '', message: '', data })
  expect(codes(await feed.page(1))).toEqual(['E3'])
})
