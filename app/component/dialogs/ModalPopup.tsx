import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Modal, StyleSheet } from 'react-native'
import { useLatest } from '../../core/hooks/useLatest'
import { outOfReach } from '../../core/native/browserInput'
import { iphoneBottomHeight } from '../../core/native/insets'
import { Press } from '../buttons/Press'
import { DialogContext } from '../inputs/AppTextInput'
import { AboveKeyboard } from '../layout/AboveKeyboard'
import { colors } from '../theme'
import { ToastHost } from './ToastHost'

/** Milliseconds after the opening in which the backdrop ignores taps, such as the second one of a double tap. */
const DOUBLE_TAP = 400
/** Milliseconds in which the backdrop ignores taps after one that has closed the layer. */
const GUARD = 2000
/** Milliseconds after which the screen behind has taken the room that the keyboard leaves. */
const SETTLED = 100

interface Props {
  visible?: boolean
  /** A tap on the backdrop, the back key, or Escape. Without it they do nothing. */
  onClose?: (() => void) | null
  /** The back key or Escape, where it does something else than a tap on the backdrop. */
  onBack?: () => void
  /**
   * Called when the screen behind may have moved, because a layer that opens closes the keyboard. For a layer that stands
   * beside a part of that screen.
   */
  onMoved?: () => void
  backgroundColor?: string
  /** Opacity of the backdrop while it is pressed. */
  mOpacity?: number
  animationType?: 'fade' | 'slide'
  children?: ReactNode
}

/** The modal layer under all dialogs and sheets: a tinted backdrop with the children in its centre, above the keyboard. */
export function ModalPopup({
  visible = false,
  onClose,
  onBack = () => onClose?.(),
  onMoved,
  backgroundColor = colors.maskDark,
  mOpacity = 1,
  animationType = 'fade',
  children,
}: Props) {
  // In the browser the layer that was mounted last is on top, so the modal mounts again each time it is shown.
  const [mounted, setMounted] = useState(visible)
  if (visible && !mounted) setMounted(true)
  const moved = useLatest(visible ? onMoved : undefined)
  const deafUntil = useRef(0)
  useEffect(() => {
    if (visible) deafUntil.current = Date.now() + DOUBLE_TAP
  }, [visible])
  const close = () => {
    if (Date.now() < deafUntil.current) return
    deafUntil.current = Date.now() + GUARD
    onClose?.()
  }
  /** Shows while the layer fades away. */
  const lastContent = useRef(children)
  useEffect(() => {
    if (visible) lastContent.current = children
  }, [visible, children])
  if (!mounted) return null
  return (
    <Modal
      visible={visible}
      transparent
      hardwareAccelerated
      statusBarTranslucent
      navigationBarTranslucent
      animationType={animationType}
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={onBack}
      onDismiss={() => setMounted(false)}
    >
      <AboveKeyboard style={{ marginBottom: iphoneBottomHeight() }}>
        <Press
          // A layer that fades out takes no touches. In a browser some of its parts would.
          {...(!visible && outOfReach)}
          accessibilityRole="none"
          // Else Android's screen reader reads all that lies on it as one text, and a double tap there closes it.
          accessible={false}
          tabIndex={-1}
          guard={0}
          activeOpacity={mOpacity}
          onPress={close}
          onLayout={onMoved && (() => setTimeout(() => moved.current?.(), SETTLED))}
          style={[styles.backdrop, { backgroundColor }]}
        >
          <DialogContext value>{visible ? children : lastContent.current}</DialogContext>
        </Press>
        {visible && <ToastHost />}
      </AboveKeyboard>
    </Modal>
  )
}

const styles = StyleSheet.create({
  // The browser focuses the backdrop when the layer opens, and would draw an outline around it.
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
