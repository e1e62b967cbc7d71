import { type ReactNode, useEffect, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { onBackKey } from '../../core/native/backKey'
import { d } from '../../core/state'
import { colors } from '../theme'

interface Props {
  /** The back key closes the layer while this route is on top; by default the one on which it opened. */
  sceneRouteName?: string
  place?: 'center' | 'flex-end'
  onClose: () => void
  children: ReactNode
}

/** A dim layer inside a screen. Unlike a popup, it stays behind the screens that are opened from it. */
export function ScreenLayer({ sceneRouteName, place = 'flex-end', onClose, children }: Props) {
  const [opener] = useState(() => d.scenes.at(-1)?.routeName)
  useEffect(
    () =>
      onBackKey(() => {
        const isOnTop = d.scenes.at(-1)?.routeName === (sceneRouteName ?? opener)
        if (isOnTop) onClose()
        return isOnTop || !d.scenes.length
      }),
    [sceneRouteName, opener, onClose],
  )
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer, { justifyContent: place }]}>
      <Pressable accessibilityLabel="关闭" onPress={onClose} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', zIndex: 20, backgroundColor: colors.mask },
})
