import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { Field } from '../../component/form/Field'
import { colors } from '../../component/theme'
import { login } from '../../core/account/register'
import { LONG, toast } from '../../core/toast'
import { isRealPhone, phoneString } from '../../core/utils/texts'
import { BaseScreen } from '../../shell/BaseScreen'
import type { AgreementHandle } from './Agreement'
import { finishLogin, type LoginOptions } from './finishLogin'
import { LoginFoot } from './LoginFoot'

interface State {
  status: 'loading' | 'content'
  username: string
  password: string
}

/** Signs in with phone number and password. */
export default class LoginPhone extends BaseScreen<LoginOptions, State> {
  state: State = { status: 'content', username: '', password: '' }
  private agreement = createRef<AgreementHandle>()
  /** A login runs. */
  private loginPress = false

  private refusal() {
    const { username, password } = this.state
    if (!username) return '号码不能为空!'
    if (!isRealPhone(phoneString(username))) return '请填写正确手机号码!'
    return password ? null : '密码不能为空!'
  }

  private begin() {
    this.loginPress = true
    this.setState({ status: 'loading' })
  }

  private end = () => {
    this.loginPress = false
    this.setState({ status: 'content' })
  }

  private login = () => {
    if (!this.agreement.current?.agreed('登录') || this.loginPress) return
    const refusal = this.refusal()
    if (refusal) return toast(refusal)
    this.begin()
    login(
      phoneString(this.state.username),
      this.state.password,
      async () => {
        await finishLogin(this.params)
        this.end()
      },
      (_status, _code, message) => {
        this.end()
        toast(message, LONG)
      },
    )
  }

  private during = async <Out,>(work: Promise<Out>) => {
    this.begin()
    const out = await work
    this.end()
    return out
  }

  private register = () => this.openView('Register', this.params)
  private resetPassword = () =>
    this.openView('MineResetPassword', { phone: phoneString(this.state.username) })

  renderContentView() {
    const { status, username, password } = this.state
    return (
      <EntryPage status={status} back={this.getBackView()} heading="手机登录" hint="使用手机号和密码登录">
        <Field
          value={username}
          onChangeText={text => this.setState({ username: text })}
          placeholder="请输入手机号"
          keyboardType="number-pad"
          autoComplete="tel"
        />
        <Field
          secret
          value={password}
          onChangeText={text => this.setState({ password: text })}
          placeholder="请输入登录密码"
          autoComplete="current-password"
          onSubmitEditing={this.login}
        />
        <EntryButton label="登录" onPress={this.login} />
        <View style={styles.links}>
          <TextButton label="注册账号" margin={0} labelStyle={styles.link} onPress={this.register} />
          <TextButton label="忘记密码" margin={0} labelStyle={styles.link} onPress={this.resetPassword} />
        </View>
        <LoginFoot agreement={this.agreement} purpose="登录" options={this.params} during={this.during} />
      </EntryPage>
    )
  }
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', justifyContent: 'space-between' },
  link: { color: colors.text, padding: 4 },
})
