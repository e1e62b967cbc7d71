import { FormPage } from '../../component/form/FormPage'
import { logout } from '../../core/account/logout'
import { wechatLoginParams } from '../../core/account/wechatLogin'
import type { Answer } from '../../core/call'
import { accountCalls } from '../../core/calls/accounts'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'
import { askWechat } from '../login/askWechat'
import { leaveToLogin } from './leaveToLogin'
import { RemovalByPhone } from './RemovalByPhone'
import { RemovalByWechat } from './RemovalByWechat'
import { RemovalRules } from './RemovalRules'

const { personalProfileDeleteApply, personalProfileDeleteApplyWechat } = service(accountCalls)

interface State {
  status: 'content' | 'loading'
  /** 0 shows the rules. */
  step: number
  type: 'phone' | 'wechat'
  captcha: string
}

/** Removes the account for good: first the rules, then a proof that it is the user's. */
export default class MineRemoveAccount extends BaseScreen<object, State> {
  state: State = { status: 'content', step: 0, type: d.user?.phone ? 'phone' : 'wechat', captcha: '' }
  /** A verification by WeChat starts. */
  private paramsPress = false

  private setStatus = (status: State['status']) => this.setState({ status })
  private verify = () => this.setState({ step: 1 })
  private change = (type: State['type']) => () => this.setState({ type })

  private confirm(remove: () => void) {
    AlertDialog('提示', '是否确定注销账号，注销不可逆，请谨慎操作', remove)
  }

  private finish({ success, message }: Answer<null>) {
    if (success) return logout(leaveToLogin(this.exitView))
    this.setStatus('content')
    toast(message)
  }

  private removeByPhone = () => {
    if (!this.state.captcha) return toast('请输入验证码！')
    this.confirm(async () => {
      this.setStatus('loading')
      this.finish(await personalProfileDeleteApply(this.state.captcha))
    })
  }

  private removeByWechat = () => {
    if (!this.paramsPress) this.confirm(this.askWechat)
  }

  private askWechat = async () => {
    this.paramsPress = true
    this.setStatus('loading')
    const request = await wechatLoginParams()
    this.paramsPress = false
    // Somebody may come back from WeChat without an answer.
    this.setStatus('content')
    if (!request.success) return toast(request.message)
    const code = await askWechat(request.data)
    if (!code) return
    this.setStatus('loading')
    this.finish(await personalProfileDeleteApplyWechat(code))
  }

  private renderProof() {
    const { type, captcha } = this.state
    if (type === 'wechat') {
      const { nickname = '', phone } = d.user ?? {}
      return (
        <RemovalByWechat
          nickname={nickname}
          onRemove={this.removeByWechat}
          onOther={phone ? this.change('phone') : undefined}
        />
      )
    }
    return (
      <RemovalByPhone
        phone={d.user?.phone ?? ''}
        captcha={captcha}
        onCaptcha={text => this.setState({ captcha: text })}
        onStatus={this.setStatus}
        onRemove={this.removeByPhone}
        onOther={this.change('wechat')}
      />
    )
  }

  renderContentView() {
    return (
      <FormPage status={this.state.status} back={this.getBackView()} title="账户注销">
        {this.state.step === 0 ? <RemovalRules onApply={this.verify} /> : this.renderProof()}
      </FormPage>
    )
  }
}
