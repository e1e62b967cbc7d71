import LoaderCircle from 'lucide-react-native/icons/loader-circle'
import type { ReactNode } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { AppLogo } from '../component/graphics/AppLogo'
import { usePhase } from '../component/motion/usePhase'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors } from '../component/theme'
import { type PullHeaderProps, pullText } from './pullState'

const headerColors = { shadow: '#0000000F', text: '#666666' }

interface Sizes {
  height: number
  icon: number
  top: number
  fontSize: number
}

/** Turns its children round, or moves them up and down, once in 800 ms. */
function Moving({ turns, children }: { turns: boolean; children: ReactNode }) {
  const phase = usePhase(800)
  const move = turns
    ? { rotate: phase.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) }
    : { translateY: phase.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, -3, 0] }) }
  return <Animated.View style={{ transform: [move] }}>{children}</Animated.View>
}

function RefreshHeader({ state, height, icon, top, fontSize }: Pick<PullHeaderProps, 'state'> & Sizes) {
  const loading = state === 'refreshing' || state === 'rebound'
  return (
    <View style={[styles.header, { height, paddingTop: top }]}>
      <View style={{ marginTop: 5 }}>
        <Moving key={String(loading)} turns={loading}>
          {loading ? (
            <LoaderCircle size={icon} color={colors.main} strokeWidth={2} />
          ) : (
            <AppLogo size={icon} />
          )}
        </Moving>
      </View>
      <View style={[styles.shadow, { width: icon * 0.65 }]} />
      <AppText style={styles.text} fontSize={fontSize}>
        {pullText[state]}
      </AppText>
    </View>
  )
}

/** The refresh header of a `CYList`. */
export function CYListRefreshHeader({ state }: PullHeaderProps) {
  return (
    <RefreshHeader state={state} height={CYListRefreshHeader.height()} icon={34} top={w1(22)} fontSize={13} />
  )
}
CYListRefreshHeader.height = () => w1(119)

/** The refresh header of every other list and page that can be pulled. */
export function LargeListRefreshHeader({ state }: PullHeaderProps) {
  return (
    <RefreshHeader state={state} height={LargeListRefreshHeader.height()} icon={41} top={0} fontSize={15} />
  )
}
LargeListRefreshHeader.height = () => 85

const styles = StyleSheet.create({
  header: { alignItems: 'center' },
  shadow: { height: 3, marginTop: 2, borderRadius: 2, backgroundColor: headerColors.shadow },
  text: { marginVertical: 5, color: headerColors.text, textAlign: 'center' },
})
