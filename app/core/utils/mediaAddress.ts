/**
 * Addresses of pictures and videos: full addresses of stored objects, stored paths, files of the phone.
 * The object storage makes processed copies by a query, so only web addresses get one.
 */
import { OBJECTS } from '../config'
import { jsonParse } from './json'

const PICTURES = ['.jpg', '.jpeg', '.png', '.gif', '.bmp', '.webp', '.heic', '.heif', '.svg']
const VIDEOS = ['.mp4', '.mov', '.avi', '.flv', '.rmvb', '.mkv', '.3gp', '.mpg', '.mpeg', '.m4v', '.webm']
const SOUNDS = ['.mp3', '.m4a', '.aac', '.wav', '.ogg', '.flac', '.amr', '.wma', '.weba']

/** A file that a browser picked has an address without a name; its name stands behind the "#". */
const pathOf = (address: string) =>
  address.startsWith('blob:') ? address.slice(address.indexOf('#') + 1) : address.split(/[?#]/)[0]

export const fileNameOf = (address: string): string => {
  const name = pathOf(address).split('/').pop()!
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

/** The extension of a file name with its dot; empty when it has none. */
export const extensionOf = (address: string): string => /\.[^.]+$/.exec(fileNameOf(address))?.[0] ?? ''

const endsIn = (extensions: string[], address: unknown) =>
  typeof address === 'string' && extensions.includes(extensionOf(address).toLowerCase())

export const isImage = (address: unknown): address is string => endsIn(PICTURES, address)
export const isVideo = (address: unknown): address is string => endsIn(VIDEOS, address)
export const isAudio = (address: unknown): boolean => endsIn(SOUNDS, address)

/** Appends a query of the object storage. */
export const processed = (address: string, query: string): string =>
  /^https?:/i.test(address)
    ? `${address}${address.indexOf('?') > 0 ? '&' : '?'}x-oss-process=${query}`
    : address

/** The storage lays this picture of its own bucket over a copy, at 35 % of its size, in the lower left. */
const WATERMARK = `watermark,image_${btoa('watermark.png?x-oss-process=image/resize,P_35\r\n\r\n')},t_90,g_sw,x_10,y_10`

interface Copy {
  /** Percent. */
  quality?: number
  watermark?: boolean
}

/** A copy of a picture in the width at which it shows, in device pixels. */
export const copyOfWidth = (address: string, width: number, { quality = 90, watermark }: Copy = {}): string =>
  processed(
    address,
    `image/resize,w_${Math.round(width)}/${watermark ? WATERMARK : `quality,q_${quality}/format,webp/interlace,1`}`,
  )

/** A copy in full size, for looking closely. */
export const fullCopy = (address: string, watermark = false): string =>
  processed(address, `image/format,jpg/quality,q_100${watermark ? `/${WATERMARK}` : ''}`)

const side = (length: unknown) => Math.round(Number(length)) || 80

export const resizeImg = (
  address: unknown,
  width?: number,
  height?: number | null,
  mode = 'mfit',
): string => {
  if (typeof address !== 'string') return ''
  if (address.includes('x-oss-process=image/resize') || address.includes('/crop,')) return address
  const sides = `w_${side(width)},${height == null ? '' : `h_${side(height)},`}`
  return processed(address, `image/format,jpg/quality,q_70/resize,m_${mode},${sides}`)
}

/**
 * For pictures that would become higher than the storage resizes: without a height they keep their size
 * and are only packed.
 */
export const resizeImgUnResize = (
  address: unknown,
  width?: number,
  height?: number,
  mode?: string,
): string =>
  typeof address === 'string' && height == null
    ? processed(address, 'image/format,jpg/quality,q_70')
    : resizeImg(address, width, height, mode)

/** A part of a processed copy over its whole width, in pixels. */
export const sliceOf = (copy: string, top: number, height: number): string =>
  `${copy}/crop,y_${top},h_${height}`

/** A window of a picture, in pixels, measured from the corner `origin`. */
export const resizeImgCro = (
  address: string,
  { left, top, width, height }: Record<'left' | 'top' | 'width' | 'height', number>,
  origin = 'nw',
): string =>
  processed(
    address,
    `image/format,jpg/quality,q_70/crop,x_${left},y_${top},w_${width},h_${height},g_${origin}`,
  )

export const thumbnailImg = (address: unknown, size = 100): string => resizeImg(address, size, size, 'fill')

/** A still picture of a video, after so many seconds. */
export const videoShotImg = (address: unknown, second = 1): string =>
  typeof address === 'string'
    ? processed(address, `video/snapshot,t_${second * 1000},f_jpg,w_0,h_0,m_fast`)
    : ''

/** The address from which a stored one loads; a stored path lies in the platform's bucket. */
export const toUrl = (address: string | null | undefined): string => {
  if (!address) return ''
  return /^[a-z][a-z\d+.-]*:/i.test(address) ? address : `${OBJECTS}/${address.replace(/^\/+/, '')}`
}

export const toSource = (address: string | null | undefined): { uri: string } => ({ uri: toUrl(address) })

/** A small copy of a stored picture, `width` device pixels wide. */
export const toSmallSource = (address: string | null | undefined, width = 500): { uri: string } => ({
  uri: copyOfWidth(toUrl(address), width),
})

/** One element of a media list, as news and goods keep it in JSON text. */
interface MediaElement {
  type?: string
  value?: any
  image?: string
}

const previewOf = ({ type, value, image }: MediaElement) => {
  if (type === 'image' && isImage(value)) return value
  if (type === 'video' || type === 'link' || (type === 'image' && isVideo(value))) return image
  return type === 'web' && value?.value ? value.image : undefined
}

/** Appends the preview pictures of a media list, given as JSON text. */
export const getFileUrls = (json?: string | null, list: string[] = []): string[] => {
  const elements: unknown = jsonParse(json)
  for (const element of Array.isArray(elements) ? elements : []) {
    const preview = element && previewOf(element)
    if (preview) list.push(preview)
  }
  return list
}
