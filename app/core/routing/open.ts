import { emit } from '../events'
import type { NavView, OpenFunc, RouteArgs, RouteName, Routes, RouteTarget } from '../types/navigation'

/** Makes a function that sends one kind of navigation request. */
export const opener =
  (func: OpenFunc) =>
  <K extends RouteName, Given extends Routes[K]>(name: K, ...[options]: RouteArgs<K, Given>): void =>
    emit('NavView', { func, name, options } as NavView)

/** Opens a screen. A second one right after it, as by a double tap, is ignored. */
export const openView = opener('navigate')

/** Opens a screen even right after another one. */
export const openViewAuto = opener('navigateAuto')

/** Opens a screen in the place of the one on top. */
export const changeView = opener('replace')
export const changeViewAuto = opener('replaceAuto')

/** Closes the screen with this key, and all above it. */
export const exitFrom = (key: string): void => emit('NavView', { func: 'popFrom', name: key })

/** Closes the screen on top. */
export const exit = (): void => emit('NavView', { func: 'pop' })

/** The key of the screen that closes together with an opened one. Openers write it in two ways. */
export const goBackKeyOf = (params: { go_back_key?: string; goBackKey?: string }): string | undefined =>
  params.go_back_key ?? params.goBackKey

/** Opens the screen that a table or a rule has chosen, if it chose one. */
export const openTarget = (target: RouteTarget | null, func: OpenFunc = 'navigate'): void => {
  if (target) emit('NavView', { func, name: target[0], options: target[1] } as NavView)
}
