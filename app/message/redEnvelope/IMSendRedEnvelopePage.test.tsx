import '../../../e2e/routes/nativeFakes'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderFor, renderScreen } from '../../core/hooks/renderScreen'
import { parseTheMessage } from '../../core/messenger/envelope'
import { d } from '../../core/state'
import IMSendRedEnvelopePage from './IMSendRedEnvelopePage'

const mockAsk = jest.fn()
let mockCashier: any
jest.mock('../../wallet/pay/PayTypeCashier', () => ({
  PayTypeCashier: (props: any) => {
    mockCashier = props
    return null
  },
}))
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
  renderScreen(<IMSendRedEnvelopePage groupId="G1" groupNumber={6} owner="1002" />)
  await act(async () => {})
  expect(mockAsk).toHaveBeenLastCalledWith([{ type: 0, id: '1002' }])
  expect(screen.getByText(note)).toBeTruthy()
})

test('an envelope can be paid while the size of the group is not known', () => {
  renderScreen(<IMSendRedEnvelopePage groupId="G1" />)
  expect(screen.getByText('每人抽到的金额随机')).toBeTruthy()
  const pay = jest.spyOn(mockCashier.cashier, 'paySubmit').mockResolvedValue(undefined)
  fireEvent.changeText(screen.getByLabelText('总金额'), '10')
  fireEvent.changeText(screen.getByLabelText('红包个数'), '3')
  fireEvent.press(screen.getByText('塞钱进红包'))
  expect(pay).toHaveBeenCalledWith('redEnvelope', expect.objectContaining({ amount: 1000, num: 3 }))
})

test('the paid envelope carries the name and portrait that its sender has in the group', async () => {
  d.user = { id: 'me', nickname: '账号名', headimg: 'account.png' } as never
  const information = { name: '群里的我', headimg: 'card.png' }
  const paid = renderFor('IMSendRedEnvelopePage', IMSendRedEnvelopePage, {
    groupId: 'G1',
    groupNumber: 6,
    information,
  })
  act(() => mockCashier.cashier.options.successCallback(200, '', '', { orderNo: 'R1' }, { groupId: 'G1' }))
  expect(parseTheMessage((await paid)!)).toMatchObject({
    type: 'redEnvelope',
    relationCode: 'R1',
    groupId: 'G1',
    from: 'me',
    userName: '群里的我',
    headimg: 'card.png',
  })
})
