import qrcode from 'qrcode-generator'
import { useMemo } from 'react'
import Svg, { Path, Rect } from 'react-native-svg'
import { colors } from '../theme'

interface Props {
  /** The text to encode. */
  value: string
  size: number
  color?: string
  backgroundColor?: string
  /** Error correction: the higher it is, the more of the code can be covered. */
  ecl?: 'L' | 'M' | 'Q' | 'H'
}

/** The dark squares as one SVG path. They overlap a little, so that no gaps show between them. */
const draw = (value: string, ecl: Props['ecl'] = 'H') => {
  qrcode.stringToBytes = text => [...new TextEncoder().encode(text)]
  const code = qrcode(0, ecl)
  code.addData(value)
  code.make()
  const count = code.getModuleCount()
  const all = Array.from({ length: count * count }, (_, i) => [i % count, Math.floor(i / count)])
  const dark = all.filter(([x, y]) => code.isDark(y, x))
  return { count, path: dark.map(([x, y]) => `M${x} ${y}h1.03v1.03h-1.03z`).join('') }
}

/** A text as a QR code. */
export function QRCode({
  value,
  size,
  color = colors.black,
  backgroundColor = colors.surface,
  ecl = 'H',
}: Props) {
  const { count, path } = useMemo(() => draw(value, ecl), [value, ecl])
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${count} ${count}`}>
      <Rect width={count} height={count} fill={backgroundColor} />
      <Path d={path} fill={color} />
    </Svg>
  )
}
