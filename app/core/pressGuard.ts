import { Keyboard } from 'react-native'
import { emit } from './events'
import { reportError } from './reportError'
import { d } from './state'

type Handler = (data?: any) => void

/** Lets one call through, then none for a while; dropped calls are not made up for. */
export const pressWindow = (milliseconds: number): (() => boolean) => {
  let last = Number.NEGATIVE_INFINITY
  return () => {
    const now = Date.now()
    if (now - last < milliseconds) return false
    last = now
    return true
  }
}

/** Runs a tap: closes the keyboard, leads a guest to the login when one is needed, survives failures. */
export const press = (handler: Handler, data?: unknown, login = false): void => {
  Keyboard.dismiss()
  if (login && !d.user) return emit('NavView', { func: 'navigate', name: 'Login', options: null })
  try {
    data === undefined ? handler() : handler(data)
  } catch (error) {
    reportError('a tap', error)
  }
}
