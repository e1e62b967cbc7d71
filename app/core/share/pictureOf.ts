import type { RefObject } from 'react'
import type { Capturable, CaptureOrder } from '../native/types'

/** Takes the picture of a view, and answers its file. Rejects when that fails, or when the view is not there. */
export const pictureOf = async (
  { current }: RefObject<Capturable | null>,
  order: CaptureOrder,
): Promise<string> => {
  if (!current) throw new Error('no view')
  return current.capture(order)
}
