import { wxMinAppIdMerchant } from '../appConstants'
import type { Share, ShareContentType, ShareParamsRecord } from '../types/share'
import { miniProgramUrls } from './miniProgramUrls'
import { packParamsByClerkShop } from './packParamsByClerkShop'
import { packParamsByFriend } from './packParamsByFriend'
import { packParamsByPyQ } from './packParamsByPyQ'

const { MINI_PROGRAMMER_URL, MINIMERCHANT, MINORIGIN } = miniProgramUrls

/** The page of a mini program that a card in a chat opens. */
export const cardPage = (type: ShareContentType): string =>
  MINI_PROGRAMMER_URL[type] ?? MINIMERCHANT[type] ?? ''

/** The mini program that a record or a poster names: the enterprise's own, or that for all enterprises. */
export const namedMiniProgram = ({ props, program }: Share): string =>
  MINI_PROGRAMMER_URL[props.type] ? program.mpId : wxMinAppIdMerchant

const contentOf = (share: Share): ShareParamsRecord | null => {
  const { channel, props, userCode } = share
  const wxMinId = namedMiniProgram(share)
  switch (channel) {
    case 'Friend':
      return packParamsByFriend({ props, clerk_code: userCode, wxMinId, path: cardPage(props.type) })
    case 'clerkShop':
      return packParamsByClerkShop({ props: props.extraData, wxMinId })
    case 'poster':
      return {}
    default:
      return packParamsByPyQ({
        props,
        clerkCode: userCode,
        wxMinId,
        shareQrigin: MINORIGIN.h5,
        wxRouter: '',
      })
  }
}

/** What the platform keeps of a share. Null for a type that its channel does not take. */
export const sharedRecord = (share: Share): ShareParamsRecord | null => {
  const content = contentOf(share)
  return content && { ...content, ...share.sharer }
}
