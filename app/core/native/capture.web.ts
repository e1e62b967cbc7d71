import type { Capture } from './types'

/** A browser keeps no file: the address holds the picture itself. */
export const capture: Capture = async (view, options) => {
  const { captureRef } = await import('react-native-view-shot')
  return captureRef(view, { ...options, result: 'data-uri' })
}
