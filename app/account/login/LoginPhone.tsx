import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { Field } from '../../component/form/Field'
import { colors } from '../../component/theme'
import { login } from '../../core/account/register'
import { useFields } from '../../core/hooks/useFields'
import { useLoading } from '../../core/hooks/useLoading'
import { openView } from '../../core/routing/open'
import { LONG, toast } from '../../core/toast'
import { isRealPhone, phoneString } from '../../core/utils/texts'
import type { AgreementHandle } from './Agreement'
import { finishLogin, type LoginOptions } from './finishLogin'
import { LoginFoot } from './LoginFoot'

const refusalOf = (username: string, password: string) => {
  if (!username) return '号码不能为空!'
  if (!isRealPhone(phoneString(username))) return '请填写正确手机号码!'
  return password ? null : '密码不能为空!'
}

/** Signs in with phone number and password. */
export default function LoginPhone(options: LoginOptions) {
  const { status, during } = useLoading()
  const [{ username, password }, change] = useFields({ username: '', password: '' })
  const agreement = useRef<AgreementHandle>(null)

  const enter = async () => {
    const { success, message } = await login(phoneString(username), password)
    if (success) await finishLogin(options)
    else toast(message, LONG)
  }

  const signIn = () => {
    if (!agreement.current?.agreed('登录') || status === 'loading') return
    const refusal = refusalOf(username, password)
    if (refusal) toast(refusal)
    else during(enter())
  }

  return (
    <EntryPage status={status} back heading="手机登录" hint="使用手机号和密码登录">
      <Field
        value={username}
        onChangeText={text => change({ username: text })}
        placeholder="请输入手机号"
        keyboardType="number-pad"
        autoComplete="tel"
      />
      <Field
        secret
        value={password}
        onChangeText={text => change({ password: text })}
        placeholder="请输入登录密码"
        autoComplete="current-password"
        onSubmitEditing={signIn}
      />
      <EntryButton label="登录" onPress={signIn} />
      <View style={styles.links}>
        <TextButton
          label="注册账号"
          margin={0}
          labelStyle={styles.link}
          onPress={() => openView('Register', options)}
        />
        <TextButton
          label="忘记密码"
          margin={0}
          labelStyle={styles.link}
          onPress={() => openView('MineResetPassword', { phone: phoneString(username) })}
        />
      </View>
      <LoginFoot agreement={agreement} purpose="登录" options={options} during={during} />
    </EntryPage>
  )
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', justifyContent: 'space-between' },
  link: { color: colors.text, padding: 4 },
})
