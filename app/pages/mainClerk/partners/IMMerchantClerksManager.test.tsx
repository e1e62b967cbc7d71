import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { d } from '../../../core/state'
import { api } from '../api'
import IMMerchantClerksManager from './IMMerchantClerksManager'

test('a switch that is turned on and off at once ends off, however slow the first answer is', async () => {
  d.user = { id: 'me', merchantCode: 'M1' } as never
  const answers: ((answer: object) => void)[] = []
  const sent = jest
    .spyOn(api, 'setPartnerSettings')
    .mockImplementation(() => new Promise(answer => answers.push(answer as never)))
  render(<IMMerchantClerksManager showHead />)
  const isOn = () => screen.getAllByRole('switch')[1].props.accessibilityState.checked
  const turn = () => act(async () => fireEvent.press(screen.getAllByRole('switch')[1]))
  await act(async () => {})
  await turn()
  await turn()
  expect([isOn(), sent.mock.calls]).toEqual([false, [[{ allowAudit: 1 }]]])
  await act(async () => answers[0]({ success: true }))
  expect([isOn(), sent.mock.calls]).toEqual([false, [[{ allowAudit: 1 }], [{ allowAudit: 0 }]]])
  await act(async () => answers[1]({ success: false, message: '网络错误' }))
  expect(isOn()).toBe(true)
})
