import type { ReactNode } from 'react'
import { colors } from '../theme'
import { ModalPopup } from './ModalPopup'

/** Dims the whole screen and takes all taps on what lies behind. */
export function ModalMask({ isShow, children }: { isShow: boolean; children?: ReactNode }) {
  return (
    <ModalPopup visible={isShow} backgroundColor={colors.maskDark}>
      {children}
    </ModalPopup>
  )
}
