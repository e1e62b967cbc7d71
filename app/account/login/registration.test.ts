import { registrationRefusal, trimmedForm } from './registration'

const refusalOf = (phone: string, captcha: string, password: string, passwordr: string) =>
  registrationRefusal(trimmedForm({ phone, captcha, password, passwordr }))

test.each([
  ['', '', '', '', '请输入手机号！'],
  ['1380000000', '', '', '', '输入的手机号码错误！'],
  ['13800000009', ' ', '', '', '请输入验证码！'],
  ['13800000009', '1', ' ', '', '请输入登录密码！'],
  ['13800000009', '1', '12345', '12345', '请输入6-18位的密码'],
  ['13800000009', '1', '1234567890123456789', '', '请输入6-18位的密码'],
  ['13800000009', '1', '123 456', '', '密码不能包含空格'],
  ['13800000009', '1', '123456', '1234567', '密码不一致！'],
  ['138 0000 0009', ' 1 ', ' 123456 ', '123456', null],
  ['13800000009', '1', '123456789012345678', '123456789012345678', null],
])('phone %j, captcha %j, password %j, repeated %j: %j', (phone, captcha, password, passwordr, refusal) => {
  expect(refusalOf(phone, captcha, password, passwordr)).toBe(refusal)
})
