import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { listen } from '../core/events'
import { AppText } from './AppText'
import { w1 } from './screenScale'

/** Draws the latest toast above everything, near the bottom. Mounted once. */
export function ToastHost() {
  const [message, setMessage] = useState('')

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const stop = listen('toast', next => {
      clearTimeout(timer)
      setMessage(next.message)
      timer = setTimeout(() => setMessage(''), next.duration)
    })
    return () => {
      stop()
      clearTimeout(timer)
    }
  }, [])

  if (!message) return null
  return (
    <View style={styles.layer} testID="toast" role="status">
      <View style={styles.box}>
        <AppText style={styles.text}>{message}</AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: w1(120),
    alignItems: 'center',
    zIndex: 1000,
    pointerEvents: 'none',
  },
  box: {
    maxWidth: w1(300),
    paddingHorizontal: w1(16),
    paddingVertical: w1(10),
    borderRadius: w1(8),
    backgroundColor: '#000000C8',
  },
  text: { color: '#FFFFFF', lineHeight: 20 },
})
