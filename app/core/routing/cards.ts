import { interfaceGlobals } from '../interfaceGlobals'
import { openView } from './open'

/** The screens of the card styles that have one of their own. A business card shows in `WorkCard`. */
export const styleScreens = { video: 'MediaCard', festival: 'GreetingCard', placard: 'PosterCard' } as const

interface Card {
  merchantCode?: string
  styleType?: string
  [field: string]: any
}

/** Opens a business card in the screen of its style. `more` goes to the screen beside the card. */
export const openClerkCardByStyle = (card?: Card | null, more?: object): void => {
  interfaceGlobals.global_currentIsShowRelateMerchant = false
  if (!card) return
  const { styleType, merchantCode } = card
  const options = { ...more, data: card }
  const screen = styleScreens[styleType as keyof typeof styleScreens]
  if (screen) return openView(screen, options)
  const opener = styleType === 'business' && { keyRouter: 'IMMerchantClerksManager' }
  openView('WorkCard', { ...opener, ...options, merchantCode })
}
