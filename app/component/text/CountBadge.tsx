import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { AppText } from './AppText'

interface Props {
  type: 'number' | 'circle' | 'custom' | 'numberByBorder'
  count?: number | null
  /** Places the badge over its parent. */
  propsStyles?: StyleProp<ViewStyle>
  fontSize?: number
  /** White with a red outline. */
  isBorder?: boolean
  children?: ReactNode
}

const widthOf = (count: number) => (count < 10 ? w1(16) : count < 100 ? w1(22) : w1(26))
const textOf = (count: number) => (count < 100 ? count : '99+')

/** The red count, or dot, over a corner of something. Draws nothing for 0. */
export function CountBadge({ type, count, propsStyles, fontSize = 12, isBorder = false, children }: Props) {
  if (!count) return null
  const size = { width: widthOf(count), height: w1(16) }
  const number = (color: string) => (
    <AppText fontSize={fontSize} style={{ color, fontWeight: isBorder ? '500' : undefined }}>
      {textOf(count)}
    </AppText>
  )
  switch (type) {
    case 'number': {
      const outline = isBorder && [styles.outline, { width: size.width + (count < 100 ? 0 : w1(2)) }]
      return (
        <View style={[styles.bubble, size, propsStyles, outline]}>
          {number(isBorder ? colors.badge : colors.onMain)}
        </View>
      )
    }
    case 'numberByBorder':
      return <View style={[styles.bubble, propsStyles, size, styles.outline]}>{number(colors.badge)}</View>
    case 'circle':
      return <View style={[styles.dot, count < 0 && styles.clear, propsStyles]} />
    case 'custom':
      return <View style={[styles.bubble, styles.custom, propsStyles]}>{children}</View>
    default:
      return null
  }
}

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    zIndex: 99999,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.badge,
  },
  outline: { backgroundColor: colors.surface, borderWidth: 1, borderColor: colors.badge },
  dot: {
    position: 'absolute',
    top: w1(4),
    right: w1(13),
    width: w1(8),
    height: w1(8),
    borderRadius: w1(5),
    backgroundColor: colors.badge,
  },
  clear: { backgroundColor: 'transparent' },
  custom: { minWidth: w1(16), height: w1(16), borderRadius: w1(8) },
})
