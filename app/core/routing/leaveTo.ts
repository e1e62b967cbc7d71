import { BUSINESS } from '../config'
import { emit, listen } from '../events'
import { d } from '../state'

/** Goes back to the main tabs, and selects one of them. */
export const popHomeTab = (tabName?: string): void => {
  emit('NavView', { func: 'popToTop' })
  if (tabName) emit('TabJump', { tabName })
}

/** Goes back to the home, as the buttons 返回首页 do. */
export const popHome = (): void => popHomeTab('MainHome')

/** Goes back to the mine tab of a mode; the mode changes first when it is another. */
export const popMainMine = (mode: string): void => {
  if (d.switchMode === mode || (mode === BUSINESS && !d.user?.merchants?.length))
    return popHomeTab('MainMine')
  const stop = listen('switchModeCompleteEvent', () => {
    stop()
    popHomeTab('MainMine')
  })
  emit('switchModeEvent', { modeName: mode })
}
