import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Field, fieldLabel } from '../../component/form/Field'
import { Card, FormPage } from '../../component/form/FormPage'
import { Centred, Link } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { passwords } from '../../core/account/passwords'
import { isLost } from '../../core/answer'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { useScreen } from '../../core/hooks/useScreen'
import { getCustomerMessage } from '../../core/routing/customerService'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { hiddenString } from '../../core/utils/texts'
import { CaptchaField } from '../phone/CaptchaField'
import { payResetRefusal } from './passwordChecks'
import { usePasswordReset } from './usePasswordReset'

const outcome = (answer: Answer<unknown>) => {
  if (answer.success) return '获取验证码成功！'
  return isLost(answer) ? answer.message : '手机未注册，请检查手机号码是否正确'
}

/** Sets a new pay password with a code that the user's phone receives. */
export default function MineResetPayPassword() {
  const { exitView } = useScreen()
  const { status, during, form, change, reset } = usePasswordReset({
    phone: d.user?.phone ?? '',
    refusalOf: payResetRefusal,
    send: ({ captcha, password }) => passwords.resetPayPassword(captcha, password),
    onDone: () => {
      toast('重置支付密码成功')
      emit('resetPayPasswordSucc')
      exitView()
    },
  })
  return (
    <FormPage back title="重置支付密码" status={status}>
      <Card>
        <View style={styles.row}>
          <AppText style={fieldLabel}>认证手机号</AppText>
          <AppText style={styles.phone}>{hiddenString(form.phone, 2, 3)}</AppText>
        </View>
        <CaptchaField
          label="验证码"
          value={form.captcha}
          onChangeText={captcha => change({ captcha })}
          counterKey="resetPassword"
          send={() => passwords.resetPayPasswordCaptcha()}
          outcome={outcome}
          during={during}
        />
        <Field
          label="支付密码"
          secureTextEntry
          value={form.password}
          onChangeText={password => change({ password })}
          placeholder="请输入支付密码（6位）"
          keyboardType="number-pad"
          maxLength={6}
          // Otherwise Android fills in the password of the login, and saves this one in its place.
          autoComplete="off"
        />
        <Field
          label="确认密码"
          secureTextEntry
          value={form.confirm}
          onChangeText={confirm => change({ confirm })}
          placeholder="请输入确认密码"
          keyboardType="number-pad"
          maxLength={6}
          autoComplete="off"
        />
      </Card>
      <BigButton label="重置支付密码" onPress={reset} />
      <Centred>
        <Link label="手机号已停用？联系客服" onPress={() => getCustomerMessage()} />
      </Centred>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(56), flexDirection: 'row', alignItems: 'center', paddingHorizontal: w1(16) },
  phone: { ...type.body, color: colors.text },
})
