import { changeRefusal, payResetRefusal, resetRefusal } from './passwordChecks'

const LONGEST = 'a'.repeat(18)

test.each([
  ['', '', '', '请输入原登录密码！'],
  ['x', '', '', '请输入新登录密码！'],
  ['x', '12345', '', '请输入6-18位的密码'],
  ['x', `${LONGEST}a`, '', '请输入6-18位的密码'],
  ['x', '123 456', '', '密码不能包含空格'],
  ['x', '123456', '', '请输入新密码确认！'],
  ['x', '123456', '1234567', '密码不一致！'],
  ['x', '123456', '123456', null],
  ['x', LONGEST, LONGEST, null],
])('change %j to %j, confirmed %j: %j', (old, password, confirm, refusal) => {
  expect(changeRefusal({ old, password, confirm })).toBe(refusal)
})

test.each([
  ['', '', '', '', '请输入手机号！'],
  ['1380000000', '', '', '', '请输入验证码！'],
  ['1380000000', '1', '', '', '请输入新登录密码！'],
  ['1380000000', '1', '1 2', '', '请输入新密码确认！'],
  ['1380000000', '1', '1 2', '12', '密码不一致！'],
  ['1380000000', '1', '1 2', '1 2', '密码不能包含空格'],
  ['1380000000', '1', '12345', '12345', '设置最少6位密码！'],
  ['1380000000', '1', `${LONGEST}a`, `${LONGEST}a`, '密码不能大于18位！'],
  ['1380000000', '1', '123456', '123456', null],
])('reset for %j with %j to %j, confirmed %j: %j', (phone, captcha, password, confirm, refusal) => {
  expect(resetRefusal({ phone, captcha, password, confirm })).toBe(refusal)
})

test.each([
  ['', '', '', '请输入验证码！'],
  ['1', '', '', '请输入新支付密码！'],
  ['1', '12345', '', '请输入长度为6位的密码'],
  ['1', '12.456', '', '密码必须全部是数字'],
  ['1', '12345 ', '', '密码必须全部是数字'],
  ['1', '012345', '', '请输入确认密码！'],
  ['1', '012345', '012346', '密码不一致！'],
  ['1', '012345', '012345', null],
])('pay password with %j to %j, confirmed %j: %j', (captcha, password, confirm, refusal) => {
  expect(payResetRefusal({ captcha, password, confirm })).toBe(refusal)
})
