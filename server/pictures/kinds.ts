import { cardSkinKinds } from './cardSkins'
import { drawing, pick } from './drawing'
import { scenes, shopFront } from './scenes'

/** Draws a picture from the names of its icons and the number of its variant. */
type Draw = (names: string[], variant: number) => string | null

/** The kinds of picture, as they stand in the addresses. */
export const kinds: Record<string, Draw> = {
  ...cardSkinKinds,

  goods: (names, variant) => drawing(600, 600, names, variant, pick(scenes, names, variant)),

  /** Long pictures of a goods page: the goods, and below it what belongs to it. */
  detail: (names, variant) =>
    drawing(600, 820, names, variant, (put, palette) => {
      const cards = [110, 300, 490].map(
        (x, place) =>
          `<circle cx="${x}" cy="710" r="80" fill="#fff" opacity=".8"/>${put(place + 1, x, 762, 105)}`,
      )
      return `<rect width="600" height="820" fill="url(#floor)"/>${pick(scenes, names, variant)(put, palette)}
        ${cards.join('')}`
    }),

  /** A single thing, for menus. */
  icon: (names, variant) => drawing(96, 96, names, variant, put => put(0, 48, 94, 92)),

  /** An enterprise's shop. */
  shop: (names, variant) => drawing(750, 420, names, variant, shopFront),

  /** A view all round: its two ends meet. */
  panorama: (names, variant) =>
    drawing(1200, 600, names, variant, put => {
      const things = [0, 1, 2, 3, 4, 5, 6, 7].map(n =>
        put(n, 75 + n * 150, n % 2 ? 520 : 420, n % 2 ? 110 : 150),
      )
      return `<rect width="1200" height="380" fill="url(#wall)"/><rect y="380" width="1200" height="220" fill="url(#floor)"/>${things.join('')}`
    }),

  /** An enterprise's sign. */
  logo: (names, variant) =>
    drawing(200, 200, names, variant, (put, { accent, shade }) => {
      return `<rect width="200" height="200" fill="${accent}"/><path d="M200 0v200H0z" fill="${shade}" opacity=".35"/>
        <circle cx="100" cy="100" r="84" fill="#fff"/>${put(0, 100, 160, 124)}`
    }),

  /** A person or an animal, for somebody's portrait. */
  portrait: (names, variant) =>
    drawing(200, 200, names, variant, (put, { accent }) => {
      return `<rect width="200" height="200" fill="url(#floor)"/><circle cx="150" cy="40" r="70" fill="${accent}" opacity=".4"/>
        ${put(0, 100, 196, 180)}`
    }),
}
