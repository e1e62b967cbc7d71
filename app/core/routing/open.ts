import { emit } from '../events'
import type { NavView, OpenFunc, RouteArgs, RouteName } from '../types/navigation'

/** Makes a function that sends one kind of navigation request. */
export const opener =
  (func: OpenFunc) =>
  <K extends RouteName>(name: K, ...[options]: RouteArgs<K>): void =>
    emit('NavView', { func, name, options } as NavView)

/** Asks the navigation host for a screen, from code that is no screen itself. */
export const open = opener('navigate')
