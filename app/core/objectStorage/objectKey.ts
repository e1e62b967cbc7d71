import { d } from '../state'
import { format } from '../utils/dates'
import { extensionOf } from '../utils/mediaAddress'
import { random } from '../utils/random'

const ending = (path: string) => /^\.[a-z\d]+$/i.exec(extensionOf(path))?.[0] ?? '.tmp'

/** Where an uploaded file lies in the bucket: folder, local time, who, and a random part. */
export const objectKey = (path: string, folder?: string | null, now = new Date()): string => {
  const name = `${d.user?.id ?? random(6)}_${random(6)}${ending(path)}`
  return `upload/${folder || 'temp'}/${format(now, 'YYYY/MM/DD/HH/mm/ss')}/${name}`.replace(/\/{2,}/g, '/')
}
