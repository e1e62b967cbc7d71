import { stepTypeJumpPage } from '../../../../core/checkinConstants'
import { ask } from '../../../../core/dialog'
import { openView } from '../../../../core/routing/open'
import { toast } from '../../../../core/toast'
import type { StepInfo } from '../../../../core/types/user'
import type { Refusal } from './gates'

/** Shows the toast or the alert of a gate. `feeOrder` is read when the user follows the alert. */
export const tellRefusal = (refusal: Refusal, feeOrder: () => StepInfo | null | undefined): void => {
  const { title, alert: description, remedy } = refusal
  toast(refusal.toast)
  if (!description) return
  const onPress = () =>
    remedy?.leadsTo === 'feeOrder' ? stepTypeJumpPage(feeOrder()) : openView('MerchantInfoAuditEdit')
  const buttons = remedy ? [{ label: '取消' }, { label: remedy.label, onPress }] : [{ label: '确定' }]
  ask({ title, description, buttons, onDismiss: () => {} })
}
