import { givesNothing, post } from '../call'

export const inviteCodeCalls = {
  /** Binds an invitation code to the signed-in account; an account takes one for good. */
  personalSetInviteCode: post(
    '/remote/personal/inviteCode',
    (inviteCode: string) => ({ inviteCode }),
    givesNothing,
  ),
}
