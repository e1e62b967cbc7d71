import { openView } from '../core/routing/open'
import { isToken, sharedScreen } from '../core/routing/sharedScreen'
import { d } from '../core/state'
import type { SharedPage } from '../core/types/navigation'

/** Opens the page of a shared link; an unknown kind opens nothing. */
export const openSharedPage = (page?: SharedPage | null): void => {
  const { type = '', id, inviteCode } = page ?? {}
  if (isToken(inviteCode)) d.inviteCode = inviteCode
  const [name, options] = sharedScreen(type, { id }) ?? []
  if (name) openView(name, options)
}
