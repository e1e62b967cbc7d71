import '../../../e2e/routes/nativeFakes'
import { act, cleanup, fireEvent, screen } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { dialogs } from '../../core/dialog'
import { emit, listen } from '../../core/events'
import { fakeNavigation, renderScreen } from '../../core/hooks/renderScreen'
import { emitHostEvent } from '../../core/native/hostEvents'
import { permissions } from '../../core/native/permissions'
import { d } from '../../core/state'
import { LiveAnchorHeader } from '../header/LiveAnchorHeader'
import { PUSH_STATUS } from '../native/contract'
import { UNLIMITED } from '../rules/timeTexts'
import type { HostParams } from './hostRoom'
import LivePushRoomView from './LivePushRoomView'

/** The commands that the live module has received, in their order. */
const mockCommands: string[] = []
/** The calls that succeed. All others fail, and the screen must cope with that. */
let mockAnswers: Record<string, unknown>
let mockBackKey: () => boolean

jest.mock('../native/liveModule', () => ({
  jsToJava: async (command: string) => void mockCommands.push(command),
  ILivePushView: () => null,
}))
let mockAwake = 0
jest.mock('../../core/stayAwake', () => ({
  stayAwake() {
    mockAwake++
    return () => void mockAwake--
  },
}))
jest.mock('../../core/native/netSocket', () => ({ joinGroup() {}, leaveGroup() {} }))
jest.mock('../../core/native/backKey', () => ({
  onBackKey: (handler: () => boolean) => {
    mockBackKey = handler
    return () => {}
  },
}))
jest.mock('../../core/service', () => {
  const member = (name: string) => async () => ({ success: name in mockAnswers, data: mockAnswers[name] })
  return {
    service: (calls: object) => Object.fromEntries(Object.keys(calls).map(name => [name, member(name)])),
  }
})

const ROOM = { id: '9001', owner: '1002', merchantCode: 'M1', timePack: UNLIMITED }
const closed = jest.fn()
listen('NavView', ({ func }) => func === 'popFrom' && closed())

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

const happen = async (event: () => unknown) => {
  act(() => void event())
  await pass(0)
}

const command = (record: object) =>
  happen(() => emitHostEvent('MessageEvent', { data: JSON.stringify({ groupId: ROOM.id, ...record }) }))

const tap = async (label: string) => {
  // A control ignores a tap that follows the last one too soon.
  await pass(2000)
  await happen(() => fireEvent.press(screen.queryByLabelText(label) ?? screen.getByText(label)))
}

let navigation: ReturnType<typeof fakeNavigation>

const openRoom = async () => {
  d.scenes = [{ key: 'room' }] as never
  navigation = fakeNavigation()
  renderScreen(<LivePushRoomView {...({ data: ROOM } as unknown as HostParams)} />, 'room', navigation)
  await pass(0)
  expect(mockCommands.splice(0)).toContain('startPreview')
}

const goOnAir = async () => {
  await openRoom()
  await tap('开始直播')
  await happen(() => emitHostEvent('onPushEvent', { status: PUSH_STATUS.started }))
  expect(mockCommands.splice(0)).toContain('startPush')
}

const closeWhileRecording = async () => {
  await goOnAir()
  await happen(() => screen.UNSAFE_getByType(LiveAnchorHeader).props.recording.onRecording(true))
  await tap('关闭直播间')
  await tap('确定关闭')
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(AppState.addEventListener).mockClear()
  mockCommands.length = 0
  closed.mockClear()
  mockAnswers = { ImChatroomInfo: ROOM, ImGetPushUrl: 'ws://platform/push', recordingTaskStop: null }
})

afterEach(() => {
  // Unmounting shows a toast, whose timer must be a fake one too.
  cleanup()
  jest.useRealTimers()
})

test.each<[string, boolean, () => Promise<unknown>]>([
  ['runs', true, async () => {}],
  ['is paused', false, () => tap('暂停直播')],
  ['has run out of time', false, () => command({ typeCode: 'timeout' })],
  ['was closed to watch a recording', false, () => happen(() => emit('liveClose', { type: 'check' }))],
  [
    'is banned',
    false,
    () => {
      mockAnswers.ImChatroomInfo = { ...ROOM, status: 2, reason: '违规宣传' }
      return command({ typeCode: 'recorded', pushType: 'banned' })
    },
  ],
])('a reconnect starts a push that %s again: %s', async (_state, restarts, reach) => {
  await goOnAir()
  await reach()
  await happen(() => emitHostEvent('NetStatusEvent', 0))
  expect(mockCommands.includes('startPush')).toBe(restarts)
})

test('the back key closes an open panel, else it asks before it closes the room', async () => {
  await goOnAir()
  await tap('商品')
  const back = () => happen(() => expect(mockBackKey()).toBe(true))
  await back()
  expect(screen.queryByText('全部商品')).toBeNull()
  expect(screen.queryByText('确定关闭')).toBeNull()
  await back()
  expect(mockCommands).toEqual([])
  expect(closed).not.toHaveBeenCalled()
  await tap('确定关闭')
  expect(closed).toHaveBeenCalledTimes(1)
})

test('a new cover stands over the room once it has passed its review', async () => {
  mockAnswers.ImChatroomInfo = { ...ROOM, bgUrl: 'old.png', auditStatus: 0 }
  await openRoom()
  const cover = () => screen.UNSAFE_getByType(LiveAnchorHeader).props.chatroom.bgUrl
  expect(cover()).toBe('old.png')
  mockAnswers.ImChatroomInfo = { ...ROOM, bgUrl: 'new.png', auditStatus: 1 }
  await pass(30_000)
  expect(cover()).toBe('new.png')
})

test('a host who broadcasts from a computer can leave his room on the phone', async () => {
  mockAnswers.ImChatroomInfo = { ...ROOM, status: 1 }
  await openRoom()
  await tap('关闭直播间')
  await tap('确定关闭')
  expect(closed).toHaveBeenCalledTimes(1)
})

test.each<[string, number[], boolean]>([
  ['only looks for a ban at status 10', [PUSH_STATUS.started, PUSH_STATUS.ban], true],
  ['is on air when the push has started after all', [PUSH_STATUS.failed, PUSH_STATUS.started], true],
  ['is off the air after a failure', [PUSH_STATUS.started, PUSH_STATUS.failed], false],
])('the room %s', async (_, statuses, isOnAir) => {
  await openRoom()
  await tap('开始直播')
  for (const status of statuses) await happen(() => emitHostEvent('onPushEvent', { status }))
  expect(Boolean(screen.queryByLabelText('暂停直播'))).toBe(isOnAir)
  expect(mockCommands).not.toContain('stopPush')
})

test('a host whose minutes are used up can start after an upgrade', async () => {
  mockAnswers.ImChatroomInfo = { ...ROOM, timePack: 60, liveDuration: 60 }
  await openRoom()
  await tap('开始直播')
  expect(mockCommands).not.toContain('startPush')
  mockAnswers.ImChatroomInfo = ROOM
  await happen(() => emit('merchantUpgrade'))
  await tap('开始直播')
  expect(mockCommands).toContain('startPush')
})

test('a paused push that fails and starts again stays paused', async () => {
  await goOnAir()
  await tap('暂停直播')
  for (const status of [PUSH_STATUS.failed, PUSH_STATUS.started])
    await happen(() => emitHostEvent('onPushEvent', { status }))
  expect(screen.getByText('直播已暂停')).toBeTruthy()
})

const turn = (state: 'background' | 'active') =>
  happen(() => {
    for (const [, hear] of jest.mocked(AppState.addEventListener).mock.calls) hear(state)
  })

test('viewers see a still picture while the host takes a call, also when the push starts anew meanwhile', async () => {
  await goOnAir()
  await turn('background')
  expect(mockCommands.splice(0)).toEqual(['pausePusher'])
  await happen(() => emitHostEvent('NetStatusEvent', 0))
  expect(mockCommands.splice(0)).toEqual(['startPush', 'setVideoQuality', 'pausePusher'])
  await turn('active')
  expect(mockCommands.sort()).toEqual(['resumePusher', 'startPreview'])
})

test('a broadcast that the host has paused stays so after a call', async () => {
  await goOnAir()
  await tap('暂停直播')
  await turn('background')
  await turn('active')
  expect(mockCommands).toEqual(['pausePusher', 'startPreview'])
})

test('behind another screen the phone stays awake for a room on air, and for no other', async () => {
  await openRoom()
  const cover = (covers: boolean) => happen(() => navigation.cover(covers))
  await cover(true)
  expect(mockAwake).toBe(0)
  await cover(false)
  await tap('开始直播')
  await cover(true)
  expect(mockAwake).toBeGreaterThan(0)
  screen.unmount()
  expect(mockAwake).toBe(0)
})

test('the camera is off while a recording plays, and each new view of it gets its own command', async () => {
  await openRoom()
  const play = (recordingUrl: string) => {
    mockAnswers.ImChatroomInfo = { ...ROOM, recordingUrl }
    return happen(() => emit('ChangeLivePassword'))
  }
  await play('http://platform/1.mp4')
  expect(mockCommands.splice(0)).toEqual(['stopPreview'])
  await play('')
  expect(mockCommands).toEqual(['startPreview'])
})

test('a room that never went on air releases the camera when it goes', async () => {
  await openRoom()
  screen.unmount()
  expect(mockCommands).toContain('stopPreview')
})

test('a host who has refused the camera is told, and seen once he has allowed it in the settings', async () => {
  jest.spyOn(permissions, 'ask').mockResolvedValueOnce(['camera'])
  await openRoom()
  expect(dialogs().map(({ title }) => title)).toContain('相机权限被禁止')
  await turn('active')
  expect(mockCommands).toEqual(['startPreview'])
})

test('closing waits 8 s for a recording that is never saved', async () => {
  await closeWhileRecording()
  expect(mockCommands).toEqual(['stopPush', 'stopPreview'])
  await pass(7999)
  expect(closed).not.toHaveBeenCalled()
  await pass(1)
  expect(closed).toHaveBeenCalledTimes(1)
})

test('a recording that is saved in time closes the room at once, and only once', async () => {
  await closeWhileRecording()
  await command({ typeCode: 'recording' })
  expect(closed).toHaveBeenCalledTimes(1)
  await pass(8000)
  expect(closed).toHaveBeenCalledTimes(1)
})
