import { listen } from '../core/events'
import { sharedCode } from '../core/native/sharedCode'
import { opener } from '../core/routing/open'
import { loadScreen, routeNames } from './screens'

const openView = opener('navigateAuto')

/** The screens asked for, latest last, with their parameters. */
const requests: { name?: string; options?: object | null }[] = []

/**
 * What test builds offer in the browser's console: `openView('KitGallery')` opens any screen, and
 * `await globalData()` answers the shared data and the core's service members, `routeNames` what is
 * built, `requests` which screens were asked for. `loadScreen` prefetches a screen's code.
 */
export const serveConsole = (): void => {
  const globalData = async () => {
    await sharedCode()
    return (await import('../core/globalData')).globalData
  }
  listen('NavView', ({ name, options }) => {
    if (name) requests.push({ name, options })
  })
  Object.assign(globalThis, { openView, globalData, loadScreen, routeNames, requests })
}
