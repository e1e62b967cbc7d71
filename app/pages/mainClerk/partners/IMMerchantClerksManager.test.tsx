import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { d } from '../../../core/state'
import { api } from '../api'
import IMMerchantClerksManager from './IMMerchantClerksManager'

test('a switch that is turned on and off at once ends off, however slow the first answer is', async () => {
  d.user = { id: 'me', merchantCode: 'M1' } as never
  const settings = { success: true, data: { allowSee: 0, allowAudit: 0 } }
  jest.spyOn(api, 'getPartnerSettings').mockResolvedValue(settings as never)
  const answers: ((answer: object) => void)[] = []
  const sent = jest
    .spyOn(api, 'setPartnerSettings')
    .mockImplementation(() => new Promise(answer => answers.push(answer as never)))
  render(<IMMerchantClerksManager showHead />)
  const allowAudit = () => screen.getByRole('switch', { name: '允许申请名片不需要审核' })
  const isOn = () => allowAudit().props.accessibilityState.checked
  const turn = () => act(async () => fireEvent.press(allowAudit()))
  await act(async () => {})
  await turn()
  await turn()
  expect([isOn(), sent.mock.calls]).toEqual([false, [[{ allowAudit: 1 }]]])
  await act(async () => answers[0]({ success: true }))
  expect([isOn(), sent.mock.calls]).toEqual([false, [[{ allowAudit: 1 }], [{ allowAudit: 0 }]]])
  await act(async () => answers[1]({ success: false, message: '网络错误' }))
  expect(isOn()).toBe(true)
})
