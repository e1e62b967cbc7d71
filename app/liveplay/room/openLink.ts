import { openAddress } from '../../core/routing/openPage'
import { AlertDialog } from '../../core/utils/alerts'
import { isOfPlatform } from '../../core/utils/webAddress'

/**
 * Opens a link out of a live room. The phone's browser covers the client: a host's broadcast then rests, so a tap by
 * mistake must not lead there.
 */
export const openLink = (url: string, openInside = () => openAddress(url)): void => {
  if (isOfPlatform(url)) openInside()
  else AlertDialog('离开直播间？', url, () => openAddress(url), null, '用浏览器打开')
}
