import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { CaptchaDialog } from '../../component/dialogs/CaptchaDialog'
import { TipDialog, type TipDialogHandle } from '../../component/dialogs/TipDialog'
import { profile } from '../../core/account/profile'
import { cancellationCalls } from '../../core/calls/cancellation'
import { BUSINESS, SHOPPING } from '../../core/config'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'

const { merchantCancelCaptcha, merchantCancel } = service(cancellationCalls)

export interface EnterpriseCancellationHandle {
  start(): void
}

interface Props {
  ref?: Ref<EnterpriseCancellationHandle>
  onCancelled?: () => void
}

/** Ends the user's enterprise: a warning, then the code that his phone receives. */
export function EnterpriseCancellation({ ref, onCancelled }: Props) {
  const [isAsking, setAsking] = useState(false)
  const warning = useRef<TipDialogHandle>(null)

  const requestCode = async () => {
    const { success, message } = await merchantCancelCaptcha()
    toast(message)
    setAsking(success)
  }
  useImperativeHandle(ref, () => ({
    start() {
      warning.current?.subRedContent('注意：付费入驻企业注销后入驻时间将被取消，入驻费不予退回，且不可恢复！')
      const text = '注销企业不可逆，请谨慎操作，注销后企业数据、企业相关内容将被清除！'
      warning.current?.show('注销企业', text, '取消', '确定', requestCode, () => undefined)
    },
  }))

  const cancel = async (code: string) => {
    const captcha = code.trim()
    if (!captcha) return toast('请输入验证码！')
    const { success, message } = await merchantCancel(captcha)
    if (!success) return toast(message)
    setAsking(false)
    toast('企业已注销')
    onCancelled?.()
    await profile()
    if (d.switchMode === BUSINESS && !d.user?.merchants?.length) {
      emit('switchModeEvent', { modeName: SHOPPING })
    }
  }

  return (
    <>
      <TipDialog ref={warning} />
      {isAsking && <CaptchaDialog isShow onConfirm={cancel} close={() => setAsking(false)} />}
    </>
  )
}
