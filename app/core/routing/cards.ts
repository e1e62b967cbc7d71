import { interfaceGlobals } from '../interfaceGlobals'
import { open } from './open'

interface Card {
  merchantCode?: string
  styleType?: string
  [field: string]: any
}

/** Opens a business card in the screen of its style. `more` goes to the screen beside the card. */
export const openClerkCardByStyle = (card?: Card | null, more?: object): void => {
  interfaceGlobals.global_currentIsShowRelateMerchant = false
  if (!card) return
  const options = { ...more, data: card }
  switch (card.styleType) {
    case 'video':
      return open('MediaCard', options)
    case 'festival':
      return open('GreetingCard', options)
    case 'placard':
      return open('PosterCard', options)
    case 'business':
      return open('WorkCard', {
        keyRouter: 'IMMerchantClerksManager',
        ...options,
        merchantCode: card.merchantCode,
      })
    default:
      return open('WorkCard', { ...options, merchantCode: card.merchantCode })
  }
}
