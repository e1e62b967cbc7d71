import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { clerkConfigApi } from '../../../card/detail/related/clerkConfigApi'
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
  settings.data.allowAudit = 1
  await act(async () => answers[1]({ success: false, message: '网络错误' }))
  expect(isOn()).toBe(true)
  settings.data.allowAudit = 0
  await turn()
  // The platform has it, and only its answer is lost.
  await act(async () => answers[2]({ success: false, message: '网络错误' }))
  expect(isOn()).toBe(false)
})

test('the switches stand there while they load, and only one that failed reads --', async () => {
  d.user = { id: 'me', merchantCode: 'M1' } as never
  let answer = (_: object) => {}
  jest
    .spyOn(api, 'getPartnerSettings')
    .mockReturnValue(new Promise(done => (answer = done as never)) as never)
  jest
    .spyOn(clerkConfigApi, 'getPermissionByChangeStaffPosition')
    .mockResolvedValue({ success: true, data: [] } as never)
  render(<IMMerchantClerksManager showHead />)
  await act(async () => {})
  const seen = () => [screen.getAllByRole('switch').length, screen.queryAllByText('--').length]
  expect(seen()).toEqual([3, 0])
  await act(async () => answer({ success: false, message: '网络错误' }))
  expect(seen()).toEqual([1, 2])
})

test('a switch that is turned before the settings have come stays as it was turned', async () => {
  d.user = { id: 'me', merchantCode: 'M1' } as never
  const saved = { allowSee: 0, allowAudit: 0 }
  let answer = () => {}
  jest.spyOn(api, 'getPartnerSettings').mockImplementation(() => {
    const data = { ...saved }
    return new Promise(done => (answer = () => done({ success: true, data } as never))) as never
  })
  jest.spyOn(api, 'setPartnerSettings').mockImplementation(async change => {
    Object.assign(saved, change)
    return { success: true } as never
  })
  render(<IMMerchantClerksManager showHead />)
  const allowSee = () => screen.getByRole('switch', { name: '允许合伙人互看名片' })
  await act(async () => {})
  await act(async () => fireEvent.press(allowSee()))
  await act(async () => answer())
  expect([allowSee().props.accessibilityState.checked, saved.allowSee]).toEqual([true, 1])
})
