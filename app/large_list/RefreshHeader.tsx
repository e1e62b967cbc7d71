import Cloud from 'lucide-react-native/icons/cloud'
import LoaderCircle from 'lucide-react-native/icons/loader-circle'
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { AppText } from '../component/AppText'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { useNativeDriver } from '../core/native/animation'
import { type PullState, pullText } from './pullState'

interface HeaderProps {
  state: PullState
}

interface Sizes {
  height: number
  icon: number
  top: number
  fontSize: number
}

/** One turn takes 800 ms. */
function Turning({ size }: { size: number }) {
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const once = { toValue: 1, duration: 800, easing: Easing.linear, useNativeDriver }
    const turning = Animated.loop(Animated.timing(turn, once))
    turning.start()
    return () => turning.stop()
  }, [turn])
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <LoaderCircle size={size} color={colors.main} strokeWidth={2} />
    </Animated.View>
  )
}

function RefreshHeader({ state, height, icon, top, fontSize }: HeaderProps & Sizes) {
  const loading = state === 'refreshing' || state === 'rebound'
  return (
    <View style={[styles.header, { height, paddingTop: top }]}>
      <View style={{ marginTop: 5 }}>
        {loading ? <Turning size={icon} /> : <Cloud size={icon} color={colors.main} strokeWidth={1.6} />}
      </View>
      <View style={[styles.shadow, { width: icon * (state === 'pullingEnough' ? 0.45 : 0.65) }]} />
      <AppText style={styles.text} fontSize={fontSize}>
        {pullText[state]}
      </AppText>
    </View>
  )
}

/** Over a `CYList`. */
export function CYListRefreshHeader({ state }: HeaderProps) {
  return (
    <RefreshHeader state={state} height={CYListRefreshHeader.height()} icon={34} top={w1(22)} fontSize={13} />
  )
}
CYListRefreshHeader.height = () => w1(119)

/** Over a `LargeListView` and every other list and page that pulls. */
export function LargeListRefreshHeader({ state }: HeaderProps) {
  return (
    <RefreshHeader state={state} height={LargeListRefreshHeader.height()} icon={32} top={8} fontSize={13} />
  )
}
LargeListRefreshHeader.height = () => 85

const styles = StyleSheet.create({
  header: { alignItems: 'center' },
  shadow: { height: 3, marginTop: 2, borderRadius: 2, backgroundColor: '#0000000F' },
  text: { marginVertical: 5, color: '#666666', textAlign: 'center' },
})
