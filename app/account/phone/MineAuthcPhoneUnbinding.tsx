import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { LoginGate } from '../../component/states/LoginGate'
import { accountCalls } from '../../core/calls/accounts'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import { hiddenString } from '../../core/utils/texts'
import { BaseScreen } from '../../shell/BaseScreen'
import { CaptchaField } from './CaptchaField'

const { phoneUnbindCaptcha, unbindPhone } = service(accountCalls)

interface State {
  status: 'content' | 'loading'
  captcha: string
}

/** Takes the phone number away from the account, which then opens by WeChat or Apple only. */
export default class MineAuthcPhoneUnbinding extends BaseScreen<object, State> {
  state: State = { status: 'content', captcha: '' }

  private setStatus = (status: State['status']) => this.setState({ status })

  private unbind = async () => {
    const captcha = this.state.captcha.trim()
    if (!captcha) return toast('请输入验证码！')
    this.setStatus('loading')
    const { success, message } = await unbindPhone(captcha)
    this.setStatus('content')
    if (!success) return toast(message)
    if (d.user) await save('user', { ...d.user, phone: '' })
    d.certPhoneStatus = 0
    toast('手机号已解绑')
    this.exitView()
    emit('phoneNoneChange')
  }

  private renderPage = () => {
    const { status, captcha } = this.state
    return (
      <EntryPage
        status={status}
        back={this.getBackView()}
        heading="解绑手机号"
        hint={`验证码将发送至 ${hiddenString(d.user?.phone, 3, 4)}`}
      >
        <CaptchaField
          value={captcha}
          onChangeText={text => this.setState({ captcha: text })}
          maxLength={8}
          counterKey="phone"
          send={() => phoneUnbindCaptcha()}
          onStatus={this.setStatus}
        />
        <EntryButton label="解绑" onPress={this.unbind} />
      </EntryPage>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}
