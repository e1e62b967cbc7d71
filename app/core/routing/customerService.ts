import { reasonOr } from '../answer'
import { Customer_NAME, customerServiceAvatar } from '../appConstants'
import { groupCalls } from '../calls/groups'
import { service } from '../service'
import { d } from '../state'
import { toast } from '../toast'
import type { LearningShare } from '../utils/learningShare'
import { openView } from './open'
import { withSign } from './slowOpening'
import { startOpening } from './startOpening'

const { HuanXinImUserGetCSID } = service({ HuanXinImUserGetCSID: groupCalls.HuanXinImUserGetCSID })

/** Opens the chat with the customer service, and sends it the lesson that the user was looking at. */
export const getCustomerMessage = async (learnData?: LearningShare): Promise<void> => {
  if (!d.user) return openView('Login')
  const isWanted = startOpening(getCustomerMessage)
  const { success, message, data } = await withSign(HuanXinImUserGetCSID(), isWanted)
  if (!isWanted(success)) return
  if (!success || !data?.newId) return toast(reasonOr(message, '暂无联系方式'))
  const peer = { userId: String(data.newId), nickname: Customer_NAME, headimg: customerServiceAvatar }
  openView('IMSingleChatPage', { data: peer, kfName: Customer_NAME, learnData })
}
