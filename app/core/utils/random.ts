import { randomBytes } from '../native/random'

const CHARACTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'
/** Bytes from here on would favour the first characters. */
const FAIR = 256 - (256 % CHARACTERS.length)

/** A text of that many letters and digits, from the secure random source. */
export const random = (count: number): string => {
  let text = ''
  while (text.length < count) {
    for (const byte of randomBytes(count)) {
      if (byte < FAIR && text.length < count) text += CHARACTERS[byte % CHARACTERS.length]
    }
  }
  return text
}
