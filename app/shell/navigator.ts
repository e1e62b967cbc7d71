import { createNavigationContainerRef, StackActions } from '@react-navigation/native'
import { hasTransitions } from '../core/native/stack'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { NavView, Scene } from '../core/types/navigation'
import { loadScreen } from './screens'

export const MAIN = 'Main'
export const stack = createNavigationContainerRef<any>()

/**
 * The double-navigation guard: a tap that opens a screen closes it, and it opens again once the stack
 * has changed, or at once when it did not.
 */
let guardOpen = true

const scenes = (): Scene[] =>
  (stack.getRootState()?.routes ?? []).map(({ key, name, params }) => ({
    key,
    routeName: name,
    route: { key, routeName: name, params },
  }))

const keysOf = (list: Scene[]) => list.map(scene => scene.key).join()

/** Brings `d.scenes` up to date; tells whether the stack changed. */
export const mirrorStack = (): boolean => {
  const before = keysOf(d.scenes)
  d.scenes = scenes()
  const changed = keysOf(d.scenes) !== before
  if (changed && !hasTransitions) next()
  return changed
}

/** The stack has settled after a push or a pop. */
export const next = (): void => {
  guardOpen = true
}

const dispatch = (action: Parameters<typeof stack.dispatch>[0]) => {
  stack.dispatch(action)
  if (!mirrorStack()) next()
}

const openScreen = async (name: string, options: NavView['options'], how: 'push' | 'swap') => {
  if (name === MAIN) return dispatch(StackActions.popToTop())
  try {
    if (!(await loadScreen(name))) {
      toast('该功能暂未开放')
      return next()
    }
  } catch {
    toast('页面加载失败，请检查网络后重试')
    return next()
  }
  const action = how === 'swap' && d.scenes.length > 1 ? StackActions.replace : StackActions.push
  dispatch(action(name, options ?? undefined))
}

const guarded = (open: () => Promise<void>) => {
  if (!guardOpen) return
  guardOpen = false
  open()
}

/** Carries out a navigation request. */
export const navigate = ({ func, name = '', options }: NavView): void => {
  const top = d.scenes.at(-1)?.routeName
  switch (func) {
    case 'navigate':
      if (name === 'Login' && top === 'Login') return
      return guarded(() => openScreen(name, options, 'push'))
    case 'replace':
      return guarded(() => openScreen(name, options, 'swap'))
    case 'navigateAuto':
      openScreen(name, options, 'push')
      return
    case 'replaceAuto':
      openScreen(name, options, 'swap')
      return
    case 'pop':
      if (d.scenes.length > 1) dispatch(StackActions.pop())
      return
    case 'popToTop':
      return dispatch(StackActions.popToTop())
    case 'next':
      return next()
  }
}
