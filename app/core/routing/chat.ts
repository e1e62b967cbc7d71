import { groupCalls } from '../calls/groups'
import { service } from '../service'
import { d } from '../state'
import { toast } from '../toast'
import { open } from './open'

const { HuanXinImUserInfo } = service({ HuanXinImUserInfo: groupCalls.HuanXinImUserInfo })

/** Opens the chat with a person. `AnalyticsTypeIMStr` tells from where. */
export const openChat = async (userId?: string, AnalyticsTypeIMStr?: string): Promise<void> => {
  if (!userId) return toast('暂无联系方式')
  if (!d.user) return open('Login')
  const { success, message, data } = await HuanXinImUserInfo(userId)
  if (!success) toast(message)
  else if (data) open('IMSingleChatPage', { data, AnalyticsTypeIMStr })
}
