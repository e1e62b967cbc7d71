import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '../theme'
import { ModalPopup } from './ModalPopup'

interface Props {
  visible?: boolean
  /** A tap beside the content, the back key, or Escape. */
  onClose?: () => void
  backgroundColor?: string
  children?: ReactNode
}

/** A modal layer whose content stands at the bottom of the screen. */
export function BottomPopup({ backgroundColor = colors.mask, children, ...layer }: Props) {
  return (
    <ModalPopup {...layer} backgroundColor={backgroundColor}>
      <View style={styles.bottom}>{children}</View>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({ bottom: { position: 'absolute', left: 0, right: 0, bottom: 0 } })
