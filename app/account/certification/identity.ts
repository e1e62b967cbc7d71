import type { IdCardText } from '../../core/calls/certification'
import type { CertRecord } from '../../core/types/certification'
import { dayText } from '../../core/utils/dates'
import { jsonParse } from '../../core/utils/json'

/** An identity card as a form holds it. Days are texts, YYYY-MM-DD; all is empty at first. */
export interface Identity {
  /** Address of the photo of the side with the national emblem, which bears the validity. */
  front: string
  /** Address of the photo of the side with the portrait, which bears name and number. */
  back: string
  name: string
  number: string
  start: string
  /** Empty beside a start: the card is valid for good. */
  end: string
  /** The emblem side could be read. */
  isRead: boolean
}

export const NO_IDENTITY: Identity = {
  front: '',
  back: '',
  name: '',
  number: '',
  start: '',
  end: '',
  isRead: false,
}

/** The two photos of a stored pair; none when one is missing. */
export const photoPair = (text?: string | null): Pick<Identity, 'front' | 'back'> => {
  const pair = jsonParse(text)
  if (!Array.isArray(pair) || !pair[0] || !pair[1]) return { front: '', back: '' }
  return { front: pair[0], back: pair[1] }
}

export const identityOf = (record?: CertRecord | null): Identity => {
  const photos = photoPair(record?.urls)
  return {
    ...photos,
    name: record?.name ?? '',
    number: record?.url ?? '',
    start: dayText(record?.validST),
    end: dayText(record?.validET),
    isRead: Boolean(photos.front),
  }
}

/** The validity as people read it on the card. */
export const endOfValidity = ({ start, end }: Identity): string => end || (start ? '长期' : '')

const MONTH = '(0\\d|1[0-2])'
const DAY = '([0-2]\\d|3[01])'
const NUMBER = new RegExp(
  `^([1-9]\\d{7}${MONTH}${DAY}\\d{3}|[1-9]\\d{5}[1-9]\\d{3}${MONTH}${DAY}\\d{3}[\\dX])$`,
  'i',
)

/** The old form of 15 digits or the present one of 18 characters. No check digit is computed. */
export const isIdNumber = (text: string): boolean => NUMBER.test(text)

const cardDay = (text?: string): string | null => {
  const [, year, month, day] = /^(\d{4})(\d\d)(\d\d)$/.exec(text ?? '') ?? []
  return year ? `${year}-${month}-${day}` : null
}

/** Takes over what the recognition read from a side. A date of another form, such as "长期", changes nothing. */
export const withText = (identity: Identity, side: 'face' | 'back', text?: IdCardText | null): Identity => {
  if (side === 'face') return text ? { ...identity, name: text.name ?? '', number: text.num ?? '' } : identity
  const start = cardDay(text?.start_date) ?? identity.start
  const end = cardDay(text?.end_date) ?? identity.end
  return { ...identity, start, end, isRead: true }
}

/** Empties what was read from a side, because its photo is gone or could not be read. */
export const withoutText = (identity: Identity, side: 'face' | 'back'): Identity =>
  side === 'face' ? { ...identity, name: '', number: '' } : { ...identity, start: '', end: '', isRead: false }

/** The identity card as `certSave` takes it. */
export const identityItem = ({ front, back, name, number, start, end }: Identity): string =>
  JSON.stringify({
    name,
    url: number.toUpperCase(),
    urls: JSON.stringify([front, back]),
    validST: start || null,
    validET: end || null,
  })

/** Whether the form differs from the record, so that it can be submitted again. */
export const isIdentityChanged = (identity: Identity, record?: CertRecord | null): boolean => {
  if (!record) return true
  const stored = identityOf(record)
  return (['front', 'back', 'name', 'number'] as const).some(field => identity[field] !== stored[field])
}

/** Whether a photo was taken or removed since the record was loaded. */
export const hasNewPhoto = ({ front, back }: Identity, record?: CertRecord | null): boolean => {
  const stored = photoPair(record?.urls)
  return stored.front !== front || stored.back !== back
}

/** Whether the photos differ from those of the record. */
export const arePhotosChanged = (identity: Identity, record?: CertRecord | null): boolean =>
  !photoPair(record?.urls).front || hasNewPhoto(identity, record)
