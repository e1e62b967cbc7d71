import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Field, fieldLabel } from '../../component/form/Field'
import { Card, FormPage } from '../../component/form/FormPage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { passwords } from '../../core/account/passwords'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { hiddenString } from '../../core/utils/texts'
import { CaptchaField } from '../phone/CaptchaField'
import { PasswordReset } from './PasswordReset'
import { payResetRefusal } from './passwordChecks'

const outcome = ({ success }: Answer<unknown>) =>
  success ? '获取验证码成功！' : '手机未注册，请检查手机号码是否正确'

/** Sets a new pay password with a code that the user's phone receives. */
export default class MineResetPayPassword extends PasswordReset {
  protected startPhone() {
    return d.user?.phone ?? ''
  }

  protected refusal = () => payResetRefusal(this.state)

  protected send() {
    return passwords.resetPayPassword(this.state.captcha, this.state.password)
  }

  protected finish() {
    toast('重置支付密码成功')
    emit('resetPayPasswordSucc')
    this.exitView()
  }

  renderContentView() {
    const { status, phone, captcha, password, confirm } = this.state
    return (
      <FormPage status={status} back={this.getBackView()} title="重置支付密码">
        <Card>
          <View style={styles.row}>
            <AppText style={fieldLabel}>认证手机号</AppText>
            <AppText style={styles.phone}>{hiddenString(phone, 2, 3)}</AppText>
          </View>
          <CaptchaField
            label="验证码"
            value={captcha}
            onChangeText={this.edit('captcha')}
            counterKey="resetPassword"
            send={() => passwords.resetPayPasswordCaptcha()}
            outcome={outcome}
            onStatus={this.setStatus}
          />
          <Field
            label="支付密码"
            secureTextEntry
            value={password}
            onChangeText={this.edit('password')}
            placeholder="请输入支付密码（6位）"
            keyboardType="number-pad"
            maxLength={6}
          />
          <Field
            label="确认密码"
            secureTextEntry
            value={confirm}
            onChangeText={this.edit('confirm')}
            placeholder="请输入确认密码"
            keyboardType="number-pad"
            maxLength={6}
          />
        </Card>
        <BigButton label="重置支付密码" onPress={this.reset} />
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  row: { height: w1(56), flexDirection: 'row', alignItems: 'center', paddingHorizontal: w1(16) },
  phone: { ...type.body, color: colors.text },
})
