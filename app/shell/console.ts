import { SERVER_NAME } from '../core/config'
import { emit } from '../core/events'
import { sharedCode } from '../core/native/sharedCode'
import { routeNames } from './screens'

const openView = (name: string, options?: object) => emit('NavView', { func: 'navigateAuto', name, options })

/**
 * What test builds offer in the browser's console: `openView('KitGallery')` opens any screen, and
 * `await globalData()` answers the shared data and all service members, `routeNames` what is built.
 */
export const serveConsole = (): void => {
  if (SERVER_NAME !== 'test') return
  const globalData = async () => {
    await sharedCode()
    return (await import('../core/globalData')).globalData
  }
  Object.assign(globalThis, { openView, globalData, routeNames })
}
