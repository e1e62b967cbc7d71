import { useState } from 'react'
import { CaptchaDialog } from '../../component/dialogs/CaptchaDialog'
import { DialogCard, DialogText } from '../../component/dialogs/DialogCard'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { colors } from '../../component/theme'
import { profile } from '../../core/account/profile'
import { cancellationCalls } from '../../core/calls/cancellation'
import { useLatest } from '../../core/hooks/useLatest'
import { MERCHANT_STATUS_LOGOUT } from '../../core/merchantTypes'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { MINUTE } from '../../core/utils/dates'

const { merchantCancelCaptcha, merchantCancel } = service(cancellationCalls)

/** When the platform has sent the latest code. For a minute it sends no other, and the user still holds this one. */
let sentAt = 0

interface Props {
  /** Shows the warning with which the cancellation begins. */
  visible: boolean
  /** The warning was left. */
  onClose: () => void
  onCancelled?: () => void
}

/** Ends the user's enterprise: a warning, then the code that his phone receives. */
export function EnterpriseCancellation({ visible, onClose, onCancelled }: Props) {
  const [isAsking, setAsking] = useState(false)
  /** A second tap, while the warning fades away, finds it closed. */
  const isOpen = useLatest(visible)

  const requestCode = async () => {
    const isWanted = startOpening(merchantCancel)
    const { success, message } = await withSign(merchantCancelCaptcha(), isWanted)
    toast(message)
    if (success) sentAt = Date.now()
    // Over another screen nobody would know what the code is for.
    if (Date.now() - sentAt < MINUTE && isWanted()) setAsking(true)
  }
  const leave = (then?: () => void) => {
    if (!isOpen.current) return
    onClose()
    then?.()
  }

  const cancel = async (code: string) => {
    const captcha = code.trim()
    if (!captcha) return toast('请输入验证码！')
    const { success, message } = await merchantCancel(captcha)
    if (!success) {
      // Only the answer may have been lost: then the user's record says that the enterprise has ended.
      const { success: isKnown, data: user } = await profile()
      const isEnded = !user?.merchantCode || user.merchantTypeStatus === MERCHANT_STATUS_LOGOUT
      if (!isKnown || !isEnded) return toast(message)
    }
    setAsking(false)
    toast('企业已注销')
    onCancelled?.()
    // Without another enterprise the user is then led back to shopping (`SwitchModeOverlay`).
    if (success) await profile()
  }

  return (
    <>
      <ModalPopup visible={visible} backgroundColor={colors.maskLight} onBack={() => leave()}>
        <DialogCard
          banner
          title="注销企业"
          buttons={[
            { label: '取消', color: colors.hint, onPress: () => leave() },
            { label: '确定', onPress: () => leave(requestCode) },
          ]}
          onClose={leave}
        >
          <DialogText>注销企业不可逆，请谨慎操作，注销后企业数据、企业相关内容将被清除！</DialogText>
          <DialogText color={colors.danger}>
            注意：付费入驻企业注销后入驻时间将被取消，入驻费不予退回，且不可恢复！
          </DialogText>
        </DialogCard>
      </ModalPopup>
      {isAsking && <CaptchaDialog isShow onConfirm={cancel} close={() => setAsking(false)} />}
    </>
  )
}
