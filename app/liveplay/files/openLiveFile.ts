import { FILE_TYPE } from '../../core/calls/library'
import { openView } from '../../core/routing/open'
import type { LiveFileRecord } from '../../core/types/live'
import { fileTarget } from '../../pages/mainMine/library/fileFacts'
import { openLink } from '../room/openLink'

export const hasPlace = ({ address, lat, lng }: LiveFileRecord): boolean => Boolean(address && lat && lng)

/**
 * Opens a file of the library. A place shows on a map inside the room, and the other screens get the file's
 * record too, which says where it was made.
 */
export const openLiveFile = (
  file: LiveFileRecord,
  showPlace: (file: LiveFileRecord) => void,
  player: 'AliyunPlayView' | 'PlayVideoView' = 'AliyunPlayView',
): void => {
  const target = fileTarget(file)
  if (!target) return
  if (!file.url) return showPlace(file)
  if (String(file.typeId) === FILE_TYPE.video && player === 'PlayVideoView')
    return openView(player, { source: { uri: file.url, titleStr: file.title, gpsdata: file } })
  if (target[0] === 'AliyunPlayView') openView('AliyunPlayView', target[1])
  if (target[0] === 'MediaPageView') openView('MediaPageView', { ...target[1], gpsdata: file })
  if (target[0] === 'HtmlContent') {
    const { content } = target[1]
    openLink(content.url!, () => openView('HtmlContent', { content: { ...content, gpsdata: file } }))
  }
}
