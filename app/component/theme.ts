import type { TextStyle, ViewStyle } from 'react-native'
import { w1 } from './screenScale'

/** The colours of the client. Screens take them from here. */
export const colors = {
  /** Brand: buttons, active tabs, links, selection. */
  main: '#2E6DFF',
  /** Beside the brand colour: a second series, a lesser badge. */
  mainLight: '#5ABDFF',
  /** Behind selected chips and soft buttons. */
  mainSoft: '#2E6DFF0D',
  page: '#F8F8F8',
  surface: '#FFFFFF',
  /** Chips, inputs and picture grounds on white. */
  sunken: '#F4F5F7',
  /** Text, from titles to hints. */
  title: '#27292B',
  text: '#37424D',
  muted: '#808080',
  hint: '#A0A0A0',
  /** Frames of inputs, short lines, placeholders, and buttons that cannot be pressed yet. */
  faint: '#D8D8D8',
  /** Switches that are off, rings without a tick, frames of empty tiles. */
  off: '#C7C7C7',
  onMain: '#FFFFFF',
  line: '#EEEEEE',
  danger: '#F5222D',
  dangerSoft: '#F5222D0D',
  /** Unread counts. */
  badge: '#FA4646',
  price: '#FF4D2E',
  success: '#1DB36B',
  warning: '#FF9F1A',
  /** Behind dialogs and sheets. */
  mask: '#00000073',
  /** Behind a notice that leaves the page readable. */
  maskLight: '#40404030',
  /** Behind modal layers that hide the page, and the ground of toasts. */
  maskDark: '#000000CC',
  /** Behind videos, cameras and pictures that fill the screen. */
  black: '#000000',
  /** Behind words and icons on a picture. */
  shade: '#00000059',
  /** Buttons and fields on a picture or a coloured ground. */
  glass: '#FFFFFF33',
  /** Secondary text on a picture or a coloured ground. */
  onMainMuted: '#FFFFFFCC',
  wechat: '#07C160',
} as const

const title = { color: colors.title } as const

/** The type scale: size, line height and weight belong together. Texts are dark unless their style says more. */
export const type = {
  /** Amounts that a whole screen is about. */
  display: { ...title, fontSize: 28, lineHeight: 36, fontWeight: '700' },
  heading: { ...title, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  title: { ...title, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  /** Rows and buttons. */
  label: { ...title, fontSize: 16, lineHeight: 24, fontWeight: '400' },
  strong: { ...title, fontSize: 14, lineHeight: 20, fontWeight: '600' },
  body: { ...title, fontSize: 14, lineHeight: 20, fontWeight: '400' },
  note: { ...title, fontSize: 12, lineHeight: 16, fontWeight: '400' },
  tiny: { ...title, fontSize: 10, lineHeight: 14, fontWeight: '400' },
} as const satisfies Record<string, TextStyle>

/** Corners: tags, inputs and pictures, cards and dialogs, pills. */
export const radius = { tag: 4, control: 8, card: 12, pill: 999 } as const

/** The free space between the edge of the screen and what lies on a page: cards, headings, the main button. */
export const pageMargin = w1(16)

/** A card lies on the page, a float hangs over the content. */
export const shadow = {
  card: { boxShadow: '0px 1px 4px #1F2A370A' },
  float: { boxShadow: '0px 4px 20px #1F2A3724' },
} as const satisfies Record<string, ViewStyle>
