import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

/** Ground of the loading box and of the layer over an upload. */
export const loadingColor = '#525758AA'

interface Props {
  loadingHint?: string
  indicatorColor?: string
  /** "transparent" shows no box, and the hint in the indicator's colour; anything else a dark box. */
  containerBgColor?: string
  backColor?: string
  borderRadius?: number
  width?: number
  height?: number
}

/** The loading box in the middle of its parent. */
export function LoadingStateView({
  loadingHint = '加载中...',
  indicatorColor = colors.hint,
  containerBgColor,
  backColor = loadingColor,
  borderRadius = 8,
  width = 110,
  height = 80,
}: Props) {
  const bare = containerBgColor === 'transparent'
  const color = bare ? indicatorColor : colors.onMain
  return (
    <View style={styles.layer} testID="loading">
      <View
        style={[styles.box, { width, height, borderRadius, backgroundColor: bare ? undefined : backColor }]}
      >
        <ActivityIndicator color={color} style={Boolean(loadingHint) && styles.indicator} />
        {Boolean(loadingHint) && <AppText style={[styles.hint, { color }]}>{loadingHint}</AppText>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: { alignItems: 'center', justifyContent: 'center' },
  indicator: { marginTop: 10 },
  hint: { fontSize: 14, marginVertical: 10, textAlign: 'center' },
})
