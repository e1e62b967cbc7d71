import { type Ref, useImperativeHandle, useState } from 'react'
import { ActionSheet } from '../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../component/dialogs/BottomPopup'

const ADMISSIONS = ['需要审核', '直接通过']

export interface AdmissionSheetHandle {
  chooseAdmission(): void
  /** The last choice. */
  admission?: string
}

/** Chooses how people get into a room. No button opens this sheet yet, because the platform has no such setting. */
export function AdmissionSheet({ ref }: { ref?: Ref<AdmissionSheetHandle> }) {
  const [isChoosing, setChoosing] = useState(false)
  const [admission, setAdmission] = useState<string>()
  useImperativeHandle(ref, () => ({ chooseAdmission: () => setChoosing(true), admission }))

  /** The index is -1 when nothing was chosen. */
  const opencardThrough = (index: number) => {
    setAdmission(ADMISSIONS[index] ?? admission)
    setChoosing(false)
  }
  return (
    <BottomPopup visible={isChoosing} onClose={() => opencardThrough(-1)}>
      <ActionSheet mText={ADMISSIONS} timeOut={300} callback={opencardThrough} />
    </BottomPopup>
  )
}
