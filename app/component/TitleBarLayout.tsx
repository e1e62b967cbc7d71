import { memo, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppText } from './AppText'
import { StatusBarView } from './StatusBarView'
import { w1 } from './screenScale'
import { colors } from './theme'

interface Props {
  titleHeight?: number
  /** A text or a ready view. */
  leftView?: ReactNode
  rightView?: ReactNode
  backgroundColor?: string
  style?: StyleProp<ViewStyle>
  leftStyle?: StyleProp<ViewStyle>
  rightStyle?: StyleProp<ViewStyle>
  /** How the two share the row; evenly spaced around by default. */
  layout?: ViewStyle['justifyContent'] | null
  ref?: Ref<{ getHeight: () => number }>
}

const content = (view: ReactNode) =>
  typeof view === 'string' ? (
    <AppText numberOfLines={1} style={styles.label}>
      {view}
    </AppText>
  ) : (
    view
  )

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
  const height = useRef(0)
  useImperativeHandle(ref, () => ({ getHeight: () => height.current }))
  return (
    <View
      style={{ backgroundColor }}
      onLayout={event => {
        height.current = event.nativeEvent.layout.height
      }}
    >
      <StatusBarView />
      <View style={[styles.row, { height: titleHeight, justifyContent: layout ?? 'space-around' }, style]}>
        <View style={[styles.side, leftStyle]}>{content(leftView)}</View>
        <View style={[styles.side, rightStyle]}>{content(rightView)}</View>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  side: { justifyContent: 'center' },
  label: { width: w1(230), padding: w1(16) },
})
