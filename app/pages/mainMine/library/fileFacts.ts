import { FILE_TYPE, type LibraryFile } from '../../../core/calls/library'
import { DOCUMENT_VIEWER, DOCUMENT_VIEWER_ID } from '../../../core/config'
import type { RouteTarget } from '../../../core/types/navigation'
import { type Numeric, number } from '../../../core/utils/numbers'

const EXTENSIONS = {
  text: ['txt', 'rtf'],
  slides: ['ppt', 'pptx'],
  sheet: ['xls', 'xlsx'],
  word: ['doc', 'docx'],
  pdf: ['pdf'],
  picture: ['bmp', 'tiff', 'gif', 'jpeg', 'jpg', 'png'],
  video: ['3gp', 'avi', 'mov', 'rmvb', 'rm', 'flv', 'mp4'],
  music: ['mp3'],
}

export type FileIconName = keyof typeof EXTENSIONS | 'panorama' | 'place'

/** The title without its extension. */
export const fileName = (title?: string): string => (title ?? '').replace(/\.[^.]*$/, '')

/** Extensions are compared exactly: "PDF" gets the fallback. */
export const fileIcon = (
  { title, url }: Pick<LibraryFile, 'title' | 'url'>,
  fallback: FileIconName = 'text',
): FileIconName => {
  const extension = title?.split('.').at(-1) ?? ''
  if (extension === 'of') return url ? 'panorama' : 'place'
  const names = Object.keys(EXTENSIONS) as (keyof typeof EXTENSIONS)[]
  return names.find(name => EXTENSIONS[name].includes(extension)) ?? fallback
}

const MEGA = 1024
const GIGA = 1024 * 1024

/** A size in kilobytes as text, cut after one decimal place. */
export const sizeText = (kilobytes: Numeric, gigabytesFrom = GIGA): string => {
  const size = number(kilobytes)
  const [divisor, unit] = size < MEGA ? [1, 'KB'] : size < gigabytesFrom ? [MEGA, 'MB'] : [GIGA, 'GB']
  return String(size / divisor).replace(/(\.\d).*/, '$1') + unit
}

/** In the library, gigabytes begin at a tenth of one. */
export const librarySize = (kilobytes: Numeric): string => sizeText(kilobytes, GIGA / 10)

/** The viewer takes all that follows `furl=` as the address, so it comes last and is not encoded. */
const viewerAddress = (url: string) =>
  url.startsWith('https')
    ? `https://${DOCUMENT_VIEWER}?i=${DOCUMENT_VIEWER_ID}&ssl=1&furl=${url}`
    : `http://${DOCUMENT_VIEWER}?i=${DOCUMENT_VIEWER_ID}&furl=${url}`

/** The screen that shows a file; null for a record that holds nothing to show. */
export const fileTarget = ({ title, url, typeId, address, lng, lat }: LibraryFile): RouteTarget | null => {
  const type = String(typeId)
  if (!url) {
    if (type !== FILE_TYPE.place || !address || !lng || !lat) return null
    const point = { lng: Number.parseFloat(String(lng)), lat: Number.parseFloat(String(lat)) }
    return [
      'LocationFullScreen',
      { location: { ...point, addr: address.replace(/\s/g, ''), name: '定位导航' } },
    ]
  }
  if (type === FILE_TYPE.video) return ['AliyunPlayView', { url }]
  if (type === FILE_TYPE.picture) return ['MediaPageView', { list: [url], index: 0 }]
  return ['HtmlContent', { content: { title, url: type === FILE_TYPE.document ? viewerAddress(url) : url } }]
}
