import { d } from '../core/state'
import { loadScreen } from './screens'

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
}
