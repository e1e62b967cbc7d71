import type { PickedMedia } from '../../core/native/types'

/** The limits for uploaded pictures, in bytes and pixels. */
export const PICTURE_LIMITS = {
  maxSize: 10 * 1024 * 1024,
  miniWidth: 500,
  miniHeight: 200,
  /** Refused when both sides are larger. */
  maxDoubleWidth: 4096,
  /** Refused when one side is larger. */
  maxSingleWidth: 16384,
}

/** The narrower limits for an enterprise's avatar and cover, and the end of the notice about them. */
export const ENTERPRISE_PICTURE_CHECKS = {
  maxDoubleWidth: 4068,
  maxSingleWidth: 8136,
  noticeEnding: '已取消该图片上传，请修改后重新上传!',
}

export type PictureLimits = typeof PICTURE_LIMITS
type Measured = Partial<Pick<PickedMedia, 'width' | 'height' | 'size' | 'uncut'>>

interface Rule {
  code: 'maxSize' | 'miniWidth' | 'miniHeight' | 'doubleWidth' | 'singleWidth'
  refuses: (picture: Required<Measured>, limits: PictureLimits) => boolean
  /** What the notice says behind the number of pictures. */
  clause: (limits: PictureLimits) => string
}

/** In the order in which a picture is tested; the first that holds counts. */
const rules: Rule[] = [
  {
    code: 'maxSize',
    refuses: ({ size }, { maxSize }) => size > maxSize,
    clause: ({ maxSize }) => `张图片经过压缩后仍大于${maxSize / 1024 / 1024}M，`,
  },
  {
    code: 'miniWidth',
    refuses: ({ uncut }, { miniWidth }) => uncut.width < miniWidth,
    clause: ({ miniWidth }) => `张图片像素宽度小于${miniWidth}，`,
  },
  {
    code: 'miniHeight',
    refuses: ({ uncut }, { miniHeight }) => uncut.height < miniHeight,
    clause: ({ miniHeight }) => `张图片像素高度小于${miniHeight}，`,
  },
  {
    code: 'doubleWidth',
    refuses: ({ width, height }, { maxDoubleWidth: most }) => width > most && height > most,
    clause: ({ maxDoubleWidth }) => `张图片像素宽高同时大于${maxDoubleWidth}，`,
  },
  {
    code: 'singleWidth',
    refuses: ({ width, height }, { maxSingleWidth: most }) => width > most || height > most,
    clause: ({ maxSingleWidth }) => `张图片像素宽或高大于${maxSingleWidth}，`,
  },
]

export type Refusal = Rule['code']

/** "" for an accepted picture. A picture of unknown size is accepted. */
export const refusalOf = (
  { width, height, size, uncut }: Measured,
  limits: PictureLimits = PICTURE_LIMITS,
): Refusal | '' => {
  if (!width || !height || !size) return ''
  const picture = { width, height, size, uncut: uncut ?? { width, height } }
  return rules.find(rule => rule.refuses(picture, limits))?.code ?? ''
}

/** Tells how many pictures were refused for what; the size comes last. */
export const refusalNotice = (refusals: Refusal[], limits: PictureLimits, ending: string): string => {
  const [size, ...pixels] = rules
  const clauses = [...pixels, size].map(({ code, clause }) => {
    const count = refusals.filter(refusal => refusal === code).length
    return count ? `有${count}${clause(limits)}` : ''
  })
  return `您${clauses.join('')}${ending}`
}
