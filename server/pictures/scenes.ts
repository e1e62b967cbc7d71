import type { Palette } from './palettes'

/** Draws an object with its foot at (x, y), `size` wide, leaning by `lean` degrees. */
export type Put = (object: number, x: number, y: number, size: number, lean?: number) => string
type Scene = (put: Put, colors: Palette) => string

const shadow = (x: number, y: number, width: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${width / 9}" fill="url(#shadow)"/>`

const standing = (put: Put, object: number, x: number, y: number, size: number, lean = 0) =>
  shadow(x, y - size * 0.04, size * 0.92) + put(object, x, y, size, lean)

const room = (horizon: number) =>
  `<rect width="600" height="600" fill="url(#wall)"/>
  <rect y="${horizon}" width="600" height="${600 - horizon}" fill="url(#floor)"/>`

/** Ways to show goods, 600 wide and high. Object 0 is the goods itself, the others keep it company. */
export const scenes: Scene[] = [
  // On a table before a round window
  (put, { accent }) => `${room(410)}
    <circle cx="300" cy="270" r="225" fill="${accent}" opacity=".28"/>
    <circle cx="300" cy="270" r="182" fill="#fff" opacity=".4"/>
    ${standing(put, 1, 500, 470, 165, 6)}${standing(put, 0, 275, 530, 430)}`,

  // On a pedestal in an arch
  (put, { accent, floor }) => `${room(480)}
    <path d="M95 480V265a205 205 0 0 1 410 0v215z" fill="${accent}" opacity=".35"/>
    <path d="M128 480V267a172 172 0 0 1 344 0v213z" fill="#fff" opacity=".32"/>
    <path d="M105 472v70a195 36 0 0 0 390 0v-70z" fill="${floor[0]}"/>
    <ellipse cx="300" cy="472" rx="195" ry="36" fill="#fff" opacity=".78"/>
    ${standing(put, 0, 300, 484, 390)}${standing(put, 1, 84, 576, 150, -8)}`,

  // Laid out on two colours, seen from above
  (put, { accent }) => `<rect width="600" height="600" fill="url(#wall)"/>
    <path d="M600 0v600H190z" fill="${accent}" opacity=".3"/>
    ${put(1, 85, 180, 180, -24)}${put(2, 530, 165, 160, 18)}${put(1, 540, 620, 200, 30)}${put(2, 70, 600, 150, -14)}
    <circle cx="308" cy="326" r="232" fill="url(#shadow)" opacity=".7"/>
    <circle cx="300" cy="304" r="222" fill="#fff" opacity=".84"/>
    ${put(0, 300, 488, 368, -8)}`,

  // Close, with soft lights behind
  (put, { accent }) => `<rect width="600" height="600" fill="url(#wall)"/>
    <g fill="${accent}"><circle cx="80" cy="110" r="130" opacity=".2"/><circle cx="530" cy="80" r="76" opacity=".25"/>
    <circle cx="570" cy="430" r="160" opacity=".16"/></g><circle cx="205" cy="52" r="34" fill="#fff" opacity=".5"/>
    ${shadow(315, 570, 520)}${put(0, 318, 588, 535, 6)}`,

  // Several in a row, in slanting light
  put => `${room(390)}
    <path d="M60 0h120L420 600H250zM250 0h60l240 600h-90z" fill="#fff" opacity=".28"/>
    ${standing(put, 0, 138, 440, 250, -5)}${standing(put, 0, 468, 440, 250, 5)}${standing(put, 0, 300, 545, 360)}
    ${standing(put, 1, 520, 570, 135, 8)}`,

  // On a stack of boards, companions at its feet
  (put, { accent, floor }) => `${room(440)}
    <rect x="50" y="50" width="500" height="330" rx="28" fill="#fff" opacity=".35"/>
    <rect x="100" y="452" width="400" height="46" rx="10" fill="${accent}" opacity=".75"/>
    <rect x="56" y="498" width="488" height="56" rx="10" fill="${floor[0]}"/>
    ${standing(put, 0, 300, 460, 392)}${standing(put, 1, 506, 566, 145, 5)}${standing(put, 2, 92, 568, 135, -6)}`,
]

/** A shop front with its goods on a shelf, 750 wide and 420 high. */
export const shopFront: Scene = (put, { accent, shade, floor }) => {
  const stripes = [...Array(10).keys()].map(n => {
    const x = n * 75
    return `<path d="M${x} 0h75v70a37.5 26 0 0 1-75 0z" fill="${n % 2 ? '#fff' : accent}"/>`
  })
  return `<rect width="750" height="420" fill="url(#wall)"/>
    <g fill="#fff" opacity=".35"><rect x="40" y="130" width="320" height="190" rx="14"/>
    <rect x="390" y="130" width="320" height="190" rx="14"/></g>
    <rect y="352" width="750" height="68" fill="${floor[0]}"/><rect y="340" width="750" height="16" fill="${shade}" opacity=".55"/>
    ${standing(put, 1, 150, 346, 170)}${standing(put, 2, 600, 346, 170)}${standing(put, 0, 375, 348, 220)}
    ${standing(put, 3, 270, 350, 90)}${standing(put, 3, 492, 350, 90)}
    <rect y="70" width="750" height="36" fill="url(#shadow)" opacity=".25"/>${stripes.join('')}`
}
