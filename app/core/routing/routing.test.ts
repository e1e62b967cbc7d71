import { listen } from '../events'
import { personalBusinessCardDetails } from '../messenger/groupEntry'
import { wechat } from '../native/wechat'
import { d } from '../state'
import type { NavView } from '../types/navigation'
import type { User } from '../types/user'
import { adsJumpPage } from './adverts'
import { openChat, openChatWithOwner } from './chat'
import { merchantCheckInPage } from './checkin'
import { getCustomerMessage } from './customerService'
import { openProductItem } from './goods'
import { SILENCE, slowOpening } from './slowOpening'
import { touchRouterWechat } from './wechatRoute'

let opened: NavView[] = []
const toasts: string[] = []
listen('NavView', view => opened.push(view))
listen('toast', ({ message }) => toasts.push(message))
const names = () => opened.map(({ name }) => name)

/** The enterprise's own page, as the platform knows it. */
let answer: { status: number; data: unknown }
const launch = jest.spyOn(wechat, 'launchMiniProgram')
const installed = jest.spyOn(wechat, 'isWXAppInstalled')

beforeEach(() => {
  opened = []
  toasts.length = 0
  answer = { status: 200, data: { mpId: 'gh_1', page: 'pages/index' } }
  global.fetch = jest.fn(async () => ({ status: answer.status, json: async () => answer })) as any
  launch.mockReset().mockResolvedValue({ errCode: 0 })
  installed.mockResolvedValue(true)
  Object.assign(d, { user: null, wechatRouteStorage: {} })
})

describe('an enterprise with a mini program of its own', () => {
  test('opens there, and is known from then on', async () => {
    await touchRouterWechat('M1', 'home', { code: 'M1' })
    expect(launch).toHaveBeenCalledWith({ userName: 'gh_1', path: 'pages/index' })
    expect(opened).toEqual([])
    expect(d.wechatRouteStorage).toEqual({ M1index: { userName: 'gh_1', path: 'pages/index' } })
  })

  test('opens goods on the page that credits whoever has led there now', async () => {
    for (const clerk_code of ['U1', 'U2']) {
      answer.data = { mpId: 'gh_1', page: `pages/goods?clerk_code=${clerk_code}` }
      await touchRouterWechat('M1', 'event', { eventCode: 'E1', clerk_code })
    }
    expect(launch.mock.calls.map(([{ path }]) => path.slice(-2))).toEqual(['U1', 'U2'])
  })

  test.each([
    ['WeChat is missing', () => installed.mockResolvedValue(false)],
    ['WeChat refuses', () => launch.mockResolvedValue({ errCode: -2 })],
    ['WeChat fails', () => launch.mockRejectedValue(new Error('no'))],
    ['there is no such page', () => Object.assign(answer, { data: null })],
    ['the platform does not say', () => Object.assign(answer, { status: 500 })],
  ])('opens in the app when %s', async (_, prepare) => {
    prepare()
    await touchRouterWechat('M1', 'event', { eventCode: 'E1', typeCode: 'estate' })
    expect(names()).toEqual(['RealEstateGoodDetail'])
  })

  test('opens in the app when the platform takes too long to say', async () => {
    jest.useFakeTimers()
    global.fetch = jest.fn(() => new Promise(() => {})) as any
    touchRouterWechat('M1', 'home', { code: 'M1' })
    await jest.advanceTimersByTimeAsync(3000)
    jest.useRealTimers()
    expect(names()).toEqual(['GuideRealEstate'])
  })

  test('shows its cards and news in the app', async () => {
    await touchRouterWechat('M1', 'clerk', { id: '7', styleType: 'video' })
    await touchRouterWechat('M1', 'news', { newsId: 3 })
    expect(names()).toEqual(['MediaCard', 'MerchantNewsDetail'])
    expect(launch).not.toHaveBeenCalled()
  })
})

describe.each([
  [
    'goods',
    (id: string) => touchRouterWechat('M1', 'event', { eventCode: id }),
    'MerchantProduct',
    { eventCode: 'E2' },
  ],
  ['a chat', (id: string) => openChat(id), 'IMSingleChatPage', {}],
  ['a chat with an owner', (id: string) => openChatWithOwner(id), 'IMSingleChatPage', {}],
  ['the customer service', () => getCustomerMessage(), 'IMSingleChatPage', {}],
  ['a card', (id: string) => personalBusinessCardDetails({ id }), 'WorkCard', {}],
])('on a slow network, %s', (_, open, name, options) => {
  beforeEach(() => {
    d.user = { id: '1' } as User
    answer.data = { userId: '2', newId: '3' }
  })

  test('of two taps open only what the last one asked for', async () => {
    await Promise.all([open('E1'), open('E2')])
    expect(opened).toHaveLength(1)
    expect(opened).toMatchObject([{ name, options }])
  })

  test('do not open over the screen to which the user has gone meanwhile', async () => {
    const opening = open('E1')
    d.scenes = [...d.scenes]
    await opening
    expect(names()).toEqual([])
  })

  test('say after a moment that they load, and can be taken back', async () => {
    jest.useFakeTimers()
    let reply = () => {}
    global.fetch = jest.fn(
      () =>
        new Promise(done => {
          reply = () => done({ status: 200, json: async () => answer } as any)
        }),
    ) as any
    const opening = open('E1')
    await jest.advanceTimersByTimeAsync(SILENCE)
    slowOpening.state.giveUp?.()
    reply()
    await opening
    jest.useRealTimers()
    expect(slowOpening.state.giveUp).toBeNull()
    expect(names()).toEqual([])
  })
})

test('tapped goods with a video open the feed of those that have one', () => {
  const goods = (code: string, last: string) =>
    ({
      id: code,
      code,
      title: code,
      merchant: { code: 'M1' },
      fileJson: JSON.stringify({ illustration: ['a.jpg', last] }),
    }) as any
  const listData = ['b.jpg', 'b.jpg', 'c.mp4', 'd.mp4', 'e.mp4'].map((last, i) => goods(`E${i}`, last))
  openProductItem({ data: listData[3], listData, index: 3, checkVideo: true })
  openProductItem({ data: listData[0], listData, index: 0, checkVideo: true })
  expect(names()).toEqual(['ShortVideoDetailList', 'MerchantProduct'])
  expect(opened[0].options).toMatchObject({ index: 1, productLenght: 5, data: { length: 3 } })
})

test('whoever taps again on a slow line gets the first answer', async () => {
  d.user = { id: '1' } as any
  const first = openChat('7')
  let loseSecond = (_: Error) => {}
  global.fetch = jest.fn(
    () =>
      new Promise((_, reject) => {
        loseSecond = reject
      }),
  ) as any
  const second = openChat('7')
  await first
  expect(names()).toEqual(['IMSingleChatPage'])
  loseSecond(new Error('lost'))
  await second
})

test('a tap whose request is lost does not stop the next one', async () => {
  d.user = { id: '1' } as any
  const { fetch } = global
  global.fetch = jest.fn().mockRejectedValueOnce(new Error('lost')).mockImplementation(fetch)
  await Promise.all([openChat('7'), openChat('7')])
  expect(names()).toEqual(['IMSingleChatPage'])
})

test.each([
  [null, 'MerchantCheckinSelect', undefined],
  [{ status: 1, stepType: 'stepDeposit' }, 'MerchantCheckinSelect', undefined],
  [{}, 'MerchantCheckinSelect', undefined],
  [{ status: 0, stepType: 'stepDeposit' }, 'CorporateAccountInformation', '您有未支付的线下支付订单'],
  [{ status: 0, stepType: 'stepOnlineOnce' }, 'PaymentStepInfo', '您有未完成的线上支付订单'],
])('the check-in of somebody with the open step %j begins at %s', (stepInfo, name, message) => {
  d.user = { id: '1', stepInfo } as any
  merchantCheckInPage()
  expect([names(), toasts]).toEqual([[name], message ? [message] : []])
})

test.each([
  ['a shop', { pageUrl: 'merchant', pageParam: 'M1' }, ['GuideRealEstate']],
  ['no shop', { pageUrl: 'merchant' }, []],
  ['goods', { pageUrl: 'productDetail', pageParam: '{"eventCode":"E1"}' }, ['MerchantProduct']],
  ['goods that cannot be read', { pageUrl: 'productDetail', pageParam: 'E1' }, []],
  ['something for users', { pageUrl: 'learningGarden' }, ['Login']],
  ['a name of no target', { pageUrl: 'constructor' }, []],
  ['a page', { pageType: 'web', pageUrl: 'https://a.com', pageParam: '{}' }, ['Html5Advert']],
  ['a page that needs no parameters', { pageType: 'web', pageUrl: 'https://a.com' }, ['Html5Advert']],
  ['a page without its parameters', { pageType: 'web', pageUrl: 'https://a.com', pageParam: 'x' }, []],
])('an advert for %s', (_, advert, expected) => {
  adsJumpPage({ pageType: 'app', ...advert } as any)
  expect(names()).toEqual(expected)
})
