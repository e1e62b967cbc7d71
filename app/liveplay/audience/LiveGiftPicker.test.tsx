import '../../../e2e/routes/nativeFakes'
import { act, screen } from '@testing-library/react-native'
import { failed, succeeded } from '../../core/answer'
import { renderScreen } from '../../core/hooks/renderScreen'
import { liveApi } from '../api'
import { LiveGiftPicker } from './LiveGiftPicker'

const picker = (visible: boolean) => (
  <LiveGiftPicker visible={visible} setLoading={() => {}} onClose={() => {}} />
)

test('red packets that could not be loaded come when the picker is opened again', async () => {
  const gifts = jest.spyOn(liveApi, 'getGiftList').mockResolvedValueOnce(failed(500, 'http.error', ''))
  gifts.mockResolvedValue(succeeded([{ code: 'G1', price: 660 }] as never, '', ''))
  renderScreen(picker(true))
  await act(async () => {})
  expect(screen.queryByText('￥6.60')).toBeNull()
  screen.rerender(picker(false))
  await act(async () => screen.rerender(picker(true)))
  await screen.findByText('￥6.60')
})
