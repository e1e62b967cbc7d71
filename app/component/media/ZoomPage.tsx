import { useState } from 'react'
import { ActivityIndicator, Animated, StyleSheet, View } from 'react-native'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { ImageSurface } from './ImageSurface'
import type { ZoomGestures } from './ZoomGestures'
import type { Size } from './zoom'

interface Props {
  address: string
  stage: Size
  /** The zoom of the present page; the other pages have none. */
  gestures?: ZoomGestures
  onSize: (picture: Size) => void
}

/** One picture of the pager, fitted into the stage. */
export function ZoomPage({ address, stage, gestures, onSize }: Props) {
  const [state, setState] = useState<'loading' | 'here' | 'broken'>('loading')
  return (
    <View style={[stage, styles.page]}>
      {state === 'loading' && <ActivityIndicator color={colors.onMain} style={StyleSheet.absoluteFill} />}
      {state === 'broken' && <AppText style={styles.broken}>图片加载失败</AppText>}
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          gestures && {
            transform: [{ translateX: gestures.x }, { translateY: gestures.y }, { scale: gestures.scale }],
          },
        ]}
      >
        <ImageSurface
          {...stage}
          uri={address}
          fit="contain"
          eager
          isDetailed={Boolean(gestures)}
          onLoad={size => {
            setState('here')
            onSize(size)
          }}
          onError={() => setState('broken')}
        />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  broken: { color: colors.hint },
})
