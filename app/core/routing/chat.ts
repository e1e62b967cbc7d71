import { groupCalls } from '../calls/groups'
import { merchantCalls } from '../calls/merchants'
import { service } from '../service'
import { d } from '../state'
import { toast } from '../toast'
import { openView } from './open'
import { withSign } from './slowOpening'
import { startOpening } from './startOpening'

const { HuanXinImUserInfo, merchantInfo } = service({
  HuanXinImUserInfo: groupCalls.HuanXinImUserInfo,
  merchantInfo: merchantCalls.merchantInfo,
})

const openWith = async (
  userId: string | undefined,
  options: object,
  what = `chat ${userId}`,
): Promise<void> => {
  if (!userId) return toast('暂无联系方式')
  if (!d.user) return openView('Login')
  const isWanted = startOpening(what)
  const { success, message, data } = await withSign(HuanXinImUserInfo(userId), isWanted)
  if (!isWanted(success)) return
  if (!success) toast(message)
  else if (data) openView('IMSingleChatPage', { data, ...options })
}

/** Opens the chat with a person. `AnalyticsTypeIMStr` tells from where. */
export const openChat = (userId?: string, AnalyticsTypeIMStr?: string): Promise<void> =>
  openWith(userId, { AnalyticsTypeIMStr })

/** Opens the chat with an enterprise's owner, who is looked up where the record at hand does not name him. */
export const openChatWithOwner = async (merchantCode: string, userId?: string | null): Promise<void> => {
  if (userId) return openChat(userId)
  const what = `chat ${merchantCode}`
  const isWanted = startOpening(what)
  const { success, message, data } = await withSign(merchantInfo(merchantCode), isWanted)
  if (!isWanted(success)) return
  return success ? openWith(data.userId, {}, what) : toast(message)
}

/** Opens the chat with a person under another name than the person's own; `done` runs when the opening is over. */
export const sendMessege = async (userId?: string, done?: () => void, titleName?: string): Promise<void> => {
  await openWith(userId, { titleName })
  done?.()
}
