import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { listen } from '../../core/events'
import { useMount, useUnmount } from '../../core/hooks/lifetime'
import { Model, useModel } from '../../core/hooks/Model'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius } from '../theme'

/**
 * The text on show, and the mounted hosts. A modal layer covers what lies under it, so each has a host of its own,
 * and only the last one shows the text.
 */
const toasts = new Model<{ text: string; hosts: readonly object[] }>({ text: '', hosts: [] })
let timer: ReturnType<typeof setTimeout> | undefined

listen('toast', ({ message, duration }) => {
  clearTimeout(timer)
  timer = setTimeout(() => toasts.set({ text: '' }), duration)
  toasts.set({ text: message })
})

/** Shows the latest toast above everything, near the bottom. */
export function ToastHost() {
  const [{ text, hosts }] = useModel(toasts)
  const [self] = useState(() => ({}))
  useMount(() => toasts.set({ hosts: [...toasts.state.hosts, self] }))
  useUnmount(() => toasts.set({ hosts: toasts.state.hosts.filter(host => host !== self) }))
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
