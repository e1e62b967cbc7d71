import { emit } from '../events'
import { isCurrent, sessionNumber } from '../session'
import { d, save } from '../state'
import { configureStore, userInfoAction } from '../store'
import type { User } from '../types/user'

/**
 * Replaces the signed-in user's record wherever it is held: in the storage and `d.user`, in the Redux store, and in
 * `d.certPhoneStatus`, which follows from his phone number. Answers true when the storage has refused the record.
 * Until the next start the signed-in user has it all the same: a form that opened with the old one would send it back.
 */
export const keepUser = async (user: User): Promise<boolean> => {
  const session = sessionNumber()
  const hadPhone = Boolean(d.user?.phone)
  const isRefused = await save('user', user)
  // Whoever has logged out meanwhile is not brought back into the store.
  if (!isCurrent(session)) return isRefused
  if (isRefused) {
    if (d.user?.id !== user.id) return true
    d.user = user
    emit('user')
  }
  configureStore().dispatch(userInfoAction(user))
  if (user.phone || hadPhone) d.certPhoneStatus = user.phone ? 1 : 0
  return isRefused
}
