import { givesNothing, post, REMOTE_URL } from '../call'

export const inviteCodeCalls = {
  /** Binds an invitation code to the signed-in account; an account takes one for good. */
  personalSetInviteCode: post(
    `${REMOTE_URL}/personal/inviteCode`,
    (inviteCode: string) => ({ inviteCode }),
    givesNothing,
  ),
}
