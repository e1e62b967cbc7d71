import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStringAsync } from 'expo-clipboard'
import { createRef } from 'react'
import { failed, succeeded } from '../../core/answer'
import type { Answer } from '../../core/call'
import type { BankAnswer } from '../../core/calls/payOrders'
import { listen } from '../../core/events'
import { payOrders } from '../../core/payOrders'
import type { BankQuickPayParams } from '../../core/types/payment'
import { PayPasswordPopup, type PayPasswordPopupHandle } from './PayPasswordPopup'

jest.mock('expo-clipboard', () => ({ getStringAsync: jest.fn() }))
jest.mock('../../core/payOrders', () => ({ payOrders: { join_pay_unipay_bank_sign_pay: jest.fn() } }))

const sign = jest.mocked(payOrders.join_pay_unipay_bank_sign_pay)
const said: string[] = []
listen('toast', ({ message }) => said.push(message))

const accepted = jest.fn()
const params = { orderCode: 'P1' } as BankQuickPayParams

const open = (given: BankQuickPayParams | null = params) => {
  const popup = createRef<PayPasswordPopupHandle>()
  render(<PayPasswordPopup ref={popup} submitBankSuccess={accepted} />)
  act(() => {
    if (given) popup.current?.setParams(given)
    popup.current?.touchOnPress()
  })
}
const field = () => screen.getByPlaceholderText('短信验证码')
const press = (label: string) => act(async () => fireEvent.press(screen.getByText(label)))

beforeEach(() => {
  jest.useFakeTimers()
  said.length = 0
  sign.mockReset()
  accepted.mockReset()
})

test.each([
  ['', '您还未复制验证码！', ''],
  ['12345', '您复制的内容不符合6位数字验证码！', ''],
  ['123456', undefined, '123456'],
])('pasting "%s"', async (text, message, code) => {
  jest.mocked(getStringAsync).mockResolvedValue(text)
  open()
  await press('粘贴验证码')
  expect(said[0]).toBe(message)
  expect(field().props.value).toBe(code)
  expect(sign).not.toHaveBeenCalled()
})

test.each([
  ['', params, '请填写短信验证码！'],
  ['12345', params, '请正确填写短信验证码！'],
  ['123456', null, '支付参数错误！'],
])('the code "%s" is not sent with the parameters %j', async (code, given, message) => {
  open(given)
  fireEvent.changeText(field(), code)
  await press('提交支付')
  expect(said).toEqual([message])
  expect(sign).not.toHaveBeenCalled()
})

const bank = (ra_Status: number | string, rb_Msg?: string): Answer<BankAnswer> =>
  succeeded({ params: { ra_Status, rb_Msg } }, 'success', '')

test.each([
  ['accepts with a number', bank(100), true, undefined, null],
  ['accepts with a text', bank('100'), true, undefined, null],
  ['refuses and says why', bank(101, '验证码错误'), false, '提交失败', '验证码错误'],
  ['refuses without a word', bank(101), false, '提交失败', null],
  ['does not answer', failed(500, 'error', '银行繁忙'), false, '提交失败，银行繁忙', '银行繁忙'],
])('the bank %s', async (_, answer, isPaid, message, error) => {
  sign.mockResolvedValue(answer)
  open()
  fireEvent.changeText(field(), '123456')
  await press('提交支付')
  expect(sign).toHaveBeenCalledWith({ ...params, smsCode: '123456' })
  expect(accepted).toHaveBeenCalledTimes(isPaid ? 1 : 0)
  expect(said[0]).toBe(message)
  if (error) {
    expect(screen.getByText(error)).toBeTruthy()
    expect(field().props.value).toBe('')
  }
})
