import { openView } from '../routing/open'
import type { Share } from '../types/share'
import { packParamsByNavPoster } from './packParamsByNavPoster'
import { namedMiniProgram } from './sharedRecord'

/** Opens the screen that makes a poster of the content. A live room is told first. */
export const openPoster = (share: Share, beforeLive?: () => void): void => {
  const { props, userCode, sharer } = share
  const { name, options } = packParamsByNavPoster({
    props: {
      ...props,
      clerk_code: userCode,
      higherLevelCode: sharer.higherLevelCode,
      wxMinId: namedMiniProgram(share),
    },
  })
  if (name === 'ShareLiveRoomPoster') beforeLive?.()
  openView(name, options)
}
