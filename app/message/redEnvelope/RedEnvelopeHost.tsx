import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { emit } from '../../core/events'
import type { RedEnvelopeMessage } from '../../core/types/im'
import { useEnvelopeOpening } from './EnvelopeOpening'
import { RedEnvelopeIcon } from './RedEnvelopeIcon'
import { RedEnvelopePopup } from './RedEnvelopePopup'

interface Props {
  /** The task envelope from which the screen was opened. Without it nothing renders. */
  messageData?: RedEnvelopeMessage | null
  /** Milliseconds until the envelope opens by itself. */
  delay?: number
  /** Adds a floating button that opens the envelope again. */
  floating?: boolean
  /** The distance of that button from the top. Without it the button stands at the bottom. */
  top?: number
}

/** Shows a task envelope on the screen of its goods, post or enterprise. It must be the last child of that screen. */
export function RedEnvelopeHost({ messageData, delay = 1000, floating = false, top }: Props) {
  const opening = useEnvelopeOpening(record => emit('RedPackageStatusPush', record))
  useEffect(() => {
    if (!messageData) return
    const timer = setTimeout(() => opening.open(messageData), delay)
    return () => clearTimeout(timer)
  }, [messageData, delay, opening])
  if (!messageData) return null
  return (
    <>
      {floating && (
        <Press
          accessibilityLabel="红包"
          onPress={() => opening.open(messageData)}
          style={[styles.button, top === undefined ? styles.atBottom : { top }]}
        >
          <RedEnvelopeIcon height={w1(56)} />
        </Press>
      )}
      <RedEnvelopePopup opening={opening} />
    </>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: w1(12),
    width: w1(70),
    height: w1(70),
    alignItems: 'center',
    justifyContent: 'center',
  },
  atBottom: { bottom: w1(104) },
})
