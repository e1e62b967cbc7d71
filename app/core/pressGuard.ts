import { Keyboard } from 'react-native'
import { emit } from './events'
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
    console.error(`onPress ${error}`)
  }
}

const guarded = (
  handler: Handler | null | undefined,
  data: unknown,
  milliseconds: number,
  login: boolean,
) => {
  if (!handler) return null
  const free = pressWindow(milliseconds)
  return () => {
    if (free()) press(handler, data, login)
  }
}

/**
 * Guards handlers that live longer than one drawing. A control that is drawn takes the kit's `Press`,
 * whose window outlives the redrawing that its own tap causes.
 */
export const pressGuard = {
  onPress: (handler?: Handler | null, data?: unknown) => guarded(handler, data, 2000, false),
  onLogin: (handler?: Handler | null, data?: unknown) => guarded(handler, data, 1000, true),
  onPressProps: (props: Record<string, any>, handler = 'onPress', data = 'data') =>
    guarded(props[handler], props[data], 1000, Boolean(props[`${handler}Login`])),
}
