import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { statusBarHeight } from '../../core/native/insets'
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
      <View style={[styles.bottom, { paddingTop: statusBarHeight() }]}>
        <View style={styles.sheet}>{children}</View>
      </View>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 0, maxHeight: '100%' },
  /** Above a keyboard little room may be left. Content with `flexShrink` then keeps to it, and can scroll. */
  sheet: { flexShrink: 1, justifyContent: 'flex-end' },
})
