import type { WechatRequest } from '../../core/calls/logins'
import { platformInfo, UNIVERSAL_LINK } from '../../core/config'
import { wechat } from '../../core/native/wechat'
import { toast } from '../../core/toast'

const isInstalled = () => wechat.isWXAppInstalled().catch(() => false)

/** A refusal, a failure, or an answer that belongs to another question. */
const answerTo = ({ scope, state }: WechatRequest) =>
  wechat.sendAuthRequest(scope, state).then(
    answer => (answer.errCode === 0 && answer.state === state && answer.code) || null,
    () => null,
  )

/**
 * Lets WeChat say who its user is. Answers a code that is good once, or null when there is none; the user
 * has been told why. `asked` is called once it is known whether WeChat is there.
 */
export const askWechat = async (request: WechatRequest, asked?: () => void): Promise<string | null> => {
  await wechat.registerApp(request.appId, UNIVERSAL_LINK).catch(() => false)
  const there = await isInstalled()
  asked?.()
  if (!there) {
    if (!platformInfo.checkWechatInstalled) toast('请先安装微信!')
    return null
  }
  const code = await answerTo(request)
  if (!code) toast('微信授权未完成，请重试')
  return code
}
