import { act, screen, waitFor } from '@testing-library/react-native'
import { failed, succeeded } from '../../core/answer'
import { cardCalls } from '../../core/calls/cards'
import { groupCalls } from '../../core/calls/groups'
import { emit, listen } from '../../core/events'
import { fakeNavigation, renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { keptHistoryKey } from '../../core/messenger/keptKeys'
import { createaMessageSession, getsTheMessageHistory, sendaMessage } from '../../core/messenger/messages'
import { emitHostEvent } from '../../core/native/hostEvents'
import { nextSession } from '../../core/session'
import { d, load, save } from '../../core/state'
import IMGroupChatPage from './IMGroupChatPage'

jest.mock('../../core/messenger/messages')
jest.mock('../../core/messenger/groupAvatarCache')
jest.mock('./voicePlayer', () => ({ stopSound() {} }))
jest.mock('../input/ChatInput', () => ({
  ChatInput: ({ silence }: { silence?: string }) => {
    const { Text } = require('react-native')
    return silence ? <Text>{silence}</Text> : null
  },
}))
jest.mock('./ChatSharePanel', () => ({ ChatSharePanel: () => null }))
jest.mock('../../large_list/MeasuredList', () => ({
  MeasuredList: ({ items, renderItem, keyExtractor }: any) =>
    items.map((item: any) => require('react').cloneElement(renderItem(item), { key: keyExtractor(item) })),
}))

const PARTNER_GROUP = { groupId: 'G3', name: '合伙人群', type: 3, owner: 'boss', merchantCode: 'M1' }
let memberIds: string[] | null
let mutedIds: string[]

const answer = async (url: string) => {
  if (!memberIds) return failed(400, '', '无此群信息!') as never
  const records = (ids: string[]) => ids.map(userId => ({ userId, nickname: userId }))
  const known: [{ path: string }, unknown][] = [
    [groupCalls.HuanXinImGroupInfo, { ...PARTNER_GROUP, affiliations: memberIds }],
    [groupCalls.HuanXinImGroupMembers, memberIds],
    [groupCalls.HuanXinImGroupMembersList, records(memberIds)],
    [groupCalls.HuanXinImGroupMuteList, mutedIds],
    [groupCalls.HuanXinImUserInfo, { userId: 'left', nickname: '老李' }],
    [cardCalls.im_clerk_list, records(['boss', 'clerk'])],
  ]
  const found = known.find(([{ path }]) => url.endsWith(path))
  return (found ? succeeded(found[1], '', '') : failed(404, '', '')) as never
}

const openChat = async (more?: object) => {
  renderScreen(<IMGroupChatPage data={PARTNER_GROUP as never} {...more} />, 'chat')
  await screen.findByText('(2)')
}

beforeEach(() => {
  d.user = { id: 'me' } as never
  memberIds = ['boss', 'me']
  mutedIds = []
  jest.mocked(createaMessageSession).mockResolvedValue([])
  jest.mocked(getsTheMessageHistory).mockResolvedValue({ type: 'data', list: [] })
  jest.spyOn(httpClient, 'get').mockImplementation(answer)
  jest.spyOn(httpClient, 'post').mockImplementation(answer)
})

test("a join notice in a partner group reloads its own members, not the enterprise's staff", async () => {
  await openChat()
  memberIds = ['boss', 'me', 'newcomer']
  const text = '欢迎"小满"加入群聊'
  const notice = { type: 'joinGroup', text, from: 'boss', groupId: 'G3', messageId: '1' }
  await act(async () => emitHostEvent('receiveMessage', notice))
  await screen.findByText('(3)')
  expect((await load('groupIdG3'))?.map(({ userId }) => userId)).toEqual(memberIds)
})

test.each([
  ['is announced only once it has gone out', true],
  ['that fails is marked, and not announced', false],
])('a share %s', async (_, succeeds) => {
  let finish = () => {}
  jest.mocked(sendaMessage).mockReturnValue(
    new Promise(done => {
      finish = () => done((succeeds ? { messageId: '2' } : null) as never)
    }),
  )
  await openChat({ shareData: { type: 'shopProduct', data: { title: '脐橙' } } })
  await screen.findByText('发送中...')
  expect(screen.queryByText('已发送')).toBeNull()

  await act(async () => finish())
  expect(Boolean(screen.queryByText('已发送'))).toBe(succeeds)
  expect(Boolean(screen.queryByLabelText('发送失败'))).toBe(!succeeds)
})

test.each([
  ['stay on the phone when it closes', () => {}, 1],
  ['leave the phone with a session that ends', nextSession, undefined],
])("a group chat's messages %s", async (_, end, count) => {
  const key = keptHistoryKey('G3')
  await save(key, null)
  // The service keeps what could not be sent too, but the phone's copy would show it as sent.
  const unsent = { type: 'text', text: '晚', from: 'me', groupId: 'G3', timestamp: 1 }
  jest.mocked(createaMessageSession).mockResolvedValue([{ messageId: '7', status: 3, ext: unsent }])
  await openChat()
  const word = { type: 'text', text: '早', from: 'boss', groupId: 'G3', messageId: '8' }
  await act(async () => emitHostEvent('receiveMessage', word))
  end()
  screen.unmount()
  await new Promise(setImmediate)
  expect((await load(key))?.length).toBe(count)
})

test('the list of messages hears that somebody has renamed the group', async () => {
  const heard = jest.fn()
  const stop = listen('groupNameChange', heard)
  await openChat()
  expect(heard).not.toHaveBeenCalled()
  await openChat({ data: { ...PARTNER_GROUP, name: '旧群名' } })
  expect(heard).toHaveBeenCalledTimes(1)
  stop()
})

const WORD = { type: 'text', text: '大家可以说话了', from: 'boss', groupId: 'G3', messageId: '9' }

test.each([
  ['and says so', () => emitHostEvent('receiveMessage', WORD)],
  ['while no push reached the phone', () => emit('pushesMissed')],
])('a member can write again once the owner has lifted the mute %s', async (_, hear) => {
  mutedIds = ['me']
  await openChat()
  await screen.findByText('全员禁言中')
  mutedIds = []
  await act(async () => hear())
  await waitFor(() => expect(screen.queryByText('全员禁言中')).toBeNull())
})

test('a member of whom the group keeps no record shows with the name of his account', async () => {
  memberIds = ['agent', 'me']
  const accounts: [{ path: string }, unknown][] = [
    [groupCalls.HuanXinImGroupMembersList, []],
    [groupCalls.HuanXinImUserInfo, { userId: 'agent', nickname: '小王' }],
  ]
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    const found = accounts.find(([{ path }]) => url.endsWith(path))
    return found ? (succeeded(found[1], '', '') as never) : answer(url)
  })
  await openChat()
  const word = { type: 'text', text: '早', from: 'agent', groupId: 'G3', messageId: '10' }
  await act(async () => emitHostEvent('receiveMessage', word))
  await screen.findByLabelText('小王的头像')
})

test('a group that could not be loaded is loaded when the user comes back to its chat', async () => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(failed(500, 'http.error', '') as never)
  const navigation = fakeNavigation()
  renderScreen(<IMGroupChatPage data={PARTNER_GROUP as never} />, 'chat', navigation)
  const word = { type: 'text', text: '再见', from: 'left', groupId: 'G3', messageId: '11' }
  await act(async () => emitHostEvent('receiveMessage', word))
  memberIds = ['boss', 'me', 'newcomer', 'clerk']
  jest.spyOn(httpClient, 'get').mockImplementation(answer)
  for (const covers of [true, false]) act(() => navigation.cover(covers))
  await screen.findByText('(4)')
  await screen.findByLabelText('老李的头像')
})

test('a dissolved group says so in place of its members and its input', async () => {
  await openChat()
  memberIds = null
  screen.unmount()
  renderScreen(<IMGroupChatPage data={PARTNER_GROUP as never} />, 'chat')
  await screen.findByText('该群已解散')
  expect(screen.queryByText('(2)')).toBeNull()
  expect(screen.queryByLabelText('群设置')).toBeNull()
})

test('a group that is dissolved while its chat is open says so when a message is refused', async () => {
  d.scenes = [{ key: 'chat' }] as never
  let refuse = () => {}
  jest.mocked(sendaMessage).mockReturnValue(
    new Promise(done => {
      refuse = () => done(false)
    }),
  )
  await openChat({ shareData: { type: 'shopProduct', data: { title: '脐橙' } } })
  await screen.findByText('发送中...')
  memberIds = null
  await act(async () => refuse())
  await screen.findByText('该群已解散')
  expect(screen.queryByLabelText('群设置')).toBeNull()
})
