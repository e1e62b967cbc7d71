import '../../../e2e/routes/nativeFakes'
import { act, cleanup, screen } from '@testing-library/react-native'
import { followVisit } from '../../core/followVisit'
import { renderScreen } from '../../core/hooks/renderScreen'
import { emitHostEvent } from '../../core/native/hostEvents'
import { LiveGoodsPanel } from '../goods/LiveGoodsPanel'
import { openGoods } from '../goods/openGoods'
import type { Panel } from '../room/LiveRoom'
import { AudienceBottomBar } from './AudienceBottomBar'
import { LiveGiftPicker } from './LiveGiftPicker'
import LivePalyRoomView from './LivePalyRoomView'
import { SwipePages } from './SwipePages'

/** The commands that the player got: an address to play, or "stop". */
const mockPlayer: string[] = []
/** The calls that succeed. All others fail, and the screen must cope with that. */
let mockAnswers: Record<string, (asked: any) => unknown>

/** Resolves when the player has stopped. */
let mockStops: () => Promise<void>
let mockViews = 0

jest.mock('../native/liveModule', () => ({
  jsToJava: (command: string, { url = 'stop' }) => {
    mockPlayer.push(url === 'stop' || mockViews ? url : 'no view')
    return command === 'stopPlay' ? mockStops() : Promise.resolve()
  },
  ILiveView: () => {
    jest.requireActual('react').useEffect(() => {
      mockViews++
      return () => void mockViews--
    }, [])
    return null
  },
}))
jest.mock('../goods/openGoods')
jest.mock('../goods/LiveGoodsPanel', () => ({ LiveGoodsPanel: () => null }))
jest.mock('./LiveGiftPicker', () => ({ LiveGiftPicker: () => null }))
jest.mock('../../core/followVisit')
jest.mock('../../core/native/netSocket', () => ({ joinGroup() {}, leaveGroup() {} }))
jest.mock('../../core/service', () => {
  const member = (name: string) => async (asked: unknown) => ({
    success: name in mockAnswers,
    data: await mockAnswers[name]?.(asked),
  })
  return {
    service: (calls: object) => Object.fromEntries(Object.keys(calls).map(name => [name, member(name)])),
  }
})

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
const late = (data: unknown) => new Promise(done => setTimeout(done, 3000, data))
const pages = () => screen.UNSAFE_getByType(SwipePages).props
const openPanel = (panel: Panel) =>
  act(() => screen.UNSAFE_getByType(AudienceBottomBar).props.openPanel(panel))

/** Opens the room of host A, which U7 has shared. */
const openRoom = async () => {
  const shared = { data: { userCode: 'U7' }, shareData: { clerk_code: 'U7' } }
  renderScreen(<LivePalyRoomView userId="A" code="shop-A" {...shared} />, 'room')
  await pass(0)
}

const swipe = async () => {
  act(() => pages().onSwipe(1))
  await pass(0)
}

const originOfPurchase = async () => {
  openPanel('goods')
  const panel = screen.UNSAFE_getByType(LiveGoodsPanel).props
  panel.onOpen({})
  await act(async () => panel.onClose())
  return jest.mocked(openGoods).mock.lastCall![1]
}

beforeEach(() => {
  jest.useFakeTimers()
  mockPlayer.length = 0
  mockStops = async () => {}
  mockAnswers = {
    merchantLiveListAsync: () => ['A', 'B'].map(owner => ({ owner, merchantCode: `shop-${owner}` })),
    ImChatroomInfo: owner => ({ id: `room-${owner}`, owner, status: 1 }),
    ImGetPullUrl: id => `${id}.m3u8`,
    merchantInfoEvent: ({ merchantCode: code }) => ({ merchant: { code }, userCode: `clerk-of-${code}` }),
  }
})

afterEach(() => {
  cleanup()
  jest.useRealTimers()
})

test('after a swipe the visit, a purchase and a gift count for the room on the screen', async () => {
  await openRoom()
  expect(await originOfPurchase()).toMatchObject({ sceneDT: 'shop-A', clerk_node: 'U7' })
  expect(jest.mocked(followVisit).mock.lastCall![2]).toMatchObject({ higherLevelCode: 'U7' })
  await swipe()
  expect(await originOfPurchase()).toMatchObject({ sceneDT: 'shop-B', clerk_node: 'clerk-of-shop-B' })
  const visit = { merchantCode: 'shop-B', higherLevelCode: '' }
  expect(jest.mocked(followVisit).mock.lastCall![2]).toMatchObject(visit)
  openPanel('gift')
  expect(screen.UNSAFE_getByType(LiveGiftPicker).props).toMatchObject({
    hostId: 'B',
    roomId: 'room-B',
  })
})

test('a stream whose address comes after the swipe does not play in the next room', async () => {
  mockAnswers.ImGetPullUrl = id => late(`${id}.m3u8`)
  await openRoom()
  mockAnswers.ImChatroomInfo = owner => ({ id: 'room-B', owner, isPrivate: 1 })
  await swipe()
  await pass(3000)
  expect(mockPlayer).toEqual([])
})

test.each<[string, typeof mockAnswers]>([
  ['has no owner', { merchantLiveListAsync: () => [{ merchantCode: 'shop-B' }] }],
  ['is private', { ImChatroomInfo: owner => ({ id: `room-${owner}`, owner, isPrivate: +(owner === 'B') }) }],
  ['has ended', { ImGetPullUrl: id => (id === 'room-A' ? 'room-A.m3u8' : '') }],
])('a swipe to a room that %s stops the player at once, and settles', async (_state, answers) => {
  Object.assign(mockAnswers, answers)
  await openRoom()
  act(() => pages().onSwipe(1))
  expect(mockPlayer).toEqual(['room-A.m3u8', 'stop'])
  await pass(0)
  await pass(1000)
  expect(pages().isSwitching).toBe(false)
})

test('a stream starts when its view stands and the last one has stopped', async () => {
  await openRoom()
  let answer: (() => void) | undefined
  mockStops = () =>
    new Promise(done => {
      answer = done
    })
  await swipe()
  expect(mockPlayer).toEqual(['room-A.m3u8', 'stop'])
  mockStops = async () => {}
  answer!()
  await pass(0)
  expect(mockPlayer).toEqual(['room-A.m3u8', 'stop', 'room-B.m3u8'])
})

test('a closed room stops its stream, and a pending reread asks nothing', async () => {
  await openRoom()
  const data = JSON.stringify({ groupId: 'room-A', typeCode: 'recorded', pushType: 'switch' })
  act(() => emitHostEvent('MessageEvent', { data }))
  screen.unmount()
  const asked = jest.fn()
  Object.assign(mockAnswers, { ImChatroomInfo: asked, chatroomAffiliationsCount: asked })
  await pass(60_000)
  expect(asked).not.toHaveBeenCalled()
  expect(mockPlayer).toEqual(['room-A.m3u8', 'stop'])
})
