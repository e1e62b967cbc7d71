import { d } from '../core/state'
import { preloadTab } from './navigator'
import { loadScreen, screenOf } from './screens'
import { untouched } from './touches'

/** The tabs beside the first one, in both modes. */
const TABS = ['MainMine', 'IMSessionList']
/** Screens that are one tap away from the main tabs. */
const NEAR = ['MerchantProduct', 'SearchHistory', 'ShoppingCart', 'CustomerOrderManager', 'Setting']
const FOR_GUESTS = ['Login', 'LoginPhone']

const idle = () => new Promise(done => setTimeout(done, 200))

/** Brings the code of screens, one at a time. */
const fetchCode = async (names: string[]) => {
  for (const name of names) {
    await idle()
    // Without a network the user is told when he opens the screen.
    await loadScreen(name).catch(() => {})
  }
}

/** Once the first screen stands: brings the code of the screens that come next, and draws the other tabs. */
export const prefetchScreens = async (): Promise<void> => {
  if (!d.user) await fetchCode(FOR_GUESTS)
  await fetchCode(TABS)
  preloadTabs()
  await fetchCode(NEAR)
}

/** Draws the other tabs behind the present one, which takes a slow phone a second: a tap shows them at once. */
export const preloadTabs = async (): Promise<void> => {
  for (const tab of TABS) {
    await untouched()
    // Without its code the tab would stand there as failed, although the network is back when it is opened.
    if (d.user && screenOf(tab)) preloadTab(tab)
  }
}
