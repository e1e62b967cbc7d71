import { phoneString } from '../../core/utils/texts'
import { passwordRefusal } from './passwordRefusal'

/** The entries of a form in which a password is chosen. */
export interface PasswordForm {
  phone?: string
  captcha?: string
  /** The present one, where it is asked for. */
  old?: string
  password: string
  confirm: string
}

type Rule = [isWrong: boolean, refusal: string]

/** What the first broken rule says; null when none is. */
const first = (rules: Rule[]): string | null => rules.find(([isWrong]) => isWrong)?.[1] ?? null

export const changeRefusal = ({ old, password, confirm }: PasswordForm): string | null =>
  first([
    [!old, '请输入原登录密码！'],
    [!password, '请输入新登录密码！'],
  ]) ??
  passwordRefusal(password) ??
  first([
    [!confirm, '请输入新密码确认！'],
    [password !== confirm, '密码不一致！'],
  ])

export const resetRefusal = ({ phone, captcha, password, confirm }: PasswordForm): string | null =>
  first([
    [!phoneString(phone), '请输入手机号！'],
    [!captcha, '请输入验证码！'],
    [!password, '请输入新登录密码！'],
    [!confirm, '请输入新密码确认！'],
    [password !== confirm, '密码不一致！'],
    [password.includes(' '), '密码不能包含空格'],
    [password.length < 6, '设置最少6位密码！'],
    [password.length > 18, '密码不能大于18位！'],
  ])

export const payResetRefusal = ({ captcha, password, confirm }: PasswordForm): string | null =>
  first([
    [!captcha, '请输入验证码！'],
    [!password, '请输入新支付密码！'],
    [password.length !== 6, '请输入长度为6位的密码'],
    [!/^\d+$/.test(password), '密码必须全部是数字'],
    [!confirm, '请输入确认密码！'],
    [password !== confirm, '密码不一致！'],
  ])
