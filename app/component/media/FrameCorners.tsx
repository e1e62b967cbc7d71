import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { colors, radius } from '../theme'

/** White corners that show where to hold a card before the camera. */
export function FrameCorners() {
  return corners.map((corner, i) => <View key={i} style={[styles.corner, corner]} />)
}

const CORNER = w1(22)
const EDGE = 3
const corners = [
  { top: 0, left: 0, borderTopWidth: EDGE, borderLeftWidth: EDGE, borderTopLeftRadius: radius.card },
  { top: 0, right: 0, borderTopWidth: EDGE, borderRightWidth: EDGE, borderTopRightRadius: radius.card },
  { bottom: 0, left: 0, borderBottomWidth: EDGE, borderLeftWidth: EDGE, borderBottomLeftRadius: radius.card },
  {
    bottom: 0,
    right: 0,
    borderBottomWidth: EDGE,
    borderRightWidth: EDGE,
    borderBottomRightRadius: radius.card,
  },
]

const styles = StyleSheet.create({
  corner: { position: 'absolute', width: CORNER, height: CORNER, borderColor: colors.onMain },
})
