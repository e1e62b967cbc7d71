import { imNative } from '../native/im'
import { getTheSessionList } from './conversationList'
import { blockGroup, isGroupBlocked, sendaMessage } from './messages'

/** Lets the messaging service answer with this, as the success of one of its calls. */
const answers = (name: keyof typeof imNative, value: unknown) =>
  jest.spyOn(imNative, name).mockImplementation((...args: any[]) => {
    args.find(arg => typeof arg === 'function')(value)
  })

test('conversations come with ids as texts, and with numbers to count', async () => {
  const last = { text: '{"type":"text"}' }
  answers('imGetAllConversations', [
    { userId: 7, type: '1', count: '2', timestamp: '1700000000000', ...last },
    { userId: '8', type: 0, count: null },
    { userId: '9', type: '-1', count: 0 },
  ])
  expect(await getTheSessionList()).toEqual([
    { userId: '7', type: 1, count: 2, timestamp: 1_700_000_000_000, ...last },
    { userId: '8', type: 0, count: 0 },
  ])
  answers('imGetAllConversations', 'error')
  expect(await getTheSessionList()).toBeNull()
})

test.each([
  [
    { messageId: 5, text: '{}' },
    { messageId: '5', text: '{}' },
  ],
  [undefined, { messageId: undefined }],
])('a message that went out as %j counts as sent', async (record, sent) => {
  answers('imSendMessage', record)
  expect(await sendaMessage('{}', '7', 0)).toEqual(sent)
})

test('a group is blocked while the service says 1, in whatever type', async () => {
  for (const [state, isBlocked] of [
    ['1', true],
    [1, true],
    ['0', false],
  ]) {
    answers('imGetGroupSpecification', state)
    expect(await isGroupBlocked('g')).toBe(isBlocked)
  }
  const block = answers('imBlockGroup', undefined)
  expect(await blockGroup('g', true)).toBe(true)
  expect(block.mock.calls[0].slice(0, 2)).toEqual(['g', true])
})
