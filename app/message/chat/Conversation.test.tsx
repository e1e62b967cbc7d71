import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, render } from '@testing-library/react-native'
import { failed, succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { messageBody } from '../../core/messenger/envelope'
import { files } from '../../core/native/files'
import { imNative } from '../../core/native/im'
import { uploadFile } from '../../core/objectStorage/upload'
import { d } from '../../core/state'
import { NO_ROOM } from '../../core/storage'
import type { ImMessageRecord } from '../../core/types/im'
import type { User } from '../../core/types/user'
import { ChatMessageList } from './ChatMessageList'
import { Conversation } from './Conversation'
import { type Chat, ChatContext } from './chatContext'

jest.mock('../../large_list/MeasuredList', () => ({
  MeasuredList: ({ items, renderItem, keyExtractor }: any) =>
    items.map((item: any) => require('react').cloneElement(renderItem(item), { key: keyExtractor(item) })),
}))

jest.mock('../../core/objectStorage/upload', () => ({ uploadFile: jest.fn() }))

const text = (messageId: string, more: object = {}) => ({
  type: 'text',
  text: messageId,
  from: 'peer',
  messageId,
  ...more,
})
const record = (messageId: string, more?: object): ImMessageRecord => ({
  messageId,
  ext: text(messageId, more),
})
const textsOf = ({ messages }: Conversation) => messages.map(({ envelope }) => envelope.text)

let sent: jest.SpyInstance

beforeEach(() => {
  d.user = { id: 'me' } as User
  jest.spyOn(imNative, 'imMarkAllMessagesAsRead').mockImplementation()
  sent = jest.spyOn(imNative, 'imSendMessage').mockClear()
  sent.mockImplementation((json, _id, _type, success, failure) =>
    json.includes('bad') ? failure('300') : success({ messageId: 'sent' }),
  )
})

test.each<[string, 0 | 1, unknown, number]>([
  ['the peer', 0, text('1'), 1],
  ['the peer, as JSON text', 0, JSON.stringify(text('1')), 1],
  ['the peer, in a record', 0, { messageId: 1, text: JSON.stringify(text('', { timestamp: 1 })) }, 1],
  ['a third person', 0, text('1', { from: 'other' }), 0],
  ['the peer in a group', 0, text('1', { groupId: 'g' }), 0],
  ['the peer in a live room', 0, text('1', { chatroomId: '9001' }), 0],
  ['several groups at once', 1, text('1', { groupIds: ['x', 'peer'] }), 1],
  ['nothing readable', 0, '{', 0],
])('a message of %s, delivered twice', (_, chatType, payload, shown) => {
  const chat = new Conversation('peer', chatType)
  chat.receive(payload)
  chat.receive(payload)
  expect(chat.messages).toHaveLength(shown)
})

test('a late history keeps what came, failed or was recalled meanwhile', async () => {
  const chat = new Conversation('peer', 0)
  chat.receive(text('3'))
  chat.remove('2')
  await chat.outbox.send(messageBody({ type: 'text', text: 'bad' }))
  await chat.outbox.send(messageBody({ type: 'text', text: 'good' }))
  chat.merge(['3', '2', '1'].map(id => record(id)))
  expect(textsOf(chat)).toEqual(['1', '3', 'bad', 'good'])
  expect(chat.messages.slice(2).map(({ state }) => state)).toEqual(['sendFailure', 'sendSuccessful'])
  expect(sent.mock.calls[1][0]).not.toContain('messageLoad')
})

test.each([
  ['has since grown and lost a message', ['1', '2', '3'], ['2', '4', '5'], ['1', '2', '4', '5', 'live']],
  ['ends before the newest page begins', ['1', '2'], ['8', '9'], ['8', '9', 'live']],
  ['cannot be renewed', ['1', '2'], [], ['1', '2', 'live']],
])('a history from the opener that %s', async (_, passed, newest, shown) => {
  jest.spyOn(imNative, 'imCreateConversation').mockImplementation((_id, _type, success) => success())
  let answer = () => {}
  jest.spyOn(imNative, 'imGetChatHistory').mockImplementation((_id, _start, _count, success) => {
    answer = () => success(newest.map(id => record(id)).reverse())
  })
  const chat = new Conversation(
    'seller',
    0,
    passed.map(id => record(id)),
  )
  const opened = chat.open()
  chat.receive(text('live', { from: 'seller' }))
  expect(textsOf(chat)).toEqual([...passed, 'live'])
  answer()
  await opened
  expect(textsOf(chat)).toEqual(shown)
})

test('a message that arrived without its id gets it from the history, and can be recalled', () => {
  const chat = new Conversation('peer', 0)
  const sentAt = { timestamp: 1_700_000_000_000, messageId: undefined }
  for (const words of ['1', '2']) chat.receive(JSON.stringify({ ...text(words), ...sentAt }))
  chat.merge(['2', '1'].map(id => ({ messageId: id, ext: { ...text(id), ...sentAt } })))
  expect(textsOf(chat)).toEqual(['1', '2'])
  chat.remove('1')
  expect(textsOf(chat)).toEqual(['2'])
})

test('what has failed is there at the next opening, until it goes out', async () => {
  jest.spyOn(imNative, 'imCreateConversation').mockImplementation((_id, _type, success) => success())
  jest
    .spyOn(imNative, 'imGetChatHistory')
    .mockImplementation((_id, _start, _count, success) =>
      success([record('2', { timestamp: Date.now() + 1000 })]),
    )
  const reopened = async () => {
    const chat = new Conversation('friend', 0)
    await chat.open()
    return chat
  }
  const first = new Conversation('friend', 0)
  await Promise.all(
    ['bad', 'bad too'].map(words => first.outbox.send(messageBody({ type: 'text', text: words }))),
  )
  let answer = () => {}
  sent.mockImplementationOnce((_json, _id, _type, _success, failure) => {
    answer = () => failure('300')
  })
  first.outbox.send(messageBody({ type: 'text', text: 'bad and slow' }))

  const second = await reopened()
  expect(textsOf(second)).toEqual(['bad', 'bad too', '2', 'bad and slow'])
  expect(second.messages.map(({ state }) => state)).toEqual([
    'sendFailure',
    'sendFailure',
    'sendSuccessful',
    'send',
  ])
  await act(async () => answer())
  expect(second.messages[3].state).toBe('sendFailure')

  sent.mockImplementation((_json, _id, _type, success) => success({ messageId: '3' }))
  second.outbox.discard(second.messages[1])
  await second.outbox.sendAgain(second.messages[0])
  expect(textsOf(second)).toEqual(['2', 'bad and slow', 'bad'])
  expect(textsOf(await reopened())).toEqual(['bad and slow', '2'])
})

test.each([
  ['did arrive', true, 1],
  ['did not', false, 2],
])('of a message without an answer that %s, the other side reads one', async (_, arrives, sendings) => {
  const history: ImMessageRecord[] = []
  jest
    .spyOn(imNative, 'imGetChatHistory')
    .mockImplementation((_id, _start, _count, success) => success([...history]))
  sent.mockImplementationOnce((json, _id, _type, _success, failure) => {
    if (arrives) history.push({ messageId: '7', ext: JSON.parse(json) })
    failure('300')
  })
  const chat = new Conversation('lost', 0)
  await chat.outbox.send(messageBody({ type: 'text', text: 'once' }))
  expect(await chat.outbox.sendAgain(chat.messages[0])).toBe(true)
  expect(chat.messages).toMatchObject([
    { state: 'sendSuccessful', messageId: arrives ? '7' : 'sent', envelope: { text: 'once' } },
  ])
  expect(sent).toHaveBeenCalledTimes(sendings)
  const later = new Conversation('lost', 0)
  await later.open()
  expect(later.messages.some(({ state }) => state === 'sendFailure')).toBe(false)
})

test('a message that a full phone can neither send nor keep says so', async () => {
  const write = jest.mocked(AsyncStorage.setItem)
  const writes = write.getMockImplementation()
  write.mockRejectedValue(new Error('full'))
  const told: string[] = []
  const stop = listen('toast', ({ message }) => told.push(message))
  const chat = new Conversation('full', 0)
  for (const words of ['good', 'bad']) await chat.outbox.send(messageBody({ type: 'text', text: words }))
  await act(async () => {})
  expect(told).toEqual([NO_ROOM])
  stop()
  write.mockImplementation(writes)
})

test('a refused message says why, also when the chat is opened again', async () => {
  jest.spyOn(imNative, 'imCreateConversation').mockImplementation((_id, _type, success) => success())
  jest
    .spyOn(imNative, 'imGetChatHistory')
    .mockImplementation((_id, _start, _count, success) => success([record('1')]))
  sent.mockImplementationOnce((_json, _id, _type, _success, failure) => failure('215'))
  const chat = new Conversation('muted', 1)
  await chat.outbox.send(messageBody({ type: 'text', text: 'may I?' }))
  const later = new Conversation('muted', 1)
  await later.open()
  expect([chat.messages[0], later.messages.at(-1)].map(one => one?.refusal)).toEqual([
    '你已被禁言',
    '你已被禁言',
  ])

  await chat.outbox.sendAgain(chat.messages[0])
  expect(chat.messages[0]).toMatchObject({ state: 'sendSuccessful', refusal: undefined })
})

describe('beside a service that saves each message before it sends it', () => {
  let stored: ImMessageRecord[]
  /** Ends the oldest sending that still runs. */
  let end: ((isSent: boolean) => void)[]

  beforeEach(() => {
    stored = []
    end = []
    jest.spyOn(imNative, 'imCreateConversation').mockImplementation((_id, _type, success) => success())
    jest
      .spyOn(imNative, 'imGetChatHistory')
      .mockImplementation((_id, start, _count, success) => success(start ? [] : [...stored].reverse()))
    sent.mockImplementation((json, _id, _type, success, failure) => {
      const saved: ImMessageRecord = { messageId: `own${stored.length}`, text: json, status: 1 }
      stored.push(saved)
      end.push(isSent => {
        saved.status = isSent ? 2 : 3
        if (isSent) success(saved)
        else failure('300')
      })
    })
  })

  const settled = () => act(() => new Promise(setImmediate))
  const opened = async (id: string) => {
    const chat = new Conversation(id, 0)
    await chat.open()
    return chat
  }
  const seen = ({ messages }: Conversation) => messages.map(({ envelope, state }) => [envelope.text, state])
  const send = async (chat: Conversation, words: string) => {
    chat.outbox.send(messageBody({ type: 'text', text: words }))
    await settled()
  }

  test.each([
    [true, 'sendSuccessful'],
    [false, 'sendFailure'],
  ])('a chat that is opened again hears how a sending ended: %s', async (isSent, state) => {
    const id = `left ${isSent}`
    await send(await opened(id), '在吗')
    const again = await opened(id)
    expect(seen(again)).toEqual([['在吗', 'send']])
    end[0](isSent)
    await settled()
    expect(seen(again)).toEqual([['在吗', state]])
  })

  test('a message gets its final id when it has been sent, and shows once where its chat was opened meanwhile', async () => {
    await send(await opened('renamed'), '在吗')
    const again = await opened('renamed')
    const stop = listen('messageSent', message => again.add(message.record))
    stored[0].messageId = 'final'
    end[0](true)
    await settled()
    stop()
    expect(again.messages).toMatchObject([{ messageId: 'final', state: 'sendSuccessful' }])
  })

  test('what was being sent when the phone closed the app has failed', async () => {
    stored = [{ ...record('1', { from: 'me', timestamp: 1 }), status: 1 }]
    expect(seen(await opened('closed'))).toEqual([['1', 'sendFailure']])
  })

  test('a message that failed shows once when it was sent again, and never when it was deleted', async () => {
    const chat = await opened('twice')
    for (const words of ['要', '不要']) {
      await send(chat, words)
      end.pop()?.(false)
      await settled()
    }
    const [wanted, unwanted] = (await opened('twice')).messages
    chat.outbox.discard(unwanted)
    chat.outbox.sendAgain(wanted)
    await settled()
    end.pop()?.(true)
    await settled()
    expect(seen(await opened('twice'))).toEqual([['要', 'sendSuccessful']])
  })
})

test('a recording that could not be uploaded waits outside of the cache', async () => {
  jest.spyOn(imNative, 'imCreateConversation').mockImplementation((_id, _type, success) => success())
  jest.spyOn(imNative, 'imGetChatHistory').mockImplementation((_id, _start, _count, success) => success([]))
  const upload = jest.mocked(uploadFile).mockResolvedValue(failed(500, '', '上传错误'))
  jest.spyOn(files, 'keep').mockImplementation(async uri => uri.replace('cache', 'kept'))
  const forget = jest.spyOn(files, 'forget').mockImplementation(uri => Boolean(uri?.includes('kept')))
  const chat = new Conversation('voice', 0)
  await chat.outbox.send(messageBody({ type: 'audio', text: 'file:///cache/1.aac', duration: 3 }))
  const later = new Conversation('voice', 0)
  await later.open()
  expect(later.messages).toMatchObject([{ state: 'sendFailure', localFile: 'file:///kept/1.aac' }])

  upload.mockResolvedValue(succeeded({ oss: 'http://platform/1.aac' } as never, '', ''))
  await later.outbox.sendAgain(later.messages[0])
  expect(later.messages).toMatchObject([{ state: 'sendSuccessful', localFile: undefined }])
  expect(forget).toHaveBeenCalledWith('file:///kept/1.aac')
})

test('a received message that claims to be pending is neither sent nor local', () => {
  const chat = new Conversation('peer', 0)
  chat.receive(
    text('1', {
      type: 'image',
      text: [{ uri: 'file:///secret.jpg' }],
      messageLoad: 'send',
      audioLoading: true,
    }),
  )
  expect(chat.messages[0]).toMatchObject({ state: 'sendSuccessful' })
  expect([chat.messages[0].localFile, chat.messages[0].envelope.audioLoading, sent.mock.calls]).toEqual([
    undefined,
    undefined,
    [],
  ])
})

test('one red envelope shows once, whichever way it comes', () => {
  const wrapped = { type: 'redEnvelope', groupId: 'g', text: JSON.stringify({ relationCode: 'R' }) }
  const chat = new Conversation('g', 1, [record('1', wrapped), record('2', wrapped)])
  chat.receive(text('3', wrapped))
  chat.add({ ext: { type: 'redEnvelope', relationCode: 'R' } })
  expect(chat.messages.map(({ messageId }) => messageId)).toEqual(['2'])
})

test('an arriving message draws no old row again', () => {
  const conversation = new Conversation(
    'peer',
    0,
    ['1', '2', '3'].map(id => record(id)),
  )
  const senderOf = jest.fn(() => ({ name: '对方' }))
  const chat = { senderOf, actions: {} } as unknown as Chat
  const list = () => (
    <ChatContext value={chat}>
      <ChatMessageList messages={conversation.messages} older="allLoaded" onLoadOlder={() => {}} />
    </ChatContext>
  )
  const { rerender } = render(list())
  conversation.receive(text('4'))
  rerender(list())
  expect(senderOf).toHaveBeenCalledTimes(4)
})
