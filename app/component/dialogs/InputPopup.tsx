import type { ReactNode } from 'react'
import { Keyboard, Pressable, StyleSheet } from 'react-native'
import { ModalPopup } from './ModalPopup'

interface Props {
  visible: boolean
  /** The back key, or Escape. */
  onClose: () => void
  backgroundColor: string
  children: ReactNode
}

/** A modal layer for typing: a tap beside the card closes the keyboard only. */
export function InputPopup({ visible, onClose, backgroundColor, children }: Props) {
  return (
    <ModalPopup visible={visible} onClose={onClose} backgroundColor="transparent">
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={Keyboard.dismiss}
        style={[styles.ground, { backgroundColor }]}
      >
        {children}
      </Pressable>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', cursor: 'auto' },
})
