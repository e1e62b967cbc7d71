import ArrowDown from 'lucide-react-native/icons/arrow-down'
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native'
import type { PullHeaderProps, PullState } from '../../large_list/pullState'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

const HEIGHT = 80

const texts: Record<PullState, string> = {
  waiting: '下拉刷新',
  pulling: '下拉刷新',
  pullingEnough: '松开刷新',
  pullingCancel: '放弃刷新',
  refreshing: '',
  rebound: '刷新完成',
}

/** Over a pulled list with a letter index: its arrow turns with the finger. */
export function UpPullLoading({ state, pulled }: PullHeaderProps) {
  const rotate = pulled.interpolate({
    inputRange: [50, HEIGHT + 10],
    outputRange: ['0deg', '180deg'],
    extrapolate: 'clamp',
  })
  return (
    <View style={styles.header}>
      {state === 'refreshing' ? (
        <ActivityIndicator color={colors.main} />
      ) : (
        <>
          <Animated.View style={{ transform: [{ rotate }] }}>
            <ArrowDown size={20} color={colors.main} />
          </Animated.View>
          <AppText style={styles.text}>{texts[state]}</AppText>
        </>
      )}
    </View>
  )
}
UpPullLoading.height = () => HEIGHT

const styles = StyleSheet.create({
  header: { height: HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  text: { fontSize: 15, color: colors.main },
})
