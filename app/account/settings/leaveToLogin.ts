import { emit } from '../../core/events'
import { d } from '../../core/state'

/** What follows a logout that the user has asked for: his screen closes, and the login opens. */
export const leaveToLogin = (close: () => void) => (): void => {
  d.userTagListAll = null
  emit('Logout')
  close()
  emit('NavView', { func: 'navigate', name: 'Login', options: null })
}
