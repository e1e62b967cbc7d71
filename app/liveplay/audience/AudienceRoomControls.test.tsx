import { act, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { d } from '../../core/state'
import { AudienceRoomControls } from './AudienceRoomControls'

jest.mock('../api', () => ({
  liveApi: {
    ImChatroomInfo: async () => ({ success: true, data: { id: '9001', owner: 'host' } }),
    chatroomAdminsList: async () => ({ success: true, data: [{ userId: 'admin' }] }),
  },
  storeApi: { getVariableconfig: async () => ({}) },
}))
jest.mock('../../core/service', () => ({ service: () => new Proxy({}, { get: () => async () => ({}) }) }))
jest.mock('../../core/native/netSocket', () => ({ joinGroup() {}, leaveGroup() {} }))
jest.mock('../../core/native/network', () => ({ watchNetwork: () => () => {} }))
jest.mock('../chat/RoomChat')
jest.mock('../files/MapPopup', () => ({}))
jest.mock('./Playback', () => ({
  Playback: class {
    choose() {}
    close() {}
  },
}))

class Room extends AudienceRoomControls {
  protected springBack() {}
  render() {
    return this.state.isPermissions && <View testID="administers" />
  }
}

test.each([
  ['admin', 1],
  ['viewer', 0],
])('a room asks for its administrators, and finds "%s" among them %d times', async (id, times) => {
  d.user = { id } as never
  const navigation = { addListener: () => () => {}, isFocused: () => true }
  render(
    <Room route={{ key: 'room', params: { userId: 'host' } } as never} navigation={navigation as never} />,
  )
  await act(async () => {})
  expect(screen.queryAllByTestId('administers')).toHaveLength(times)
})
