import jsQR from 'jsqr'
import type { ReadCode, ScannedCode } from './types'

/** Pixels of the longer side: most codes are read as well in a small picture, and much faster. */
const LONGEST = 900
/** For a code that takes up little of its picture, such as that of a poster on a screenshot. */
const LARGE = 1800

/** Reads the code in what a canvas can draw. */
export const readDrawing = (
  source: CanvasImageSource,
  width: number,
  height: number,
  longest = LONGEST,
): ScannedCode | null => {
  const scale = Math.min(1, longest / Math.max(width, height))
  const [w, h] = [Math.round(width * scale), Math.round(height * scale)]
  const pen = new OffscreenCanvas(w, h).getContext('2d', { willReadFrequently: true })!
  pen.drawImage(source, 0, 0, w, h)
  const code = jsQR(pen.getImageData(0, 0, w, h).data, w, h)
  return code && { data: code.data, type: 'QR_CODE' }
}

export const readCode: ReadCode = async uri => {
  const picture = await createImageBitmap(await (await fetch(uri)).blob())
  const { width, height } = picture
  const code = readDrawing(picture, width, height)
  return code || Math.max(width, height) <= LONGEST ? code : readDrawing(picture, width, height, LARGE)
}
