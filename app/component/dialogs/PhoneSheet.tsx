import { dial } from '../../core/routing/phone'
import { ActionSheet } from './ActionSheet'
import { BottomPopup } from './BottomPopup'

/** Dials the only number at once, or lets the user choose in a `PhoneSheet`. */
export const callOneOf = (phoneList: string[], choose: () => void): void => {
  if (phoneList.length > 1) choose()
  else if (phoneList.length) dial(phoneList[0])
}

interface Props {
  phoneList: string[]
  visible: boolean
  onClose: () => void
}

export function PhoneSheet({ phoneList, visible, onClose }: Props) {
  const choose = (index: number) => {
    onClose()
    if (index >= 0) dial(phoneList[index])
  }
  return (
    <BottomPopup visible={visible} onClose={onClose}>
      <ActionSheet mText={phoneList} timeOut={300} callback={choose} />
    </BottomPopup>
  )
}
