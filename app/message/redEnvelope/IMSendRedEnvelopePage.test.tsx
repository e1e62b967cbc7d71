import '../../../e2e/routes/nativeFakes'
import { act, render, screen } from '@testing-library/react-native'
import IMSendRedEnvelopePage from './IMSendRedEnvelopePage'

const mockAsk = jest.fn()
jest.mock('../../wallet/pay/PayTypeCashier', () => ({ PayTypeCashier: () => null }))
jest.mock('../../core/service', () => ({
  service: () => ({ HuanXinImMsgChatlist: (json: string) => mockAsk(JSON.parse(json)) }),
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each([
  [{ success: true, data: [{ nickname: '青禾' }] }, '群主青禾，本群共6人，每人抽到的金额随机'],
  [{ success: false }, '本群共6人，每人抽到的金额随机'],
])('the form asks for the owner of the group, and stands without him: %j', async (answer, note) => {
  mockAsk.mockResolvedValue(answer)
  const params = { groupId: 'G1', groupNumber: 6, owner: '1002' }
  render(<IMSendRedEnvelopePage route={{ key: 'form', name: 'IMSendRedEnvelopePage', params }} />)
  await act(async () => {})
  expect(mockAsk).toHaveBeenLastCalledWith([{ type: 0, id: '1002' }])
  expect(screen.getByText(note)).toBeTruthy()
})
