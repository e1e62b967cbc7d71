import { escapeHtml } from '../core/webPage'

export const FONTS = 'PingFang SC, Microsoft YaHei, Noto Sans CJK SC, Noto Sans SC, sans-serif'

interface TextLook {
  size: number
  color?: string
  weight?: 400 | 700
  anchor?: 'start' | 'middle' | 'end'
  opacity?: number
}

export const textAt = (x: number, y: number, text: string, look: TextLook): string => {
  const { size, color = '#fff', weight = 400, anchor = 'start', opacity = 1 } = look
  return `<text x="${x}" y="${y}" font-size="${size}" font-weight="${weight}" fill="${color}" text-anchor="${anchor}" opacity="${opacity}">${escapeHtml(text)}</text>`
}

/** In widths of a Chinese letter. */
const widthOf = (text: string) =>
  [...text].reduce((sum, letter) => sum + (letter.codePointAt(0)! < 0x2e80 ? 0.56 : 1), 0)

/** Breaks a text into lines of so many letters; what does not fit into the last one ends in "…". */
export const linesOf = (text: string, letters: number, most: number): string[] => {
  const lines = ['']
  let width = 0
  for (const letter of text) {
    width += widthOf(letter)
    if (width > letters) {
      if (lines.length === most) return [...lines.slice(0, -1), `${lines.at(-1)!.slice(0, -1)}…`]
      lines.push('')
      width = widthOf(letter)
    }
    lines[lines.length - 1] += letter
  }
  return lines.map(line => line.trim())
}

/** Breaks a sentence behind its signs, as far as that takes no more lines. */
export const phrasesOf = (text: string, letters: number, most: number): string[] => {
  const lines: string[] = []
  for (const phrase of text.match(/[^，。！？；]+[，。！？；]*/g) ?? []) {
    const together = (lines.at(-1) ?? '') + phrase
    if (lines.length && widthOf(together) <= letters) lines[lines.length - 1] = together
    else lines.push(phrase)
  }
  const fits = lines.length <= most && lines.every(line => widthOf(line) <= letters)
  return fits ? lines : linesOf(text, letters, most)
}

/** A picture that fills its frame, cut at the corners. */
export const pictureAt = (href: string, frame: Frame, corner = 0): string => {
  const { x, y, width, height } = frame
  const id = `c${[x, y, width].map(Math.round).join('-')}`
  const box = `x="${x}" y="${y}" width="${width}" height="${height}"`
  return `<clipPath id="${id}"><rect ${box} rx="${corner}"/></clipPath>
    <image ${box} href="${href}" preserveAspectRatio="xMidYMid slice" clip-path="url(#${id})"/>`
}

export interface Frame {
  x: number
  y: number
  width: number
  height: number
}
