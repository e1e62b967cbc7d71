import { groupCalls } from '../calls/groups'
import { service } from '../service'
import { d } from '../state'
import { toast } from '../toast'
import { open } from './open'

const { HuanXinImUserInfo } = service({ HuanXinImUserInfo: groupCalls.HuanXinImUserInfo })

const openWith = async (userId: string | undefined, options: object): Promise<void> => {
  if (!userId) return toast('暂无联系方式')
  if (!d.user) return open('Login')
  const { success, message, data } = await HuanXinImUserInfo(userId)
  if (!success) toast(message)
  else if (data) open('IMSingleChatPage', { data, ...options })
}

/** Opens the chat with a person. `AnalyticsTypeIMStr` tells from where. */
export const openChat = (userId?: string, AnalyticsTypeIMStr?: string): Promise<void> =>
  openWith(userId, { AnalyticsTypeIMStr })

/** The same, under another name than the person's own; `done` runs when the opening is over. */
export const sendMessege = async (userId?: string, done?: () => void, titleName?: string): Promise<void> => {
  await openWith(userId, { titleName })
  done?.()
}
