import { DialogCard, DialogText } from '../dialogs/DialogCard'
import { ModalPopup } from '../dialogs/ModalPopup'
import { colors } from '../theme'

interface Props {
  isShow: boolean
  reason: string
  /** Closes the notice. */
  onClose: () => void
  onPressDetail: () => void
}

/** The notice that customer service has taken the enterprise off the shelf. */
export function OffShelfNotice({ isShow, reason, onClose, onPressDetail }: Props) {
  return (
    <ModalPopup visible={isShow} onClose={onClose} backgroundColor={colors.maskLight}>
      <DialogCard
        banner
        title="企业被下架"
        buttons={[
          { label: '查看详情', color: colors.main, onPress: onPressDetail },
          { label: '取消', color: colors.hint, onPress: onClose },
        ]}
      >
        <DialogText>为了不影响使用，请尽快进行整改</DialogText>
        <DialogText color={colors.danger}>{`下架原因：${reason}`}</DialogText>
      </DialogCard>
    </ModalPopup>
  )
}
