import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { keyboard } from '../../core/native/keyboard'

/** Milliseconds in which a second tap still belongs to a double tap. */
const DOUBLE_TAP = 400

/** In a browser a tap would also press what lies around the shield, and take the focus. */
const keepsTap = {
  ...keyboard.keepsFocus,
  onClick: (event: { stopPropagation(): void }) => event.stopPropagation(),
}

interface Props<Subject> {
  /** What the shield covers. Another one is new to the user. */
  subject: Subject
  /** The first one is new to him, too. */
  isNew?: boolean
  /** This subject takes taps from now on. */
  onDown?: (subject: Subject) => void
}

/**
 * Swallows taps for a moment after something else has come up, so that the second half of a double tap cannot press
 * a button which the user has not seen yet. It covers the view in which it stands.
 */
export function TapShield<Subject>({ subject, isNew = false, onDown }: Props<Subject>) {
  const [state, setState] = useState({ subject, isUp: isNew })
  if (state.subject !== subject) setState({ subject, isUp: true })
  useEffect(() => {
    if (!state.isUp) return
    const timer = setTimeout(() => {
      setState({ ...state, isUp: false })
      onDown?.(state.subject)
    }, DOUBLE_TAP)
    return () => clearTimeout(timer)
  }, [state, onDown])
  if (!state.isUp) return null
  return (
    <View
      testID="tap-shield"
      collapsable={false}
      style={StyleSheet.absoluteFill}
      onStartShouldSetResponder={() => true}
      {...keepsTap}
    />
  )
}
