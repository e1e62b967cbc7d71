import { useEffect, useRef, useState } from 'react'
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'

/** A ground that takes on a new colour softly. */
export function Backdrop({ color, style }: { color: string; style?: StyleProp<ViewStyle> }) {
  const [below, setBelow] = useState(color)
  const cover = useRef(new Animated.Value(1)).current

  useEffect(() => {
    cover.setValue(0)
    const fade = Animated.timing(cover, { toValue: 1, duration: 400, useNativeDriver })
    fade.start(({ finished }) => finished && setBelow(color))
    return () => fade.stop()
  }, [color, cover])

  return (
    <View style={[style, { backgroundColor: below }]}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: color, opacity: cover }]} />
    </View>
  )
}
