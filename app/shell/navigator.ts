import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
  TabActions,
} from '@react-navigation/native'
import { hasTransitions } from '../core/native/stack'
import { reportError } from '../core/reportError'
import { signLater, slowOpening } from '../core/routing/slowOpening'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { NavView, Routes, Scene } from '../core/types/navigation'
import { offerNewRelease } from './newRelease'
import { loadScreen } from './screens'

export const MAIN = 'Main'
export const stack = createNavigationContainerRef<any>()

/**
 * The double-navigation guard: a tap that opens a screen closes it, and it opens again once the new screen is at rest,
 * or at once when the stack did not change.
 */
let guardOpen = true

/** Milliseconds after which the guard opens all the same: a screen that is closed before it was drawn is never at rest. */
const PATIENCE = 3000
let patience: ReturnType<typeof setTimeout> | undefined

const next = (): void => {
  guardOpen = true
}

/**
 * The screen with this key has slid in, or has stood for a moment: Android does not report the end of a slide during
 * which another screen was closed.
 */
export const atRest = (key?: string): void => {
  if (hasTransitions && key === d.scenes.at(-1)?.key) next()
}

const keysOf = (list: Scene[]) => list.map(scene => scene.key).join()

/**
 * Brings `d.scenes` up to date; tells whether the stack changed. The array stays the same while its screens do: a
 * button that waits for the platform knows by it that its screen is still the one on top.
 */
export const mirrorStack = (): boolean => {
  const scenes = (stack.getRootState()?.routes ?? []).map(({ key, name, params }) => ({
    key,
    routeName: name,
    route: { key, routeName: name, params },
  }))
  if (keysOf(scenes) === keysOf(d.scenes)) return false
  d.scenes = scenes
  // Whoever has gone on waits for nothing more that he had tapped before.
  slowOpening.set({ giveUp: null })
  clearTimeout(patience)
  if (hasTransitions) patience = setTimeout(next, PATIENCE)
  else next()
  return true
}

const dispatch = (action: Parameters<typeof stack.dispatch>[0]) => {
  if (stack.isReady()) stack.dispatch(action)
  if (!mirrorStack()) next()
}

/** Loads the code of a screen. Answers false when the user has gone back, or is told that it cannot be had. */
const loadOrTell = async (name: string): Promise<boolean> => {
  let end = () => {}
  const givenUp = new Promise<false>(done => {
    end = signLater(() => done(false))
  })
  try {
    return await Promise.race([loadScreen(name).then(() => true), givenUp])
  } catch (error) {
    if (!(await offerNewRelease(error))) toast('页面加载失败，请检查网络后重试')
    return false
  } finally {
    end()
  }
}

/** Asks for the phone number that the platform wants. Every call that fails for the lack of it asks for this screen. */
const PHONE_BINDING = 'MineAuthcPhone'

/** Several notices lead to the system messages. The open list takes in new ones by itself. */
const MESSAGES = 'MessageCenterList'
type MessagesOptions = Routes[typeof MESSAGES]

/** Whether this screen shows already, and is not wanted twice. */
const isShown = (name: string, options: NavView['options']) => {
  const top = d.scenes.at(-1)
  if (top?.routeName !== name) return false
  const shown: MessagesOptions = top.route.params
  return (
    name === PHONE_BINDING ||
    (name === MESSAGES && shown?.permission === (options as MessagesOptions)?.permission)
  )
}

const openScreen = async (name: string, options: NavView['options'], swap: boolean) => {
  if (name === MAIN) return popToTop()
  if (isShown(name, options)) return next()
  if (!(await loadOrTell(name))) return next()
  const action = swap && d.scenes.length > 1 ? StackActions.replace : StackActions.push
  dispatch(action(name, options ?? undefined))
}

/** Screens open in the order in which they were asked for, however long their code takes to load. */
let queue = Promise.resolve()

const enqueue = (name: string, options: NavView['options'], swap = false) => {
  queue = queue
    .then(() => openScreen(name, options, swap))
    .catch(error => {
      next()
      reportError(`opening ${name}`, error)
    })
}

const guarded = (name: string, options: NavView['options'], swap = false) => {
  if (!guardOpen) return
  guardOpen = false
  enqueue(name, options, swap)
}

const popToTop = () => dispatch(StackActions.popToTop())

/** Carries out a navigation request. */
export const navigate = ({ func, name = '', options }: NavView): void => {
  switch (func) {
    case 'navigate':
      if (name === 'Login' && d.scenes.at(-1)?.routeName === 'Login') return
      return guarded(name, options)
    case 'replace':
      return guarded(name, options, true)
    case 'navigateAuto':
      return enqueue(name, options)
    case 'replaceAuto':
      return enqueue(name, options, true)
    case 'pop':
      slowOpening.state.giveUp?.()
      if (d.scenes.length > 1) dispatch(StackActions.pop())
      return
    case 'popFrom':
      return goBackFrom(name)
    case 'popToTop':
      return popToTop()
    case 'next':
      return next()
  }
}

/** Closes the screen with this key and all above it. */
const goBackFrom = (key: string): void => {
  mirrorStack()
  const at = d.scenes.findIndex(scene => scene.key === key)
  if (at > 0) dispatch(StackActions.pop(d.scenes.length - at))
}

/** Shows a main tab, or the first one when the present mode has no such tab. */
export const selectTab = (tab?: string): void => {
  const tabs = stack.getRootState()?.routes[0]?.state
  if (!tabs?.key || !tabs.routeNames) return
  const name = tabs.routeNames.includes(tab ?? '') ? tab! : tabs.routeNames[0]
  stack.dispatch({ ...TabActions.jumpTo(name), target: tabs.key })
}

/** Draws a main tab behind the present one. */
export const preloadTab = (tab: string): void => {
  const tabs = stack.getRootState()?.routes[0]?.state
  if (tabs?.key) stack.dispatch({ ...CommonActions.preload(tab), target: tabs.key })
}
