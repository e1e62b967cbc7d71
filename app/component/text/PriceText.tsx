import type { StyleProp, TextStyle } from 'react-native'
import { colors } from '../theme'
import { AppText } from './AppText'

interface Props {
  /** The price as `fen2yuan` formats it. */
  yuan: string
  /** Font size of the whole yuan; the sign and the decimals are smaller. */
  size?: number
  color?: string
  /** Whether this is only the deposit, and the rest is paid elsewhere. */
  isDeposit?: boolean
  style?: StyleProp<TextStyle>
}

/** A price as shops write it: ¥20.00, with the whole yuan largest. */
export function PriceText({ yuan, size = 18, color = colors.price, isDeposit = false, style }: Props) {
  const [whole, decimals] = yuan.split('.')
  const small = { fontSize: Math.round(size * 0.68), color }
  return (
    <AppText numberOfLines={1} style={[{ fontSize: size, fontWeight: '700', color }, style]}>
      <AppText style={small}>{isDeposit ? '定金 ¥' : '¥'}</AppText>
      {whole}
      {decimals !== undefined && <AppText style={small}>.{decimals}</AppText>}
    </AppText>
  )
}
