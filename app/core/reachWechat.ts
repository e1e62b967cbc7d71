import { wxAppId } from './appConstants'
import { UNIVERSAL_LINK } from './config'
import { wechat } from './native/wechat'

/** Makes this app known to WeChat, as it must be before every use; answers whether WeChat is there. */
export const reachWechat = async (appId = wxAppId): Promise<boolean> => {
  await wechat.registerApp(appId, UNIVERSAL_LINK).catch(() => false)
  return wechat.isWXAppInstalled().catch(() => false)
}
