import { act, fireEvent, screen } from '@testing-library/react-native'
import { closeDialog, dialogs } from '../../../core/dialog'
import { listen } from '../../../core/events'
import { renderScreen } from '../../../core/hooks/renderScreen'
import TemporaryEdite from './TemporaryEdite'
import { temporaryCardService } from './temporaryCardService'

jest.mock('react-native-webview', () => ({ WebView: () => null }))

jest.mock('./temporaryCardService', () => ({
  temporaryCardService: { checkHasPhone: jest.fn(async () => 0), editeClerk: jest.fn(async () => null) },
}))

test('the address on the card is completed and corrected by hand', async () => {
  const params = {
    id: '1',
    name: '宋雨桐',
    addr: '浙江省杭州市文三路1号',
    routerKey: 'TemporaryDetail',
  } as const
  renderScreen(<TemporaryEdite {...params} />)
  fireEvent.press(screen.getByText('请填写详细地址'))
  const input = await screen.findByPlaceholderText('请输入详细地址')
  expect(input.props.value).toBe(params.addr)
  fireEvent.changeText(input, '浙江省杭州市文三路11号2楼')
  await act(async () => fireEvent.press(screen.getByText('确定')))
  await screen.findByText('浙江省杭州市文三路11号2楼')
  await act(async () => fireEvent.press(screen.getByText('保存')))
  expect(jest.mocked(temporaryCardService.editeClerk).mock.calls[0][0].addr).toBe('浙江省杭州市文三路11号2楼')
})

test('a card on which no address was read asks for the place', () => {
  renderScreen(<TemporaryEdite routerKey="TemporaryClerkAdd" />)
  screen.getByText('请定位您的地址')
})

test.each([
  ['TemporaryClerkAdd', 1],
  ['TemporaryDetail', 0],
] as const)(
  'opened as %s with a number that another card holds, %i question is asked',
  async (routerKey, count) => {
    jest.mocked(temporaryCardService.checkHasPhone).mockResolvedValueOnce(1)
    renderScreen(<TemporaryEdite phone="13800000001" routerKey={routerKey} />)
    await act(async () => {})
    expect(dialogs()).toHaveLength(count)
    const closed = jest.fn()
    listen('NavView', closed)
    for (const dialog of dialogs()) {
      dialog.buttons[0].onPress?.()
      closeDialog(dialog)
    }
    expect(closed).toHaveBeenCalledTimes(count)
  },
)
