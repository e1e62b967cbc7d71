import { failed } from '../../core/answer'
import { Screen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import { liveApi, storeApi } from '../api'
import { AudienceRoomControls } from './AudienceRoomControls'

jest.mock('../api', () => ({
  liveApi: {
    ImChatroomInfo: async () => ({ success: true, data: { id: '9001', owner: 'host' } }),
    chatroomAffiliationsCount: async () => ({}),
    getProduct_agent_relationstorelist: async () => ({
      success: true,
      data: [{ merchant: { code: 'own' }, eventNum: 1 }],
    }),
    chatroomAdminsList: async () => ({ success: true, data: [{ userId: 'admin' }] }),
  },
  recordingApi: { recordingPrecastNext: async () => ({}) },
  storeApi: {
    getVariableconfig: async () => ({}),
    clerk_apply_check_status: async () => ({ success: true, data: -1 }),
    merchantInfoEvent: async ({ merchantCode: code }: { merchantCode: string }) => ({
      success: true,
      data: { merchant: { code }, userCode: `owner of ${code}` },
    }),
  },
}))
jest.mock('../../core/service', () => ({ service: () => new Proxy({}, { get: () => async () => ({}) }) }))
jest.mock('../../core/native/netSocket', () => ({ joinGroup() {}, leaveGroup() {} }))
jest.mock('../../core/followVisit')
jest.mock('../chat/RoomChat')
jest.mock('./Playback', () => ({
  Playback: class {
    choose() {}
    close() {}
    onNetworkBack() {}
  },
}))

test.each([
  ['admin', true],
  ['viewer', false],
])('a room asks for its administrators, and finds "%s" among them: %s', async (id, isAdmin) => {
  d.user = { id } as never
  const room = new AudienceRoomControls(new Screen('room'), { userId: 'host', code: '' })
  room.open()
  await new Promise(done => setTimeout(done))
  expect(room.state).toMatchObject({ chatroom: { id: '9001' }, isAdmin })
})

test.each([
  [{ channelCode: 'agent' }, 'agent'],
  [{ channelCode: 'brand' }, 'own'],
  [undefined, 'own'],
])('a room that was shared with %j shows the goods of the shop "%s"', async (shareData, code) => {
  d.user = { id: 'viewer' } as never
  const room = new AudienceRoomControls(new Screen('room'), { userId: 'host', code: 'brand', shareData })
  await room.loadEnterprise()
  await new Promise(done => setTimeout(done))
  expect(room.state).toMatchObject({ relations: { selected: { code } }, storeUserCode: `owner of ${code}` })
})

test.each([
  ['once there is one', (room: AudienceRoomControls) => room.onNetworkStatus(0)],
  ['with a tap on 刷新', (room: AudienceRoomControls) => room.retry()],
])('a room that was opened without a network gets its head %s', async (_, act) => {
  const lost = failed(0, 'http.error', '')
  const answer = jest.spyOn(storeApi, 'merchantInfoEvent').mockResolvedValueOnce(lost)
  const room = new AudienceRoomControls(new Screen('room'), { userId: 'host', code: 'brand' })
  await room.loadEnterprise()
  expect(room.state).toMatchObject({ enterprise: null, lacksEnterprise: true })
  act(room)
  await new Promise(done => setTimeout(done))
  expect(room.state).toMatchObject({ enterprise: { code: 'brand' }, lacksEnterprise: false })
  answer.mockRestore()
})

test('a viewer who has looked at 直播详情 still buys from the shop that he has chosen', async () => {
  d.user = { id: 'viewer' } as never
  const room = new AudienceRoomControls(new Screen('room'), { userId: 'host', code: 'brand' })
  await room.loadEnterprise()
  room.selectStore({ code: 'other' } as never)
  await room.loadCollected()
  await new Promise(done => setTimeout(done))
  const chosen = { relations: { selected: { code: 'other' } }, storeUserCode: 'owner of other' }
  expect(room.state).toMatchObject(chosen)
})

test.each([false, true])(
  'a viewer gets to the goods once his own shop is known, also after a login: %s',
  async signsIn => {
    const room = new AudienceRoomControls(new Screen('room'), { userId: 'host', code: 'brand' })
    if (signsIn) {
      d.user = null
      await room.loadEnterprise()
    }
    d.user = { id: 'viewer' } as never
    if (signsIn) room.enter()
    const opening = room.openGoods()
    expect(room.state.panels).toEqual([])
    await opening
    expect(room.state).toMatchObject({ panels: ['goods'], relations: { selected: { code: 'own' } } })
  },
)

describe('a viewer with a shop of his own, after a failed request', () => {
  const lost = failed(0, 'http.error', '')
  const enter = () => {
    d.user = { id: 'viewer' } as never
    return new AudienceRoomControls(new Screen('room'), { userId: 'host', code: 'brand' })
  }

  test('shares the room for that shop, and can share it while the shop is not to be had', async () => {
    const room = enter()
    jest
      .spyOn(liveApi, 'getProduct_agent_relationstorelist')
      .mockResolvedValueOnce(lost)
      .mockResolvedValueOnce(lost)
    await room.loadEnterprise()
    await room.share()
    expect(room.state).toMatchObject({ panels: ['share'], isWaiting: false, relations: { selected: null } })
    room.closePanel('share')
    await room.share()
    expect(room.state).toMatchObject({ panels: ['share'], relations: { selected: { code: 'own' } } })
  })

  test('buys from its owner', async () => {
    const room = enter()
    await room.loadEnterprise()
    await new Promise(done => setTimeout(done))
    jest.spyOn(storeApi, 'merchantInfoEvent').mockResolvedValueOnce(lost)
    room.selectStore({ code: 'other' } as never)
    await new Promise(done => setTimeout(done))
    expect(room.state.storeUserCode).toBe('')
    expect(await room.needStoreUser()).toBe(true)
    expect(room.state.storeUserCode).toBe('owner of other')
  })
})
