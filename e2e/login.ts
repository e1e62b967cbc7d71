import type { Page } from 'playwright-core'
import { fillInTurn, tapOrSpace } from './desk'
import { control, onScreen, openView, picture, until } from './person'
import { button, tab } from './steps'

/** Ticks the user agreement of the login that is open. */
export const agree = (page: Page): Promise<void> =>
  tapOrSpace(page.getByRole('checkbox', { name: '同意用户协议' }).last())

/** Signs in as the owner of a phone number, whose password is that of the demo accounts. */
export const signIn = async (page: Page, phone: string, password = '123456'): Promise<void> => {
  await openView(page, 'Login', { notSwitchClient: true })
  await page.getByRole('button', { name: '手机登录', exact: true }).click()
  await enterByPhone(page, phone, password)
}

/** Fills in the phone login that is open, and waits until the user is signed in and its screen has gone. */
export const enterByPhone = async (page: Page, phone: string, password = '123456'): Promise<void> => {
  const field = page.getByPlaceholder('请输入手机号')
  await fillInTurn([
    [field, phone],
    [page.getByPlaceholder('请输入登录密码'), password],
  ])
  await agree(page)
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await field.waitFor({ state: 'detached' })
}

/** Lets a signed-in user with an enterprise go on in the business mode. */
export const enterBusiness = async (page: Page): Promise<void> => {
  await page.getByRole('button', { name: '切换到经营环境' }).click()
  await page.getByRole('tab', { name: '工作台' }).waitFor()
  await page.getByText('正在进入经营环境').waitFor({ state: 'detached' })
}

/** The code in the latest text message that a phone has received. */
export const captchaOf = async (phone: string): Promise<string> => {
  const [message] = await control('texts', { phone })
  return message.code
}

/** Asks for a code in the form that is open and types what the phone receives. */
export const enterCaptcha = async (page: Page, phone: string): Promise<void> => {
  const before = (await control('texts', { phone })).length
  await page.getByRole('button', { name: '获取验证码' }).click()
  await page.getByText('重新获取').waitFor()
  await until(async () => (await control('texts', { phone })).length > before, `a text message to ${phone}`)
  await page.getByPlaceholder('请输入验证码').fill(await captchaOf(phone))
}

/** A guest registers. The tab 我的 asks him to sign in. */
export const register = async (page: Page, phone: string, password: string) => {
  await tab(page, '我的').last().click()
  await onScreen(page, 'Login')
  await page.getByRole('button', { name: '手机登录', exact: true }).click()
  await page.getByText('注册账号').click()
  await page.getByText('下一步').waitFor()
  await page.getByPlaceholder('请输入手机号').last().fill(phone)
  await enterCaptcha(page, phone)
  await agree(page)
  await page.getByText('下一步').click()
  await page.getByPlaceholder('请输入登录密码（6-18位）').fill(password)
  await page.getByPlaceholder('请再次输入登录密码').fill(password)
  await picture(page, 'register')
  await button(page, '注册').click()
  await page.getByText('微信登录', { exact: true }).waitFor({ state: 'detached' })
}
