import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import type { DialogButton } from '../../core/dialog'
import { colors } from '../theme'
import { DialogCard, DialogText } from './DialogCard'
import { ModalPopup } from './ModalPopup'

type Step = (() => void) | null

interface Texts {
  title?: string
  content?: string
  /** Label of the left button, which runs `nCallback`. */
  pContent?: string
  /** Label of the right button, which runs `pCallback`. */
  nContent?: string
  pCallback?: Step
  nCallback?: Step
}

export interface TipDialogHandle {
  /** Mind the pairs: the left button takes `pContent` and `nCallback`, the right one `nContent` and `pCallback`. */
  show(
    title: string,
    content: string,
    pContent: string,
    nContent: string,
    pCallback?: Step,
    nCallback?: Step,
  ): void
  close(): void
  /** Sets a red line, which stays for later showings. */
  subRedContent(text: string): void
}

interface Props extends Texts {
  ref?: Ref<TipDialogHandle>
  /** A second line. */
  subContent?: string
  closeCallback?: () => void
}

/** A notice with a coloured title. Its parent opens it with `show`. */
export function TipDialog({ ref, subContent, closeCallback, ...start }: Props) {
  const [isOpen, setOpen] = useState(false)
  const [texts, setTexts] = useState<Texts>({ title: '提示', content: '提示', ...start })
  const [redText, setRedText] = useState('')
  /** A ref, so that a second tap before the next render finds the notice closed. */
  const isOpenNow = useRef(false)

  /** Hides the notice first, because the callback may show the next one. */
  const leave = (then?: Step) => {
    if (!isOpenNow.current) return
    isOpenNow.current = false
    setOpen(false)
    then?.()
  }
  const close = () => leave(closeCallback)

  useImperativeHandle(ref, () => ({
    show(title, content, pContent, nContent, pCallback, nCallback) {
      isOpenNow.current = true
      setOpen(true)
      setTexts({ title, content, pContent, nContent, pCallback, nCallback })
    },
    close,
    subRedContent: setRedText,
  }))

  const { title, content, pContent, nContent, pCallback, nCallback } = texts
  const left: DialogButton = { label: pContent ?? '', color: colors.hint, onPress: () => leave(nCallback) }
  const right: DialogButton = { label: nContent ?? '', onPress: pCallback && (() => leave(pCallback)) }
  return (
    <ModalPopup visible={isOpen} backgroundColor={colors.maskLight}>
      <DialogCard banner title={title} buttons={nCallback ? [left, right] : [right]} onClose={close}>
        <DialogText>{content ?? ''}</DialogText>
        {Boolean(subContent) && <DialogText color={colors.main}>{subContent!}</DialogText>}
        {Boolean(redText) && <DialogText color={colors.danger}>{redText}</DialogText>}
      </DialogCard>
    </ModalPopup>
  )
}
