import type { ReactNode } from 'react'
import { colors } from '../theme'
import { ModalPopup } from './ModalPopup'

/** A dark modal layer that only its parent closes. */
export function ModalMask({ isShow, children }: { isShow: boolean; children?: ReactNode }) {
  return (
    <ModalPopup visible={isShow} backgroundColor={colors.maskDark}>
      {children}
    </ModalPopup>
  )
}
