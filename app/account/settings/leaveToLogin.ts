import { emit } from '../../core/events'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'

/** A callback for `logout`: closes the screen from which the user has logged out, and opens the login. */
export const leaveToLogin = (close: () => void) => (): void => {
  d.userTagListAll = null
  emit('Logout')
  close()
  openView('Login')
}
