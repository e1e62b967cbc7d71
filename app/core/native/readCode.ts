import { type BarcodeType, scanFromURLAsync } from 'expo-camera'
import { codeOf, KINDS } from './codeKinds'
import type { ReadCode } from './types'

/** `expo-camera` names the kind of a code that the camera sees, but numbers that of one in a picture. */
const NUMBERED: Record<string, BarcodeType> = {
  1: 'code128',
  2: 'code39',
  32: 'ean13',
  64: 'ean8',
  256: 'qr',
}

export const readCode: ReadCode = async uri => {
  const [code] = await scanFromURLAsync(uri, KINDS)
  return code ? codeOf({ ...code, type: NUMBERED[code.type] }) : null
}
