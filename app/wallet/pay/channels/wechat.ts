import { profile } from '../../../core/account/profile'
import { failed } from '../../../core/answer'
import { wxAppId, wxMinIdPay } from '../../../core/appConstants'
import { platformInfo, UNIVERSAL_LINK } from '../../../core/config'
import { wechat } from '../../../core/native/wechat'
import { toast } from '../../../core/toast'
import type { WechatAnswer } from '../../../core/types/wechat'
import { isDone } from '../../../core/wechatAnswer'
import type { Channel, Outcome } from '../PayAttempt'

const FAILED = failed(500, 'wechat.error', '微信支付未完成')

/** Hands a payment to WeChat. A missing WeChat leaves the payment open. */
const handOver = async (appId: string, send: () => Promise<WechatAnswer>): Promise<Outcome> => {
  try {
    await wechat.registerApp(appId, UNIVERSAL_LINK)
    if (!(await wechat.isWXAppInstalled().catch(() => false))) {
      if (!platformInfo.checkWechatInstalled) toast('请先安装微信!')
      return 'nothing'
    }
    return isDone(await send()) ? 'paid' : FAILED
  } catch {
    return FAILED
  }
}

/** The WeChat app pays a prepaid order. Whoever comes back by the list of apps brings no answer. */
export const wechatApp: Channel = {
  watchedAtOnce: true,
  tellsFailure: true,
  async launch({ params }) {
    if (!params) return 'nothing'
    return handOver(params.appid, () =>
      wechat.pay({
        partnerId: params.partnerid,
        prepayId: params.prepayid,
        nonceStr: params.noncestr,
        // The platform may send a number, which WeChat's bridge does not take.
        timeStamp: String(params.timestamp),
        package: params.package,
        sign: params.sign,
      }),
    )
  },
}

/** Mini programs do not always report back: the pay order is watched from the start. */
const miniProgram = (
  target: (params: Record<string, string>) => { userName: string; path: string } | null,
) => {
  const channel: Channel = {
    watchedAtOnce: true,
    onAccepted: () => void profile(),
    async launch({ params }) {
      const page = params && target(params)
      return page ? handOver(wxAppId, () => wechat.launchMiniProgram(page)) : 'nothing'
    },
  }
  return channel
}

/** The pay mini program takes a prepaid order. */
export const wechatPrepaid = miniProgram(({ original_id, app_id, prepay_id }) => ({
  userName: original_id || wxMinIdPay,
  path: `pages/index/index?appId=${app_id}&prepayId=${prepay_id}`,
}))

/** The pay mini program takes a pay token. */
export const wechatToken = miniProgram(({ original_id, rc_Result }) =>
  original_id && rc_Result
    ? { userName: original_id, path: `pages/payIndex/payIndex?rc_result=${rc_Result}` }
    : null,
)
