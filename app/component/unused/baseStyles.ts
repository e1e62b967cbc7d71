/*
 * Builds one flat record of styles from two handwritten tables and two generated families. The
 * families are the products of small lists: each look with each font size, and each kind of
 * spacing with each side and size. Types made from the same lists give the generated names to the
 * compiler, so a new size or look needs one entry in its list and no other change.
 */
import type { TextStyle, ViewStyle } from 'react-native'
import { w1 } from '../screenScale'
import { colors, radius } from '../theme'

/**
 * The shared sheet: plain records that screens combine in lists. The names follow rules, so the text and
 * spacing families are made from their tables: `fontDeep14`, `fontSize16`, `paddingTop8`, `marginLeft4`.
 */
const layout = {
  line: { flexDirection: 'row' },
  flex: { flex: 1 },
  center: { justifyContent: 'center' },
  left: { justifyContent: 'flex-start' },
  right: { justifyContent: 'flex-end' },
  middle: { alignItems: 'center' },
  top: { alignItems: 'flex-start' },
  bottom: { alignItems: 'flex-end' },
  centerView: { alignItems: 'center', justifyContent: 'center' },
  between: { justifyContent: 'space-between' },
  around: { justifyContent: 'space-around' },
  justifyAround: { justifyContent: 'space-around' },
  absolute: { position: 'absolute' },
  relative: { position: 'relative' },
  left0: { left: 0 },
  right0: { right: 0 },
  top0: { top: 0 },
  bottom0: { bottom: 0 },
  container: { flex: 1, backgroundColor: colors.page },
  editLine: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: w1(48),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  row: { padding: w1(16), borderRadius: radius.card, backgroundColor: colors.surface },
  item1: { alignItems: 'center', justifyContent: 'center', padding: w1(8) },
} as const satisfies Record<string, ViewStyle>

/**
 * Fixed text styles under names of their own; none ends in a number, so none can collide with a
 * generated name.
 */
const texts = {
  edit: { flex: 1, fontSize: 14, color: colors.text },
  title: { fontSize: 16, fontWeight: '600', color: colors.title },
  address: { fontSize: 14, lineHeight: 20, color: colors.text },
  alignCenter: { textAlign: 'center' },
  fontBlue: { color: colors.main },
  nomalFontColor: { color: colors.text },
  nomalDFontColor: { color: colors.title },
  nomalLFontColor: { color: colors.hint },
} as const satisfies Record<string, TextStyle>

/**
 * The key becomes the middle of the name, and the value is what all sizes of that look share.
 * `Size` is empty on purpose of its result: `fontSize16` sets the size and leaves the colour
 * alone.
 */
const fonts = {
  Nomal: { color: colors.text },
  Deep: { color: colors.title },
  DeepMid: { color: colors.title, fontWeight: '500' },
  Title: { color: colors.title, fontWeight: '600' },
  TitleLight: { color: colors.text, fontWeight: '500' },
  Blue: { color: colors.main },
  BlueMin: { color: colors.main, fontWeight: '500' },
  BlueTitle: { color: colors.main, fontWeight: '600' },
  Red: { color: colors.danger },
  RedMin: { color: colors.danger, fontWeight: '500' },
  RedTitle: { color: colors.danger, fontWeight: '600' },
  White: { color: colors.onMain },
  WhiteMin: { color: colors.onMain, fontWeight: '500' },
  WhiteTitle: { color: colors.onMain, fontWeight: '600' },
  Light: { color: colors.hint },
  Orange: { color: colors.warning },
  OrangeTitle: { color: colors.warning, fontWeight: '600' },
  Size: {},
} as const satisfies Record<string, TextStyle>

/**
 * `as const` keeps the numbers as literal types; without it the names below would widen to any
 * number.
 */
const fontSizes = [8, 10, 12, 13, 14, 15, 16, 18, 20, 26, 30] as const
/**
 * The empty side gives the names for all four edges, such as `padding8`.
 */
const sides = ['', 'Top', 'Bottom', 'Left', 'Right'] as const
/**
 * Sizes before scaling: the name keeps this number while the value goes through `w1`.
 */
const spaces = [0, 2, 4, 6, 8, 10, 12, 16, 20, 30] as const

/**
 * Must spell the names just as `fontFamily` does, because the cast at the end hides a mismatch
 * from the compiler.
 */
type Fonts = Record<`font${keyof typeof fonts}${(typeof fontSizes)[number]}`, TextStyle>
type Spaces = Record<`${'padding' | 'margin'}${(typeof sides)[number]}${(typeof spaces)[number]}`, ViewStyle>

/**
 * 18 looks and 11 sizes give 198 entries. `Deep` with 14 becomes `fontDeep14`, holding the title
 * colour and an unscaled size of 14.
 */
const fontFamily = Object.entries(fonts).flatMap(([name, look]) =>
  fontSizes.map(fontSize => [`font${name}${fontSize}`, { ...look, fontSize }]),
)
/**
 * `padding`, `Top` and 8 become `paddingTop8: { paddingTop: w1(8) }`; the name without its number
 * is the style property itself. Two kinds, five sides and ten sizes make 100 entries.
 */
const spaceFamily = ['padding', 'margin'].flatMap(kind =>
  sides.flatMap(side => spaces.map(size => [`${kind}${side}${size}`, { [kind + side]: w1(size) }])),
)

/**
 * `Object.fromEntries` forgets the key names, so the casts bring them back.
 */
export const baseStyles = {
  ...layout,
  ...texts,
  ...(Object.fromEntries(fontFamily) as Fonts),
  ...(Object.fromEntries(spaceFamily) as Spaces),
}
