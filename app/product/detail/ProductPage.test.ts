import { failed, succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { exampleGoods, specs } from '../../core/examples/exampleGoods'
import { endVisit } from '../../core/followVisit'
import { Screen } from '../../core/hooks/useScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { configureStore, forgetProductsAction } from '../../core/store'
import type { Scene } from '../../core/types/navigation'
import type { User } from '../../core/types/user'
import { tapSpec } from '../choice/taps'
import { choose, goodsIn, present, selectionIn } from '../productState'
import { loadQuote } from './loadQuote'
import { ProductPage } from './ProductPage'

jest.mock('./loadQuote', () => ({ loadQuote: jest.fn(async () => null) }))

/** What the platform answers, by the end of the address. Other requests fail. */
let answers: Record<string, unknown>
const asked: string[] = []
const opened: [string, string | undefined][] = []
const toasts: string[] = []
listen('NavView', ({ func, name }) => opened.push([func, name]))
listen('toast', ({ message }) => toasts.push(message))

const scene = (key: string) => ({ key }) as Scene
const settled = () => new Promise(done => setTimeout(done))

beforeEach(() => {
  configureStore().dispatch(forgetProductsAction)
  for (const list of [asked, opened, toasts]) list.length = 0
  d.user = { id: '7', code: 'U7' } as User
  d.scenes = [scene('page')]
  answers = { '/event/info': exampleGoods(), '/product/specList': specs }
  const answer = async (url: string) => {
    asked.push(url)
    const path = Object.keys(answers).find(end => url.endsWith(end))
    return path ? succeeded(answers[path], '', '') : failed(500, '', '没有')
  }
  jest.spyOn(httpClient, 'get').mockImplementation(answer)
  jest.spyOn(httpClient, 'post').mockImplementation(answer)
})

// The timer of an open visit would keep the test run alive.
afterEach(endVisit)

const pages: ProductPage[] = []
const openPage = () => {
  const page = new ProductPage(new Screen('page'), { eventCode: 'E1' })
  pages.push(page)
  return page
}
afterEach(() => {
  for (const page of pages.splice(0)) page.leave()
})

test('what is tapped before the choice has loaded waits for it, and asks for it again', async () => {
  delete answers['/product/specList']
  const page = openPage()
  page.load()
  await settled()
  answers['/product/specList'] = specs
  page.press('addToCart')
  page.press('buy')
  await settled()
  expect(asked.filter(url => url.endsWith('/product/specList'))).toHaveLength(2)
  expect(opened).toEqual([])
  page.becomeReady()
  expect(opened).toEqual([['navigate', 'ProductOrderInputView']])
  page.becomeReady()
  expect(opened).toHaveLength(1)
})

test('what was tapped opens nothing over the screen to which the buyer has gone meanwhile', async () => {
  const page = openPage()
  page.press('buy')
  d.scenes = [...d.scenes, scene('chat')]
  page.load()
  await settled()
  page.becomeReady()
  expect(opened).toEqual([])
})

test('a favourite changes when the platform has taken it', async () => {
  answers['/event/info'] = exampleGoods({ isFavorites: 1 })
  const page = openPage()
  page.load()
  await settled()
  page.becomeReady()
  await page.collect()
  expect(page.state.isCollected).toBe(true)
  answers['/userCollect/cancelCollect'] = null
  await page.collect()
  expect(page.state.isCollected).toBe(false)
  expect(toasts.at(-1)).toBe('取消成功')
})

test('goods that were seen before show as a favourite what the platform now says', async () => {
  openPage().load()
  await settled()
  const page = openPage()
  answers['/event/info'] = exampleGoods({ isFavorites: 1 })
  page.load()
  page.becomeReady()
  await settled()
  expect(page.state.isCollected).toBe(true)
})

test('without an answer, goods that were seen before show with all that belongs to them', async () => {
  answers['/event/info'] = exampleGoods({ attendNum: 1 })
  openPage().load()
  await settled()
  jest.mocked(httpClient.get).mockResolvedValueOnce(failed(500, 'http.error', '网络错误'))
  answers['/event/attendee'] = { nickname: '小林' }
  const page = openPage()
  page.load()
  await settled()
  expect(page.state).toMatchObject({ failure: '', attendee: { nickname: '小林' } })
})

test('goods that could not be had do not come on the way back without what belongs to them', async () => {
  answers = {}
  const page = openPage()
  page.load()
  await settled()
  answers = { '/event/info': exampleGoods(), '/product/specList': specs }
  await page.refresh()
  expect(goodsIn(present(), 'E1')).toBeUndefined()
  page.load()
  await settled()
  expect(goodsIn(present(), 'E1')).toBeDefined()
})

test('whoever has bought most of the goods can still buy the rest', async () => {
  const page = openPage()
  page.load()
  await settled()
  const event = goodsIn(present(), 'E1')!
  choose(event, { ...selectionIn(present(), event)!, buyNum: 5 })
  answers['/event/info'] = exampleGoods({ product: { skus: [{ ...event.product.skus![0], stock: 2 }] } })
  await page.refresh()
  page.buy()
  expect(toasts).toEqual([])
  expect(opened.at(-1)).toEqual(['navigate', 'ProductOrderInputView'])
})

test('goods that turn out to be a house open their own page once, which ends the visit', async () => {
  answers['/event/info'] = exampleGoods({ product: { typeCode: 'estate' } })
  const onClosed = jest.fn()
  const page = new ProductPage(new Screen('page'), { eventCode: 'E1', onClosed })
  page.load()
  page.load()
  await settled()
  expect(opened).toEqual([['replaceAuto', 'RealEstateGoodDetail']])
  page.leave()
  expect(onClosed).not.toHaveBeenCalled()
})

test('the same goods once more above leave the chosen size as it is; a page of its own begins anew', async () => {
  const chosen = () => selectionIn(present(), exampleGoods())?.selectMap.map(one => one?.value)
  const below = openPage()
  below.load()
  await settled()
  tapSpec(exampleGoods(), { mIndex: 1, sIndex: 1 })
  const above = openPage()
  above.load()
  await settled()
  expect(chosen()).toEqual(['L', '白'])
  above.leave()
  below.leave()
  const later = openPage()
  later.load()
  await settled()
  later.leave()
  expect(chosen()).toEqual(['L', '深空 灰'])
})

test('whoever taps in vain reads why, and can tap again', async () => {
  delete answers['/product/specList']
  const page = openPage()
  page.load()
  await settled()
  expect(toasts).toEqual([])
  page.press('buy')
  await settled()
  expect(toasts).toEqual(['商品规格加载失败，请重试'])
  answers['/product/specList'] = specs
  page.becomeReady()
  expect(opened).toEqual([])
  page.press('buy')
  await settled()
  page.becomeReady()
  expect(opened).toEqual([['navigate', 'ProductOrderInputView']])
})

test('goods whose offer ends while they are shown are asked for once more', async () => {
  const page = openPage()
  page.load()
  await settled()
  answers['/event/info'] = exampleGoods({ status: 3, endTime: exampleGoods().endTime })
  const asks = () => asked.filter(url => url.endsWith('/event/info')).length
  const before = asks()
  page.hearEnd()
  page.hearEnd()
  await settled()
  expect(asks()).toBe(before + 1)
  page.press('buy')
  expect(toasts.at(-1)).toBe('该商品已过期，暂不支持购买')
})

test('the freight to the newest address stays when an older answer comes late', async () => {
  const page = openPage()
  page.load()
  await settled()
  const quote = (provinceCode: string) => ({ provinceCode, answer: {} }) as never
  let answerLate = () => {}
  const late = new Promise<never>(done => {
    answerLate = () => done(quote('old'))
  })
  jest.mocked(loadQuote).mockReturnValueOnce(late).mockResolvedValueOnce(quote('new'))
  const both = [page.loadFreight(), page.loadFreight()]
  await settled()
  answerLate()
  await Promise.all(both)
  expect(page.state.quote?.provinceCode).toBe('new')
})

test('what the buyer chooses while goods that were seen before load again stays chosen', async () => {
  const chosen = () => selectionIn(present(), exampleGoods())?.selectMap.map(one => one?.value)
  const former = openPage()
  former.load()
  await settled()
  former.leave()
  openPage().load()
  tapSpec(exampleGoods(), { mIndex: 1, sIndex: 1 })
  await settled()
  expect(chosen()).toEqual(['L', '白'])
})

test.each([
  ['orders', (page: ProductPage) => page.press('buy')],
  ['puts into the cart', (page: ProductPage) => page.checkCart()],
])('what the buyer chose on an earlier visit and %s at once stays chosen, once', async (_, act) => {
  const selection = () => selectionIn(present(), exampleGoods())!
  const former = openPage()
  former.load()
  await settled()
  tapSpec(exampleGoods(), { mIndex: 1, sIndex: 1 })
  choose(exampleGoods(), { ...selection(), buyNum: 3 })
  former.leave()
  const page = openPage()
  page.load()
  act(page)
  await settled()
  expect([selection().buyNum, ...selection().selectMap.map(one => one?.value)]).toEqual([1, 'L', '白'])
})
