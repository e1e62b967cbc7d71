import { wechatLogin, wechatLoginParams } from '../../core/account/wechatLogin'
import type { During } from '../../core/hooks/useLoading'
import { toast } from '../../core/toast'
import { askWechat } from './askWechat'
import { finishLogin, type LoginOptions } from './finishLogin'
import { bindPhone } from './phoneBinding'

/** Goes on from an authorisation code to the end of the login, or to the phone binding. */
export const enterWithWechat = async (code: string, options: LoginOptions): Promise<void> => {
  const answer = await wechatLogin(code)
  if (!answer.success) return toast(answer.message)
  const { user, identity } = answer.data
  if (user) await finishLogin(options)
  else bindPhone({ data: identity }, options)
}

/**
 * The whole WeChat login, asked for as the platform wants it. `during` shows that a request runs. WeChat is
 * not waited for so: somebody may come back from it without an answer.
 */
export const loginWithWechat = async (options: LoginOptions, during: During): Promise<void> => {
  const request = await during(wechatLoginParams())
  if (!request.success) return toast(request.message)
  const code = await askWechat(request.data)
  if (code) await during(enterWithWechat(code, options))
}
