import { DialogCard, DialogText } from '../../../component/dialogs/DialogCard'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { colors } from '../../../component/theme'

interface Props {
  visible: boolean
  title?: string
  subName?: string
  tipName?: string
  handleClose: () => void
  handleComfire: () => void
}

/** Its host hides it. */
export function RelateEnterprisePopup({
  visible,
  title = '关联企业',
  subName = '',
  tipName = '关联后可手动取消关联',
  handleClose,
  handleComfire,
}: Props) {
  return (
    <ModalPopup visible={visible} onClose={handleClose} backgroundColor={colors.mask}>
      <DialogCard
        title={title}
        guard={500}
        buttons={[
          { label: '取消', onPress: handleClose },
          { label: '确定', onPress: handleComfire },
        ]}
      >
        <DialogText>{subName}</DialogText>
        <DialogText color={colors.muted}>{tipName}</DialogText>
      </DialogCard>
    </ModalPopup>
  )
}
