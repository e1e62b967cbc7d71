import { useState } from 'react'
import { DialogCard, DialogText } from '../component/dialogs/DialogCard'
import { ModalPopup } from '../component/dialogs/ModalPopup'
import { colors } from '../component/theme'
import { auditStatusFail, auditStatusProgress, getItemsAuditStatusArr } from '../core/checkinConstants'
import { openView } from '../core/routing/open'
import type { AuditedEnterprise } from '../core/types/enterprise'

const REFUSED = '审核失败'

const promptFor = (record?: AuditedEnterprise | null) => {
  if (getItemsAuditStatusArr(record).includes(auditStatusFail)) return [REFUSED, '请重新上传资料', '重新上传']
  if (record?.dataStatus !== 0 || record.statusAudit !== auditStatusProgress) return null
  return ['完善资料信息', '为了通过客服审核，请尽快完善资料信息', '前去完善']
}

interface Props {
  merchantData?: AuditedEnterprise | null
  /** False while another screen covers the one with this dialog. */
  isActive?: boolean
}

/**
 * Asks the user to complete the enterprise's data while some is missing or refused. Once answered, the dialog shows
 * again only for another reason or another enterprise.
 */
export function CompleteDataPrompt({ merchantData, isActive = true }: Props) {
  const [title, description, label = ''] = promptFor(merchantData) ?? []
  const reason = title && `${merchantData?.code} ${title}`
  const [answered, setAnswered] = useState<string>()
  if (answered && !reason) setAnswered(undefined)
  if (!isActive || !reason || reason === answered) return null
  const ignore = () => setAnswered(reason)
  // The reason of an enterprise that is taken down is that of the takedown.
  const refusal = title === REFUSED && !merchantData?.hidden && merchantData?.reason
  const edit = () => {
    ignore()
    openView('MerchantInfoAuditEdit')
  }
  return (
    <ModalPopup visible onBack={ignore} backgroundColor={colors.mask}>
      <DialogCard
        title={title}
        buttons={[
          { label: '忽略', onPress: ignore },
          { label, onPress: edit },
        ]}
      >
        <DialogText>{description}</DialogText>
        {refusal && <DialogText color={colors.danger}>{refusal}</DialogText>}
      </DialogCard>
    </ModalPopup>
  )
}
