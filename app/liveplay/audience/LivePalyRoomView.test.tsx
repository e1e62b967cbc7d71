import '../../../e2e/routes/nativeFakes'
import { act, screen } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import { emitHostEvent } from '../../core/native/hostEvents'
import LivePalyRoomView from './LivePalyRoomView'

const mockPlayerDrawn = jest.fn()
const mockCommands: string[] = []
jest.mock('../native/liveModule', () => ({
  jsToJava: async (command: string) => void mockCommands.push(command),
  ILiveView: () => void mockPlayerDrawn(),
}))
jest.mock('../../core/native/netSocket', () => ({ joinGroup() {}, leaveGroup() {} }))
let mockIsOffline = false
// The room is on air. All other calls fail, and the screen must cope with that.
jest.mock('../../core/service', () => {
  const answers: Record<string, unknown> = {
    ImChatroomInfo: { id: '9001', owner: '1002', status: 1 },
    ImGetPullUrl: 'http://platform/index.m3u8',
  }
  const member = (name: string) => async () =>
    mockIsOffline
      ? { success: false, resultCode: 'http.error', message: '' }
      : { success: name in answers, data: answers[name] }
  return {
    service: (calls: object) => Object.fromEntries(Object.keys(calls).map(name => [name, member(name)])),
  }
})

afterEach(() => jest.useRealTimers())

const happen = async (event: () => unknown) => {
  act(() => void event())
  await act(() => jest.advanceTimersByTimeAsync(1000))
}

test('a stream rests behind other apps, and comes back with the network', async () => {
  jest.useFakeTimers()
  jest.mocked(AppState.addEventListener).mockClear()
  const turn = (state: 'background' | 'active') =>
    happen(() => {
      for (const [, hear] of jest.mocked(AppState.addEventListener).mock.calls) hear(state)
    })
  renderScreen(<LivePalyRoomView userId="1002" code="" />, 'room')
  await happen(() => {})
  expect(mockCommands.splice(0)).toEqual(['startPlay'])
  await turn('background')
  expect(mockCommands.splice(0)).toEqual(['stopPlay'])
  await turn('active')
  expect(mockCommands.splice(0)).toEqual(['startPlay'])

  await happen(() => emitHostEvent('onPlayEvent', { status: 4 }))
  expect(screen.getByText('直播已结束')).toBeTruthy()
  await happen(() => emitHostEvent('NetStatusEvent', 0))
  expect(screen.queryByText('直播已结束')).toBeNull()
  expect(mockCommands.splice(0)).toEqual(['stopPlay', 'startPlay'])

  // The host has locked the room, which asks for its password once it is read again.
  const change = JSON.stringify({ typeCode: 'recorded', pushType: 'switch', groupId: '9001' })
  await happen(() => emitHostEvent('MessageEvent', { data: change }))
  await happen(() => emitHostEvent('onPlayEvent', { status: 4 }))
  expect(screen.queryByText('直播已结束')).toBeNull()
  await act(() => jest.advanceTimersByTimeAsync(5000))
  expect(mockCommands.splice(0)).toEqual(['stopPlay', 'startPlay'])

  // A phone that wakes up finds its network a moment later than the user.
  await turn('background')
  mockIsOffline = true
  await turn('active')
  expect(screen.getByText('直播已结束')).toBeTruthy()
  mockIsOffline = false
  await happen(() => emitHostEvent('NetStatusEvent', 0))
  expect(mockCommands.splice(0)).toEqual(['stopPlay', 'startPlay'])
})

test('a room that was opened without a network plays once there is one', async () => {
  jest.useFakeTimers()
  mockCommands.length = 0
  mockIsOffline = true
  renderScreen(<LivePalyRoomView userId="1002" code="" />, 'room')
  await happen(() => {})
  expect(screen.getByText('直播已结束')).toBeTruthy()
  mockIsOffline = false
  await happen(() => emitHostEvent('NetStatusEvent', 0))
  expect(mockCommands).toEqual(['startPlay'])
})

test('1,000 messages in 20 s do not draw the player again', async () => {
  jest.useFakeTimers()
  renderScreen(<LivePalyRoomView userId="1002" code="" />, 'room')
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(mockPlayerDrawn).toHaveBeenCalled()

  mockPlayerDrawn.mockClear()
  for (let n = 0; n < 1000; n++) {
    act(() => {
      emitHostEvent('receiveMessage', {
        chatroomId: '9001',
        type: 'text',
        text: `第${n}条`,
        messageId: `m${n}`,
      })
      jest.advanceTimersByTime(20)
    })
  }
  expect(screen.getByText(/第999条/)).toBeTruthy()
  expect(mockPlayerDrawn).not.toHaveBeenCalled()
}, 120_000)
