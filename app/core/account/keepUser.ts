import { isCurrent, sessionNumber } from '../session'
import { d, save } from '../state'
import { configureStore, userInfoAction } from '../store'
import type { User } from '../types/user'

/**
 * Replaces the signed-in user's record wherever it is held: in the storage and `d.user`, in the Redux store, and in
 * `d.certPhoneStatus`, which follows from his phone number. Answers true when the storage has refused the record;
 * the old one then stays everywhere.
 */
export const keepUser = async (user: User): Promise<boolean> => {
  const session = sessionNumber()
  const hadPhone = Boolean(d.user?.phone)
  if (await save('user', user)) return true
  // Whoever has logged out meanwhile is not brought back into the store.
  if (!isCurrent(session)) return false
  configureStore().dispatch(userInfoAction(user))
  if (user.phone || hadPhone) d.certPhoneStatus = user.phone ? 1 : 0
  return false
}
