import { toast } from '../toast'
import { halfWidth } from './numbers'

/** Checks a text that somebody entered; a refusal is shown and answers false. */
export const stringValidate = (text?: string | null, longest?: number, label?: string): boolean => {
  const refuse = (reason: string) => {
    toast(reason)
    return false
  }
  if (text === undefined || text === null) return refuse(`${label || '字符串'}不能为空`)
  if (!longest || !label) return true
  const { length } = text.trim()
  if (!length) return refuse(`${label}长度不能为0或者全部空格`)
  return length <= longest || refuse(`${label}长度不能大于${longest}字`)
}

/** A name in one line, without the marks that would turn the direction of the text behind it. */
export const oneLine = (name: string): string =>
  name.replace(/\s*[\p{Cc}\p{Zl}\p{Zp}\u202a-\u202e\u2066-\u2069]+\s*/gu, ' ')

const MOBILE = /1[3-9]\d{9}/g

/**
 * Masks mobile numbers in a text that others will read, also when blanks or signs split them. Digits of
 * separate numbers are read as one run.
 */
export const textRemovePhone = (text?: string | null): string => {
  if (!text) return ''
  const digits = text.replace(/\D/g, '')
  let masked = digits
  for (let i = 10; i < digits.length; i++) {
    masked = masked.replace(MOBILE, number => `${number.slice(0, 3)}*****${number.slice(8)}`)
  }
  let at = 0
  return text.replace(/\d/g, () => masked[at++])
}

const KEYCAP = 0x20e3

/** Signs that count only at the end of a text. */
const isSymbol = (unit: number) =>
  (unit >= 0x2100 && unit <= 0x27ff) ||
  (unit >= 0x2b05 && unit <= 0x2b07) ||
  (unit >= 0x2934 && unit <= 0x2935) ||
  (unit >= 0x3297 && unit <= 0x3299) ||
  [0xa9, 0xae, 0x303d, 0x3030, 0x2b55, 0x2b1c, 0x2b1b, 0x2b50].includes(unit)

export const isEmojiCharacter = (text: string): boolean => {
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i)
    const isLast = i === text.length - 1
    const isHigh = unit >= 0xd800 && unit <= 0xdbff
    if (isHigh && !isLast) {
      const point = text.codePointAt(i)!
      if (point >= 0x1d000 && point <= 0x1f77f) return true
    } else if (!isHigh && (isLast ? isSymbol(unit) : text.charCodeAt(i + 1) === KEYCAP)) {
      return true
    }
  }
  return false
}

/** A mobile number of mainland China. */
export const isRealPhone = (text?: string | null): boolean => /^1[3-9]\d{9}$/.test(text ?? '')

/** A mobile number; with the flag also a landline with its area code, or a service number. */
export const isPhone = (text?: string | null, landlineToo = false): boolean =>
  isRealPhone(text) ||
  (landlineToo && /^(0\d{2,3}-?\d{7,8}(-\d{1,4})?|[48]00-?\d{3}-?\d{4})$/.test(text ?? ''))

/** Two to twenty Chinese characters, rare ones too, with the dot of some names, or Latin letters with blanks. */
export const isName = (text?: string | null): boolean =>
  /^([\u3400-\u9fff\u{20000}-\u{3ffff}][\u3400-\u9fff\u{20000}-\u{3ffff}·•]{1,19}|[A-Za-z][A-Za-z .'-]{1,29})$/u.test(
    text ?? '',
  )

/** The digits of a phone number, without the country code. */
export const phoneString = (text?: string | null): string =>
  halfWidth(text ?? '')
    .replace(/\D/g, '')
    .replace(/^86(?=1\d{10}$)/, '')

/**
 * A phone number as it was typed or pasted, without blanks. A mobile number also loses its hyphens and its country
 * code.
 */
export const typedPhone = (text: string): string => {
  const typed = halfWidth(text).replace(/[\s\p{Cf}]/gu, '')
  const mobile = /^[\d+()-]*$/.test(typed) ? phoneString(typed) : ''
  return isRealPhone(mobile) ? mobile : typed
}

export const hiddenString = (text: string | null | undefined, front: number, end: number): string => {
  const value = text ?? ''
  const hidden = value.length - front - end
  if (hidden <= 0) return value
  return value.slice(0, front) + '*'.repeat(hidden) + value.slice(value.length - end)
}

/** What a form suggests as a person's name. Newcomers have their phone number as nickname, mostly masked. */
export const suggestedName = (nickname?: string | null): string =>
  nickname && !/^1\d\d[\d*]{4}\d{4}$/.test(nickname) ? nickname : ''

const TONE = '[\\u{1F3FB}-\\u{1F3FF}]'
const SIGN = `\\P{M}(?:\\p{M}|${TONE})*`
const CHARACTER = new RegExp(`\\p{RI}{2}|${SIGN}(?:\\u200d${SIGN})*`, 'gu')

/** The characters as a reader counts them: surrogate pairs and joined emoji stay whole. */
export const emojiStringArrayFrom = (text: string): string[] => text.match(CHARACTER) ?? []

/** The beginning of a text. `longest` is a `length`, and no emoji is cut in two: a half one cannot even be sent. */
export const truncatedString = (text: string | null | undefined, longest: number): string => {
  const whole = text ?? ''
  if (whole.length <= longest) return whole
  let start = ''
  for (const character of emojiStringArrayFrom(whole)) {
    if (start.length + character.length > longest) break
    start += character
  }
  return start
}

/** A count as people say it: 9999, 1.2万, 3亿. */
export const numChangeAuto = (count?: number | string | null): string => {
  const value = Number(count) || 0
  const short = (unit: number) => String(Math.floor((value / unit) * 10) / 10)
  if (value >= 1e8) return `${short(1e8)}亿`
  return value >= 1e4 ? `${short(1e4)}万` : String(value)
}

/** The value of a query parameter, or "". */
export const getUrlParam = (address: string, name: string): string => {
  const query = address.split('?')[1]?.split('#')[0] ?? ''
  for (const pair of query.split('&')) {
    const [key, value = ''] = pair.split('=')
    if (key !== name) continue
    try {
      return decodeURIComponent(value)
    } catch {
      return value
    }
  }
  return ''
}

/** An enterprise's numbers, which it keeps in one text. */
export const phoneListOf = (phone?: string | null): string[] => (phone ?? '').split(',').filter(Boolean)

/** A receiver's name in ten characters at most. */
export const shortName = (name = ''): string => {
  const letters = [...name]
  return letters.length > 10 ? `${letters.slice(0, 9).join('')}..` : name
}
