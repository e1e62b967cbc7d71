import { Screen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import { AudienceRoomControls } from './AudienceRoomControls'

jest.mock('../api', () => ({
  liveApi: {
    ImChatroomInfo: async () => ({ success: true, data: { id: '9001', owner: 'host' } }),
    chatroomAffiliationsCount: async () => ({}),
    chatroomAdminsList: async () => ({ success: true, data: [{ userId: 'admin' }] }),
  },
  recordingApi: { recordingPrecastNext: async () => ({}) },
  storeApi: { getVariableconfig: async () => ({}) },
}))
jest.mock('../../core/service', () => ({ service: () => new Proxy({}, { get: () => async () => ({}) }) }))
jest.mock('../../core/native/netSocket', () => ({ joinGroup() {}, leaveGroup() {} }))
jest.mock('../chat/RoomChat')
jest.mock('./Playback', () => ({
  Playback: class {
    choose() {}
    close() {}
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
