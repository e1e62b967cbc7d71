import { inviteCodeCalls } from '../calls/inviteCode'
import { service } from '../service'
import { d } from '../state'
import { toast } from '../toast'
import { profile } from './profile'

export const { personalSetInviteCode } = service(inviteCodeCalls)

/**
 * Binds the pending invitation code, `d.inviteCode`, to the signed-in user and says how it went. Answers
 * true once his record holds it. A refused code stays pending for the next login.
 */
export const bindInviteCode = async (): Promise<boolean> => {
  if (!d.inviteCode || !d.user) return false
  if (d.user.inviteCode?.trim()) {
    toast('你已经填写过邀请码！')
    return false
  }
  const answer = await personalSetInviteCode(d.inviteCode)
  if (!answer.success) {
    toast('设置邀请码错误！')
    return false
  }
  toast('设置邀请码成功！')
  d.inviteCode = null
  await profile()
  return true
}
