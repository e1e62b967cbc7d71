import type { CapturedFile } from './types'

export const capturedFile: CapturedFile = async uri => uri
