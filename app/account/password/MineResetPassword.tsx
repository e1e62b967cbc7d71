import { StyleSheet, View } from 'react-native'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { Field } from '../../component/form/Field'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { logout } from '../../core/account/logout'
import { passwords } from '../../core/account/passwords'
import type { Answer } from '../../core/call'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { hiddenString, phoneString } from '../../core/utils/texts'
import { CaptchaField } from '../phone/CaptchaField'
import { leaveToLogin } from '../settings/leaveToLogin'
import { PasswordReset } from './PasswordReset'
import { resetRefusal } from './passwordChecks'

const outcome = ({ success, message }: Answer<unknown>) =>
  message || (success ? '获取验证码成功!' : '获取验证码失败')

/** Sets a new login password for somebody who has forgotten the old one. */
export default class MineResetPassword extends PasswordReset<{ phone?: string }> {
  /** The signed-in user's own number is shown, not typed. */
  private isKnown = Boolean(d.user && this.state.phone)

  protected startPhone() {
    const phone = (this.props.route?.params ? this.params.phone : d.user?.phone) ?? ''
    return phone.length === 11 ? phone : ''
  }

  protected refusal = () => resetRefusal(this.state)

  protected send() {
    const { phone, captcha, password } = this.state
    return passwords.resetPassword(phoneString(phone), captcha, password)
  }

  protected finish() {
    toast('重置密码成功，请使用新密码登录！')
    logout(leaveToLogin(this.exitView))
  }

  private changePhone = (phone: string) => {
    if (/^\d*$/.test(phone)) this.setState({ phone })
  }

  private renderPhone() {
    const { phone } = this.state
    if (this.isKnown) {
      return (
        <View style={styles.phone}>
          <AppText style={styles.label}>认证手机</AppText>
          <AppText style={styles.number}>{hiddenString(phone, 2, 3)}</AppText>
        </View>
      )
    }
    return (
      <Field
        autoFocus
        value={phone}
        onChangeText={this.changePhone}
        placeholder="请输入手机号"
        keyboardType="number-pad"
      />
    )
  }

  renderContentView() {
    const { status, phone, captcha, password, confirm } = this.state
    return (
      <EntryPage status={status} back={this.getBackView()} heading="重置密码">
        {this.renderPhone()}
        <CaptchaField
          value={captcha}
          onChangeText={this.edit('captcha')}
          maxLength={8}
          counterKey="resetPassword"
          phone={phone}
          send={digits => passwords.resetPasswordCaptcha(digits)}
          outcome={outcome}
          onStatus={this.setStatus}
        />
        <Field
          secret
          value={password}
          onChangeText={this.edit('password')}
          placeholder="请输入登录密码"
          maxLength={18}
          autoComplete="new-password"
        />
        <Field
          secret
          value={confirm}
          onChangeText={this.edit('confirm')}
          placeholder="请输入确认密码"
          maxLength={18}
          autoComplete="new-password"
        />
        <EntryButton label="重置密码" onPress={this.reset} />
      </EntryPage>
    )
  }
}

const styles = StyleSheet.create({
  phone: { flexDirection: 'row', gap: w1(12) },
  label: { ...type.label, color: colors.muted },
  number: { ...type.title },
})
