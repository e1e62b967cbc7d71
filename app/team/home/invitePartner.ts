import { wxAppId, wxMinId } from '../../core/appConstants'
import { shareCalls } from '../../core/calls/share'
import { service } from '../../core/service'
import { isWechatReady, miniProgramCard, sendToWechat } from '../../core/share/wechatSender'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { User } from '../../core/types/user'
import { getMerchantStatusString } from '../../core/utils/enterpriseLabels'

const APPLY_PAGE = 'pages/tabBar_user_center/business_card_manage/business_card_apply/business_card_apply'

const { getBatchId } = service({ getBatchId: shareCalls.getBatchId })

/** Why the user's enterprise may not invite; "" when it may. */
export const invitationRefusal = (user: Partial<User> | null): string => {
  if (user?.status === null) return '企业数据获取中！'
  if (user?.status === undefined) return '企业数据获取失败！'
  return getMerchantStatusString(user) || (user.hidden ? '企业已被客服下架，不能够进行分享' : '')
}

export const mayInvite = (): boolean => {
  const refusal = invitationRefusal(d.user)
  if (refusal) toast(refusal)
  return !refusal
}

/** The application page with a batch id; with the values themselves when they cannot be saved. */
export const invitationPath = async (merchantCode: string, role: number): Promise<string> => {
  const { id = '', code = '' } = d.user ?? {}
  const batchShare = `app_${id}_${Date.now()}_${Math.floor(Math.random() * 100_000_000)}`
  const values = {
    higherLevelCode: code,
    merchantCode,
    invite: true,
    fromApp: true,
    wxAppId,
    role,
    batchShare,
  }
  const { success, data: batchId } = await getBatchId({ ...values, clerkCode: code, key: 'applyPartner' })
  const query = Object.entries(success && batchId ? { batchId } : values)
  return `${APPLY_PAGE}?${query.map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&')}`
}

/** Sends the invitation into a chat. Answers whether it went out, or null when WeChat is missing. */
export const sendInvitation = async (
  card: { title: string; description: string; thumbImage: string },
  path: string,
): Promise<boolean | null> =>
  (await isWechatReady())
    ? sendToWechat('session', miniProgramCard({ ...card, path, userName: wxMinId }))
    : null
