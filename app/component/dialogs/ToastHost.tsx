import { useState } from 'react'
import { AccessibilityInfo, AppState, StyleSheet, View } from 'react-native'
import { listen } from '../../core/events'
import { Model, useModel } from '../../core/hooks/Model'
import { useWhileInView } from '../../core/hooks/useWhileInView'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius } from '../theme'

/**
 * The text on show, for `duration` milliseconds, and the hosts that could show it. A modal layer covers what lies
 * under it, so each has a host of its own, and only the last one shows the text.
 */
const toasts = new Model<{ text: string; duration?: number; hosts: readonly object[] }>({
  text: '',
  hosts: [],
})
let timer: ReturnType<typeof setTimeout> | undefined

/** The time of a toast that comes in the background starts when the user is back. */
const startTimer = () => {
  if (timer || AppState.currentState === 'background') return
  const { text, duration } = toasts.state
  timer = setTimeout(() => toasts.set({ text: '' }), duration)
  // Android's screen reader says nothing of a text that comes by itself.
  if (text) AccessibilityInfo.announceForAccessibility(text)
}
AppState.addEventListener('change', startTimer)

listen('toast', ({ message, duration }) => {
  clearTimeout(timer)
  timer = undefined
  toasts.set({ text: message, duration })
  startTimer()
})

/** Shows the latest toast above everything, near the bottom. */
export function ToastHost() {
  const [{ text, hosts }] = useModel(toasts)
  const [self] = useState(() => ({}))
  // Android closes the modal layers of a screen while another one covers it.
  useWhileInView(() => {
    toasts.set({ hosts: [...toasts.state.hosts, self] })
    return () => toasts.set({ hosts: toasts.state.hosts.filter(host => host !== self) })
  }, [])
  if (!text || hosts.at(-1) !== self) return null
  return (
    <View style={styles.layer} testID="toast" role="status">
      <View style={styles.box}>
        <AppText style={styles.text}>{text}</AppText>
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
