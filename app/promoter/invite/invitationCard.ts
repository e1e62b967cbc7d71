import { shareCalls } from '../../core/calls/share'
import { name } from '../../core/merchantTypes'
import { service } from '../../core/service'
import { isWechatReady, miniProgramCard, sendToWechat } from '../../core/share/wechatSender'
import { d } from '../../core/state'
import type { ShareParamsRecord } from '../../core/types/share'
import { getBatchShare } from '../../core/utils/batchShare'
import { cardPath, type Invitation, invitationRecord } from './invitations'

const { getBatchId } = service({ getBatchId: shareCalls.getBatchId })

export const NETWORK_ERROR = '网络错误，请稍后再试！'

/**
 * Saves the signed-in user's invitation, or `record` in place of its usual one, and answers the path of its
 * card. Without a batch id the path carries the codes themselves.
 */
export const saveInvitation = async (
  invitation: Invitation,
  promoterCode: string,
  record?: ShareParamsRecord,
) => {
  const inviter = { code: d.user?.code ?? '', promoterCode }
  const batchShare = getBatchShare({ userId: d.user?.id })
  const { success, data } = await getBatchId(
    record
      ? { ...record, ...invitation.keys, batchShare }
      : invitationRecord(invitation, inviter, batchShare),
  )
  return { isSaved: success, path: cardPath(invitation, inviter, batchShare, success ? data : null) }
}

/** Sends an invitation into a WeChat chat. Answers whether it went out. */
export const shareToFriendFinal = async (
  { title: ending, thumbnail, userName }: Invitation,
  path: string,
): Promise<boolean> => {
  if (!(await isWechatReady())) return false
  const title = name(d.user) + ending
  return sendToWechat(
    'session',
    miniProgramCard({ title, description: title, thumbImage: thumbnail, path, userName }),
  )
}
