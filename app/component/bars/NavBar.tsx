import { memo, type ReactNode, type Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { Divider } from '../layout/Divider'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { RoundDot } from '../text/RoundDot'
import { colors } from '../theme'
import { BarGround, type BarHandle } from './BarGround'
import { BarSide } from './BarSide'

interface Props {
  /** Usually a `BackButton`. */
  leftView?: ReactNode
  titleView?: ReactNode
  rightView?: ReactNode
  /** Shows the more button in place of `rightView`. */
  onMore?: () => void
  /** Height without the status bar, in points. */
  titleHeight?: number
  backgroundColor?: string
  titleColor?: string
  bShowBottomLine?: boolean
  dividerHeight?: number
  dividerColor?: string
  /** Light text in the status bar, for dark bars. */
  statusBarIsWhite?: boolean
  ref?: Ref<BarHandle>
}

/** The title bar of a screen, with room for the system status bar above it. */
export const NavBar = memo(function NavBar({
  leftView,
  titleView,
  rightView,
  onMore,
  titleHeight = 44,
  backgroundColor = colors.surface,
  titleColor = colors.text,
  bShowBottomLine = false,
  dividerHeight = 1,
  dividerColor = colors.line,
  statusBarIsWhite,
  ref,
}: Props) {
  return (
    <BarGround ref={ref} backgroundColor={backgroundColor} statusBarIsWhite={statusBarIsWhite}>
      <View style={{ height: titleHeight }}>
        <View style={styles.row}>
          {typeof titleView === 'string' ? (
            <AppText numberOfLines={1} style={[styles.title, { color: titleColor }]}>
              {titleView}
            </AppText>
          ) : (
            titleView
          )}
          <View style={[styles.side, styles.left]}>
            <BarSide>{leftView}</BarSide>
          </View>
          <View style={[styles.side, styles.right]}>
            {onMore ? (
              <Press
                onPress={onMore}
                guard={2000}
                activeOpacity={0.9}
                accessibilityLabel="更多"
                style={styles.more}
              >
                <RoundDot />
                <RoundDot />
                <RoundDot />
              </Press>
            ) : (
              <BarSide>{rightView}</BarSide>
            )}
          </View>
        </View>
        {bShowBottomLine && <Divider height={dividerHeight} backgroundColor={dividerColor} />}
      </View>
    </BarGround>
  )
})

const styles = StyleSheet.create({
  row: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { maxWidth: w1(215), fontSize: 18, fontWeight: '400' },
  side: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  left: { left: 0 },
  right: { right: 0 },
  more: { flexDirection: 'row', alignItems: 'center', height: '100%', padding: 8, paddingHorizontal: w1(16) },
})
