import { BigButton } from '../../component/buttons/BigButton'
import { Field } from '../../component/form/Field'
import { Card, FormPage } from '../../component/form/FormPage'
import { LoginGate } from '../../component/states/LoginGate'
import { colors } from '../../component/theme'
import { logout } from '../../core/account/logout'
import { passwords } from '../../core/account/passwords'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { changeRefusal } from './passwordChecks'

export interface MineChangePasswordParams {
  /** Called when the password is changed, the user logged out and this screen closed. */
  successCallback?: () => void
}

interface State {
  status: 'content' | 'loading'
  old: string
  password: string
  confirm: string
}

/** Changes the login password by giving the old one. The user then signs in anew. */
export default class MineChangePassword extends BaseScreen<MineChangePasswordParams, State> {
  state: State = { status: 'content', old: '', password: '', confirm: '' }

  private change = () => {
    const refusal = changeRefusal(this.state)
    if (refusal) return toast(refusal)
    this.setState({ status: 'loading' })
    passwords.changePassword(
      this.state.old,
      this.state.password,
      () => logout(this.leave),
      (_status, _code, message) => {
        this.setState({ status: 'content' })
        toast(message)
      },
    )
  }

  private leave = () => {
    this.setState({ status: 'content' })
    this.exitView()
    this.params.successCallback?.()
  }

  private renderForm = () => {
    const { status, old, password, confirm } = this.state
    const isComplete = Boolean(old && password && confirm)
    return (
      <FormPage
        status={status}
        back={this.getBackView()}
        title="修改密码"
        right={this.getPressView('找回密码', () => this.openView('MineResetPassword'))}
      >
        <Card>
          <Field
            label="原登录密码"
            secret
            autoFocus
            value={old}
            onChangeText={text => this.setState({ old: text })}
            placeholder="请输入原登录密码"
          />
          <Field
            label="新登录密码"
            secret
            value={password}
            onChangeText={text => this.setState({ password: text })}
            placeholder="请输入新登录密码（6-18位）"
            maxLength={18}
          />
          <Field
            label="确认密码"
            secret
            value={confirm}
            onChangeText={text => this.setState({ confirm: text })}
            placeholder="请输入确认密码"
            maxLength={18}
          />
        </Card>
        <BigButton
          label="修改密码"
          backgroundColor={isComplete ? colors.main : '#D8D8D8'}
          onPress={this.change}
        />
      </FormPage>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderForm} />
  }
}
