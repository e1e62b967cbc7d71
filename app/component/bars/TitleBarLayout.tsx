import { memo, type ReactNode, type Ref } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors } from '../theme'
import { BarGround, type BarHandle } from './BarGround'
import { BarSide } from './BarSide'

interface Props {
  titleHeight?: number
  /** A text or a view. */
  leftView?: ReactNode
  rightView?: ReactNode
  backgroundColor?: string
  style?: StyleProp<ViewStyle>
  leftStyle?: StyleProp<ViewStyle>
  rightStyle?: StyleProp<ViewStyle>
  /** `justifyContent` of the row, "space-around" by default. */
  layout?: ViewStyle['justifyContent'] | null
  ref?: Ref<BarHandle>
}

/** A title bar of two views beside each other, for bars that hold a search field. */
export const TitleBarLayout = memo(function TitleBarLayout({
  titleHeight = 44,
  leftView = null,
  rightView = null,
  backgroundColor = colors.surface,
  style,
  leftStyle,
  rightStyle,
  layout,
  ref,
}: Props) {
  return (
    <BarGround ref={ref} backgroundColor={backgroundColor}>
      <View style={[styles.row, { height: titleHeight, justifyContent: layout ?? 'space-around' }, style]}>
        <View style={[styles.side, leftStyle]}>
          <BarSide>{leftView}</BarSide>
        </View>
        <View style={[styles.side, rightStyle]}>
          <BarSide>{rightView}</BarSide>
        </View>
      </View>
    </BarGround>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  side: { justifyContent: 'center' },
})
