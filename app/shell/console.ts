import { SERVER_NAME } from '../core/config'
import { emit } from '../core/events'

/** Test builds can open any screen from the browser's console: `openView('KitGallery')`. */
export const serveConsole = (): void => {
  if (SERVER_NAME !== 'test') return
  Object.assign(globalThis, {
    openView: (name: string, options?: object) => emit('NavView', { func: 'navigateAuto', name, options }),
  })
}
