import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { Field } from '../../component/form/Field'
import { Card, FormPage } from '../../component/form/FormPage'
import { LoginGate } from '../../component/states/LoginGate'
import { colors } from '../../component/theme'
import { logout } from '../../core/account/logout'
import { passwords } from '../../core/account/passwords'
import { useFields } from '../../core/hooks/useFields'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import { changeRefusal } from './passwordChecks'

export interface MineChangePasswordParams {
  /** Called when the password is changed, the user logged out and this screen closed. */
  onChanged?: () => void
}

/** Changes the login password by giving the old one. The user then signs in anew. */
export default function MineChangePassword({ onChanged }: MineChangePasswordParams) {
  const { exitView } = useScreen()
  const { status, during } = useLoading()
  const [form, change] = useFields({ old: '', password: '', confirm: '' })

  const send = async () => {
    const { success, message } = await passwords.changePassword(form.old, form.password)
    if (!success) return toast(message)
    await logout()
    exitView()
    onChanged?.()
    toast('修改密码成功，请使用新密码登录！')
  }

  const submit = () => {
    const refusal = changeRefusal(form)
    if (refusal) toast(refusal)
    else during(send())
  }

  const renderForm = () => (
    <FormPage
      back
      title="修改密码"
      right={<BarButton onPress={() => openView('MineResetPassword')}>找回密码</BarButton>}
      status={status}
    >
      <Card>
        <Field
          label="原登录密码"
          secret
          autoFocus
          value={form.old}
          onChangeText={old => change({ old })}
          placeholder="请输入原登录密码"
          autoComplete="current-password"
        />
        <Field
          label="新登录密码"
          secret
          value={form.password}
          onChangeText={password => change({ password })}
          placeholder="请输入新登录密码（6-18位）"
          maxLength={18}
          autoComplete="new-password"
        />
        <Field
          label="确认密码"
          secret
          value={form.confirm}
          onChangeText={confirm => change({ confirm })}
          placeholder="请输入确认密码"
          maxLength={18}
          autoComplete="new-password"
        />
      </Card>
      <BigButton
        label="修改密码"
        backgroundColor={form.old && form.password && form.confirm ? colors.main : colors.faint}
        onPress={submit}
      />
    </FormPage>
  )

  // The gate is inside: the screen still has to close itself after its own logout.
  return <LoginGate view={renderForm} />
}
