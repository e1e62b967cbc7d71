import { emit } from '../events'

/** Asks the navigation host for a screen, from code that is no screen itself. */
export const open = (name: string, options?: object | null): void =>
  emit('NavView', { func: 'navigate', name, options })
