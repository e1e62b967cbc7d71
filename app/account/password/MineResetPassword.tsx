import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { Field } from '../../component/form/Field'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { logout } from '../../core/account/logout'
import { passwords } from '../../core/account/passwords'
import { reasonOr } from '../../core/answer'
import type { Answer } from '../../core/call'
import { useScreen } from '../../core/hooks/useScreen'
import { changeViewAuto } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { hiddenString, phoneString } from '../../core/utils/texts'
import { CaptchaField } from '../phone/CaptchaField'
import { leaveToLogin } from '../settings/leaveToLogin'
import { resetRefusal } from './passwordChecks'
import { usePasswordReset } from './usePasswordReset'

const outcome = ({ success, message }: Answer<unknown>) =>
  reasonOr(message, success ? '获取验证码成功!' : '获取验证码失败')

const complete = (phone = '') => (phone.length === 11 ? phone : '')

/** Sets a new login password for somebody who has forgotten the old one. */
export default function MineResetPassword({ phone: givenPhone }: { phone?: string }) {
  const { exitView, whenOnTop } = useScreen()
  const { status, during, form, change, reset } = usePasswordReset({
    phone: complete(givenPhone ?? d.user?.phone),
    refusalOf: resetRefusal,
    send: ({ phone, captcha, password }) => passwords.resetPassword(phoneString(phone), captcha, password),
    onDone: () => {
      toast('重置密码成功，请使用新密码登录！')
      // A guest has no session to end: after the login he goes on where he was, with the invitation that he has scanned.
      if (!d.user) return whenOnTop(() => changeViewAuto('Login'))
      return logout(leaveToLogin(exitView))
    },
  })
  /** The signed-in user's own number is shown, not typed. */
  const [isKnown] = useState(Boolean(d.user && form.phone))

  return (
    <EntryPage status={status} back heading="重置密码">
      {isKnown ? (
        <View style={styles.phone}>
          <AppText style={styles.label}>认证手机</AppText>
          <AppText style={styles.number}>{hiddenString(form.phone, 2, 3)}</AppText>
        </View>
      ) : (
        <Field
          autoFocus
          isPhone
          value={form.phone}
          onChangeText={phone => /^\d*$/.test(phone) && change({ phone })}
          placeholder="请输入手机号"
          keyboardType="number-pad"
        />
      )}
      <CaptchaField
        value={form.captcha}
        onChangeText={captcha => change({ captcha })}
        maxLength={8}
        counterKey="resetPassword"
        phone={form.phone}
        send={digits => passwords.resetPasswordCaptcha(digits)}
        outcome={outcome}
        during={during}
      />
      <Field
        secret
        value={form.password}
        onChangeText={password => change({ password })}
        placeholder="请输入登录密码"
        maxLength={18}
        autoComplete="new-password"
      />
      <Field
        secret
        value={form.confirm}
        onChangeText={confirm => change({ confirm })}
        placeholder="请输入确认密码"
        maxLength={18}
        autoComplete="new-password"
        onSubmitEditing={reset}
      />
      <EntryButton label="重置密码" onPress={reset} />
    </EntryPage>
  )
}

const styles = StyleSheet.create({
  phone: { flexDirection: 'row', gap: w1(12) },
  label: { ...type.label, color: colors.muted },
  number: { ...type.title },
})
