import { memo, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from './AppText'
import { Divider } from './Divider'
import { Press } from './Press'
import { RoundDot } from './RoundDot'
import { StatusBarView } from './StatusBarView'
import { w1 } from './screenScale'
import { colors } from './theme'

export interface NavBarHandle {
  /** Height of the whole bar; 0 before it is laid out. */
  getHeight: () => number
}

interface Props {
  /** Usually `this.getBackView()`. */
  leftView?: ReactNode
  titleView?: ReactNode
  rightView?: ReactNode
  /** Shows the more button in place of `rightView`. */
  clilckSetCallback?: () => void
  /** Below the status bar, in points. */
  titleHeight?: number
  backgroundColor?: string
  titleColor?: string
  bShowBottomLine?: boolean
  dividerHeight?: number
  dividerColor?: string
  /** Light text in the status bar, for dark bars. */
  statusBarIsWhite?: boolean
  ref?: Ref<NavBarHandle>
}

const side = (view: ReactNode) =>
  typeof view === 'string' ? (
    <AppText numberOfLines={1} style={styles.sideLabel}>
      {view}
    </AppText>
  ) : (
    view
  )

/** The title bar of a screen, with room for the system status bar above it. */
export const NavBar = memo(function NavBar({
  leftView,
  titleView,
  rightView,
  clilckSetCallback,
  titleHeight = 44,
  backgroundColor = colors.surface,
  titleColor = colors.text,
  bShowBottomLine = false,
  dividerHeight = 1,
  dividerColor = colors.line,
  statusBarIsWhite = false,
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
      <StatusBarView isWhite={statusBarIsWhite} />
      <View style={{ height: titleHeight }}>
        <View style={styles.row}>
          {typeof titleView === 'string' ? (
            <AppText numberOfLines={1} style={[styles.title, { color: titleColor }]}>
              {titleView}
            </AppText>
          ) : (
            titleView
          )}
          <View style={[styles.side, styles.left]}>{side(leftView)}</View>
          <View style={[styles.side, styles.right]}>
            {clilckSetCallback ? (
              <Press onPress={clilckSetCallback} guard={2000} accessibilityLabel="更多" style={styles.more}>
                <RoundDot />
                <RoundDot />
                <RoundDot />
              </Press>
            ) : (
              side(rightView)
            )}
          </View>
        </View>
        {bShowBottomLine && <Divider height={dividerHeight} backgroundColor={dividerColor} />}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { maxWidth: w1(215), fontSize: 18, fontWeight: '400' },
  side: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  left: { left: 0 },
  right: { right: 0 },
  sideLabel: { maxWidth: w1(230), paddingHorizontal: w1(16) },
  more: { flexDirection: 'row', alignItems: 'center', height: '100%', padding: 8, paddingHorizontal: w1(16) },
})
