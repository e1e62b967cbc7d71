import { scanFromURLAsync } from 'expo-camera'
import { codeOf, KINDS } from './codeKinds'
import type { ReadCode } from './types'

export const readCode: ReadCode = async uri => {
  const [code] = await scanFromURLAsync(uri, KINDS)
  return code ? codeOf(code) : null
}
