import { icon } from './icons'
import { type Palette, palettes } from './palettes'
import type { Put } from './scenes'

const stops = ([from, to]: [string, string]) =>
  `<stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/>`

const hash = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 7)

/** Picks by name, so that the same things always look the same; the next variant looks different. */
export const pick = <T>(choices: T[], names: string[], variant: number): T =>
  choices[(hash(names.join()) + variant) % choices.length]

/**
 * An SVG of the given size with icons as its objects; null when an icon does not exist. `draw` places them;
 * the gradients `wall`, `floor` and `shadow` have the colours of the palette.
 */
export const drawing = (
  width: number,
  height: number,
  names: string[],
  variant: number,
  draw: (put: Put, palette: Palette) => string,
): string | null => {
  const bodies = names.map(icon)
  if (!names.length || bodies.includes(null)) return null
  const palette = pick(palettes, names, variant * 3)
  const put: Put = (object, x, y, size, lean = 0) => {
    const place = `translate(${x} ${y}) rotate(${lean}) scale(${size / 32}) translate(-16 -31)`
    return `<use href="#o${object % names.length}" transform="${place}"/>`
  }
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs>
    <linearGradient id="wall" x2="0" y2="1">${stops(palette.wall)}</linearGradient>
    <linearGradient id="floor" x2="0" y2="1">${stops(palette.floor)}</linearGradient>
    <radialGradient id="shadow"><stop stop-color="${palette.shade}" stop-opacity=".5"/>
    <stop offset="1" stop-color="${palette.shade}" stop-opacity="0"/></radialGradient>
    ${bodies.map((body, place) => `<g id="o${place}">${body}</g>`).join('')}</defs>
    ${draw(put, palette)}</svg>`
}
