import { imSessionCache } from './imSessionCache'

const mockAsk = jest.fn()
jest.mock('../service', () => ({
  service: () => ({ HuanXinImMsgChatlist: (json: string) => mockAsk(JSON.parse(json)) }),
}))

const group = (id: string) => ({ id, type: 1 })

beforeEach(() => mockAsk.mockReset().mockResolvedValue({ success: true }))

test.each<[string, unknown, unknown[]]>([
  ['a person', { from: '7' }, [[{ id: '7', type: 0 }]]],
  ['a person in a group, as JSON text', '{"from":"7","groupId":"g"}', [[group('g')]]],
  ['several groups', { groupIds: ['a', 'b'] }, [[group('a'), group('b')]]],
  ['nobody', { groupIds: 'a' }, []],
  ['nothing readable', '{', []],
])('a message of %s', async (_, message, requests) => {
  await imSessionCache.messageAccept(message)
  expect(mockAsk.mock.calls.map(([asked]) => asked)).toEqual(requests)
})

test('a failed request is logged', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  mockAsk.mockResolvedValue({ success: false, message: '超时' })
  await imSessionCache.messageAccept({ from: '7' })
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('超时'))
})
