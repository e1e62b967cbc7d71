import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type DimensionValue, StyleSheet, View } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'
import { times } from '../../core/utils/lists'
import { w1 } from '../screenScale'
import { colors, radius } from '../theme'

interface BoneProps {
  width?: DimensionValue
  height?: number
  /** Corner radius. */
  round?: number
}

/** One grey piece of a placeholder. */
export function Bone({ width = '100%', height = w1(14), round = radius.tag }: BoneProps) {
  return <View style={{ width, height, borderRadius: round, backgroundColor: colors.line }} />
}

/** Lets the placeholder inside fade in and out while the content loads. */
export function Skeleton({ children }: { children: ReactNode }) {
  const [light] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const fade = (toValue: number) => Animated.timing(light, { toValue, duration: 700, useNativeDriver })
    const breath = Animated.loop(Animated.sequence([fade(0.45), fade(1)]))
    breath.start()
    return () => breath.stop()
  }, [light])
  return (
    <Animated.View testID="skeleton" style={{ opacity: light }}>
      {children}
    </Animated.View>
  )
}

/** The placeholder of a list whose rows have a picture. */
export function SkeletonRows({ count = 6, picture = w1(48) }: { count?: number; picture?: number }) {
  return (
    <Skeleton>
      {times(count, i => (
        <View key={i} style={styles.row}>
          <Bone width={picture} height={picture} round={radius.control} />
          <View style={styles.texts}>
            <Bone width="55%" />
            <Bone width="85%" height={w1(10)} />
          </View>
        </View>
      ))}
    </Skeleton>
  )
}

/** The placeholder of a grid of cards with a picture above the texts. */
export function SkeletonCards({ count = 6 }: { count?: number }) {
  return (
    <Skeleton>
      <View style={styles.grid}>
        {times(count, i => (
          <View key={i} style={styles.card}>
            <Bone height={w1(167)} round={0} />
            <View style={styles.cardTexts}>
              <Bone width="90%" />
              <Bone width="45%" />
            </View>
          </View>
        ))}
      </View>
    </Skeleton>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12), padding: w1(16) },
  texts: { flex: 1, gap: w1(10) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(9), paddingHorizontal: w1(16) },
  card: { width: w1(167), borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.surface },
  cardTexts: { gap: w1(8), padding: w1(10) },
})
