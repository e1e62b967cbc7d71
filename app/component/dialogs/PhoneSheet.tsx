import type { Ref } from 'react'
import { useImperativeHandle, useState } from 'react'
import { dial } from '../../core/routing/phone'
import { ActionSheet } from './ActionSheet'
import { BottomPopup } from './BottomPopup'

export interface PhoneSheetHandle {
  /** Dials the only number at once, or offers all of them. */
  call: () => void
}

export function PhoneSheet({ phoneList, ref }: { phoneList: string[]; ref: Ref<PhoneSheetHandle> }) {
  const [isOpen, setOpen] = useState(false)
  useImperativeHandle(ref, () => ({
    call() {
      if (phoneList.length > 1) setOpen(true)
      else if (phoneList.length) dial(phoneList[0])
    },
  }))
  const choose = (index: number) => {
    setOpen(false)
    if (index >= 0) dial(phoneList[index])
  }
  return (
    <BottomPopup visible={isOpen} onClose={() => setOpen(false)}>
      <ActionSheet mText={phoneList} timeOut={300} callback={choose} />
    </BottomPopup>
  )
}
