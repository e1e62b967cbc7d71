import type { Capture } from './types'

export const capture: Capture = async (view, options) => {
  const { captureRef } = await import('react-native-view-shot')
  return captureRef(view, options)
}
