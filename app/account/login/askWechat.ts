import type { WechatRequest } from '../../core/calls/logins'
import { platformInfo } from '../../core/config'
import { wechat } from '../../core/native/wechat'
import { reachWechat } from '../../core/reachWechat'
import { toast } from '../../core/toast'
import { isDone } from '../../core/wechatAnswer'

/** Null for a refusal, a failure, or an answer that belongs to another question. Not every bridge adds an `errCode`. */
const answerTo = ({ scope, state }: WechatRequest) =>
  wechat.sendAuthRequest(scope, state).then(
    answer => ((isDone(answer) || answer.errCode == null) && answer.state === state && answer.code) || null,
    () => null,
  )

/**
 * Lets WeChat say who its user is. Answers a code that is good once, or null when there is none; the user
 * has been told why. `asked` is called once it is known whether WeChat is there.
 */
export const askWechat = async (request: WechatRequest, asked?: () => void): Promise<string | null> => {
  const there = await reachWechat(request.appId)
  asked?.()
  if (!there) {
    if (!platformInfo.checkWechatInstalled) toast('请先安装微信!')
    return null
  }
  const code = await answerTo(request)
  if (!code) toast('微信授权未完成，请重试')
  return code
}
