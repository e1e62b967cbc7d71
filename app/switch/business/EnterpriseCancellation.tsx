import { Component, createRef } from 'react'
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

/** Ends the user's enterprise: a warning, then the code that his phone receives. */
export class EnterpriseCancellation extends Component<{ onCancelled?: () => void }, { isAsking: boolean }> {
  state = { isAsking: false }
  private warning = createRef<TipDialogHandle>()

  start() {
    const warning = this.warning.current!
    warning.subRedContent('注意：付费入驻企业注销后入驻时间将被取消，入驻费不予退回，且不可恢复！')
    const text = '注销企业不可逆，请谨慎操作，注销后企业数据、企业相关内容将被清除！'
    warning.show('注销企业', text, '取消', '确定', this.requestCode, () => undefined)
  }

  private requestCode = async () => {
    const { success, message } = await merchantCancelCaptcha()
    toast(message)
    this.setState({ isAsking: success })
  }

  private close = () => this.setState({ isAsking: false })

  private cancel = async (code: string) => {
    const captcha = code.trim()
    if (!captcha) return toast('请输入验证码！')
    const { success, message } = await merchantCancel(captcha)
    if (!success) return toast(message)
    this.close()
    toast('企业已注销')
    this.props.onCancelled?.()
    await profile()
    if (d.switchMode === BUSINESS && !d.user?.merchants?.length) {
      emit('switchModeEvent', { modeName: SHOPPING })
    }
  }

  render() {
    const { isAsking } = this.state
    return (
      <>
        <TipDialog ref={this.warning} />
        {isAsking && <CaptchaDialog isShow AlertDetermine={this.cancel} close={this.close} />}
      </>
    )
  }
}
