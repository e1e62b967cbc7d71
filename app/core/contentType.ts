import { extensionOf, fileNameOf, isImage, isVideo } from './utils/mediaAddress'

/** Content types whose second half is not the extension itself. */
const TYPES: Record<string, string> = {
  jpg: 'image/jpeg',
  svg: 'image/svg+xml',
  mov: 'video/quicktime',
  avi: 'video/x-msvideo',
  mkv: 'video/x-matroska',
  mp3: 'audio/mpeg',
  m4a: 'audio/mp4',
  aac: 'audio/mp4',
  weba: 'audio/webm',
  pdf: 'application/pdf',
}

/** The content type of a file, by the extension of its name. */
export const contentTypeOf = (path: string): string => {
  const extension = extensionOf(path).slice(1).toLowerCase()
  if (TYPES[extension]) return TYPES[extension]
  if (isImage(path)) return `image/${extension}`
  return isVideo(path) ? `video/${extension}` : 'application/octet-stream'
}

/** Headers that describe a file which is the body of a request. */
export const headersOfFile = (path: string): Record<string, string> => ({
  'content-type': contentTypeOf(path),
  'content-disposition': `inline; filename*=UTF-8''${encodeURIComponent(fileNameOf(path))}`,
})
