import { emit } from '../events'
import type { NavView, OpenFunc, RouteArgs, RouteName, RouteTarget } from '../types/navigation'

/** Makes a function that sends one kind of navigation request. */
export const opener =
  (func: OpenFunc) =>
  <K extends RouteName>(name: K, ...[options]: RouteArgs<K>): void =>
    emit('NavView', { func, name, options } as NavView)

/** Asks the navigation host for a screen, from code that is no screen itself. */
export const open = opener('navigate')

/** Opens the screen that a table or a rule has chosen, if it chose one. */
export const openTarget = (target: RouteTarget | null, func: OpenFunc = 'navigate'): void => {
  if (target) emit('NavView', { func, name: target[0], options: target[1] } as NavView)
}
