import { d } from '../core/state'
import { preloadTab } from './navigator'
import { loadScreen } from './screens'
import { untouched } from './touches'

/** Screens that are one tap away from the main tabs. */
const NEAR = [
  'MainMine',
  'MerchantProduct',
  'SearchHistory',
  'ShoppingCart',
  'CustomerOrderManager',
  'Setting',
]
const FOR_GUESTS = ['Login', 'LoginPhone']

const idle = () => new Promise(done => setTimeout(done, 200))

/** Brings the code of the screens that come next, one at a time, once the first screen stands. */
export const prefetchScreens = async (): Promise<void> => {
  for (const name of d.user ? NEAR : [...FOR_GUESTS, ...NEAR]) {
    await idle()
    // Without a network the user is told when he opens the screen.
    await loadScreen(name).catch(() => {})
  }
  preloadMine()
}

/** Draws "我的" or the workbench behind the present tab, which takes a slow phone half a second: a tap shows it at once. */
export const preloadMine = async (): Promise<void> => {
  await untouched()
  if (d.user) preloadTab('MainMine')
}
