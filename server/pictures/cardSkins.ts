/*
 * Draws the grounds of cards and greetings, and single ornaments, as entries that `kinds` takes
 * into its table. Each goes through `drawing`, which answers null without names or with an unknown
 * icon, so even `cardGround`, which shows no icon, needs a valid name. Colours of cards come from
 * the template that the variant points to, patterns from a list that starts again at its end.
 */
import { CLERK_TYPE, lookOf } from '../../app/core/cards/templates'
import { drawing } from './drawing'

/**
 * The gradient's id shares one SVG with `wall`, `floor`, `shadow` and the `o0`, `o1` of the icons,
 * so it must differ from them.
 */
const ground = (width: number, height: number, from: string, to: string) =>
  `<linearGradient id="skin" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient><rect width="${width}" height="${height}" fill="url(#skin)"/>`

const times = (count: number, draw: (n: number) => string) =>
  Array.from({ length: count }, (_, n) => draw(n)).join('')

/** Faint, so that text on them stays readable. */
const PATTERNS = [
  times(5, n => `<circle cx="640" cy="400" r="${90 + n * 60}" fill="none" stroke-width="14"/>`),
  times(6, n => `<path d="M${380 + n * 70} 0h26l-220 426h-26z" stroke="none"/>`),
  times(3, n => `<path d="M0 ${300 + n * 40}q170-90 343 0t343 0v200H0z" stroke="none"/>`),
  times(
    60,
    n =>
      `<circle cx="${330 + (n % 10) * 38}" cy="${200 + Math.floor(n / 10) * 38}" r="${1 + (n % 10) * 0.7}"/>`,
  ),
]

/** The grounds of the greeting sets. All are dark, because the names on them are white. */
const GREETING_GROUNDS = [
  '#C81E1E #7A0C12',
  '#B4356B #5E1740',
  '#1D2B64 #0B1233',
  '#17694A #0A3524',
  '#C2570C #7C2D12',
  '#6B2FB3 #32135E',
  '#0F6F8C #083646',
  '#8A5A19 #45290A',
  '#2857C5 #14296B',
  '#4D6B1F #25380C',
]

const lookAt = (variant: number) => lookOf(CLERK_TYPE[variant])

/** The variant is the place of a template in `CLERK_TYPE`, or the number of a greeting set. */
export const cardSkinKinds = {
  cardSkin: (names: string[], variant: number) =>
    drawing(686, 426, names, variant, put => {
      // The pattern takes both fill and stroke from the group around it, except where a shape sets
      // its own.
      const { from, to, ink } = lookAt(variant)
      return `${ground(686, 426, from, to)}<g fill="${ink}" stroke="${ink}" opacity=".08">${PATTERNS[variant % PATTERNS.length]}</g><g opacity=".85">${put(0, 620, 408, 92, 8)}</g>`
    }),

  // Takes the pattern after the one on the skin of the same variant: for variant 3 the skin has
  // pattern 3, the ground pattern 0.
  cardGround: (names: string[], variant: number) =>
    drawing(
      750,
      500,
      names,
      variant,
      () =>
        `${ground(750, 500, lookAt(variant).accent, '#1A2233')}<g fill="#fff" stroke="#fff" opacity=".07">${PATTERNS[(variant + 1) % PATTERNS.length]}</g>`,
    ),

  greetingGround: (names: string[], variant: number) =>
    drawing(750, 1624, names, variant, put => {
      // Ten grounds take turns, so set 12 has the colours of set 2.
      const [from, to] = GREETING_GROUNDS[variant % GREETING_GROUNDS.length].split(' ')
      // Twelve objects alternate between the left and right edges, from y 250 down to 1570; `put`
      // repeats the names when there are fewer.
      return `${ground(750, 1624, from, to)}<g opacity=".3">${times(12, n => put(n, n % 2 ? 700 : 50, 250 + n * 120, 70 + (n % 3) * 30, n * 17 - 60))}</g>`
    }),

  /** A single thing on nothing. */
  ornament: (names: string[], variant: number) =>
    drawing(300, 300, names, variant, put => put(0, 150, 288, 280)),
}
