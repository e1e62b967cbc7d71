import { type } from '../../../component/theme'

const { fontSize } = type.heading

/** In Chinese characters, which are as wide as they are high. Two Latin letters take about as much room as one. */
const widthOf = (text: string) => [...text.replace(/[ -~]{2}/g, '一')].length

/**
 * Fits a greeting into two lines of this width. One that is too long gets smaller letters, and loses its own line
 * breaks. Each line keeps room for one character, because none begins with a comma.
 */
export const fitBlessing = (blessing: string, width: number): { text: string; fontSize: number } => {
  const perLine = Math.floor(width / fontSize) - 1
  const lines = blessing
    .trim()
    .split('\n')
    .map(line => Math.ceil(widthOf(line) / perLine) || 1)
  if (lines.reduce((sum, count) => sum + count) <= 2) return { text: blessing, fontSize }
  const text = blessing.replace(/\s+/g, ' ')
  return { text, fontSize: Math.min(fontSize, Math.floor(width / (widthOf(text) / 2 + 1))) }
}
