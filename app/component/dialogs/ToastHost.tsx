import { useEffect, useReducer } from 'react'
import { StyleSheet, View } from 'react-native'
import { listen } from '../../core/events'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius } from '../theme'

let shown = ''
let timer: ReturnType<typeof setTimeout> | undefined
/** A modal layer covers what lies under it, so each has a host of its own, and only the last one draws. */
const hosts: (() => void)[] = []

const show = (message: string) => {
  shown = message
  for (const redraw of hosts) redraw()
}

listen('toast', ({ message, duration }) => {
  clearTimeout(timer)
  timer = setTimeout(() => show(''), duration)
  show(message)
})

/** Draws the latest toast above everything, near the bottom. */
export function ToastHost() {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    hosts.push(redraw)
    show(shown)
    return () => {
      hosts.splice(hosts.indexOf(redraw), 1)
      show(shown)
    }
  }, [])

  if (!shown || hosts.at(-1) !== redraw) return null
  return (
    <View style={styles.layer} testID="toast" role="status">
      <View style={styles.box}>
        <AppText style={styles.text}>{shown}</AppText>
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
    borderRadius: radius.control,
    backgroundColor: colors.maskDark,
  },
  text: { color: colors.onMain, lineHeight: 20 },
})
