import type { ShareSubject } from '../types/share'

interface Pack {
  props: ShareSubject & {
    /** The user code that the share credits. */
    clerk_code: string
    higherLevelCode: string
    wxMinId: string
  }
}

interface PosterScreen {
  name: 'SharePoster' | 'ShareLiveRoomPoster' | 'PosterEditor'
  options: Record<string, unknown>
}

/** The screen that makes a poster of something, with its parameters. */
export const packParamsByNavPoster = ({ props }: Pack): PosterScreen => {
  const { type, data, extraData, merchantCode, clerk_code, higherLevelCode, wxMinId } = props
  switch (type) {
    case 'estateProject':
    case 'shopProduct':
    case 'layout':
      return { name: 'SharePoster', options: { productData: data, clerk_code, wxMinId } }
    case 'pushLive':
    case 'pullLive': {
      const room = type === 'pushLive' ? extraData : data
      const options = {
        clerk_code,
        merchantCode: room?.merchantCode,
        channelCode: room?.channelCode,
        roomId: extraData?.roomId,
        wxMinId,
      }
      return { name: 'ShareLiveRoomPoster', options }
    }
    case 'clerk': {
      const options = {
        merchantCode: extraData?.codeString,
        templateType: 'merchantEvent',
        higherLevelCode,
        clerkId: extraData?.id,
        wxMinId,
      }
      return { name: 'PosterEditor', options }
    }
    default:
      return { name: 'PosterEditor', options: { merchantCode, templateType: 'merchantEvent' } }
  }
}
