import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { failed, succeeded } from '../../../core/answer'
import { d } from '../../../core/state'
import { vipApi } from '../../../member/vipApi'
import { SigninPointsBlock } from './SigninPointsBlock'

test.each([
  ['has arrived', '0', '已签到'],
  ['has not arrived', '1', '签到'],
])('a sign-in without an answer that %s leaves the right button', async (_, isOpen, label) => {
  d.user = { id: 'me', code: 'U1' } as never
  const checked = jest
    .spyOn(vipApi, 'memberSigninCheckStatus')
    .mockResolvedValue(succeeded('1', '', '') as never)
  jest.spyOn(vipApi, 'memberSignin').mockResolvedValue(failed(500, '', '网络请求失败'))
  render(<SigninPointsBlock storeCode="M1" pulls={0} />)
  const button = await screen.findByText('签到')
  checked.mockResolvedValue(succeeded(isOpen, '', '') as never)
  await act(async () => fireEvent.press(button))
  expect(screen.getByText(label)).toBeTruthy()
})
