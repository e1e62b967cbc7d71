import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Modal, StyleSheet } from 'react-native'
import { iphoneBottomHeight } from '../../core/native/insets'
import { keepPlaceOnFocus } from '../../core/native/keepPlaceOnFocus'
import { Press } from '../buttons/Press'
import { AboveKeyboard } from '../layout/AboveKeyboard'
import { colors } from '../theme'
import { ToastHost } from './ToastHost'

keepPlaceOnFocus()

/** Milliseconds after the opening in which the second tap of a hasty finger does not reach the backdrop. */
const DOUBLE_TAP = 400
/** The same after a tap on it. */
const GUARD = 2000

interface Props {
  visible?: boolean
  /** A tap on the backdrop, the back key, or Escape. Without it they do nothing. */
  onClose?: (() => void) | null
  /** The back key or Escape, where it does something else than a tap on the backdrop. */
  onBack?: () => void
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
  backgroundColor = colors.maskDark,
  mOpacity = 1,
  animationType = 'fade',
  children,
}: Props) {
  // The browser draws layers in the order in which they were mounted, so each showing mounts anew.
  const [mounted, setMounted] = useState(visible)
  if (visible && !mounted) setMounted(true)
  const deafUntil = useRef(0)
  useEffect(() => {
    if (visible) deafUntil.current = Date.now() + DOUBLE_TAP
  }, [visible])
  const close = () => {
    if (Date.now() < deafUntil.current) return
    deafUntil.current = Date.now() + GUARD
    onClose?.()
  }
  const content = useRef(children)
  if (visible) content.current = children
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
          accessibilityRole="none"
          tabIndex={-1}
          guard={0}
          activeOpacity={mOpacity}
          onPress={close}
          style={[styles.backdrop, { backgroundColor }]}
        >
          {content.current}
        </Press>
        {visible && <ToastHost />}
      </AboveKeyboard>
    </Modal>
  )
}

const styles = StyleSheet.create({
  // The browser puts the focus here when the layer opens.
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
