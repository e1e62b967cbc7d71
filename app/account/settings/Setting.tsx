import { useState } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { MenuRow } from '../../component/form/MenuRow'
import { colors } from '../../component/theme'
import { logout } from '../../core/account/logout'
import { privacy_policy } from '../../core/appConstants'
import { userDataCalls } from '../../core/calls/userData'
import { useScreen } from '../../core/hooks/useScreen'
import { files } from '../../core/native/files'
import { pins } from '../../core/pins'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { leaveToLogin } from './leaveToLogin'

const { HuanXinImUserDisconnect } = service({
  HuanXinImUserDisconnect: userDataCalls.HuanXinImUserDisconnect,
})

/** What the user can settle about his account and this client. */
export default function Setting() {
  const { after, exitView, latest } = useScreen()
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const leave = leaveToLogin(exitView)

  const openPayPassword = async () => {
    setStatus('loading')
    const answer = await latest(pins.personalHavePin())
    if (!answer) return
    setStatus('content')
    if (!answer.success) return toast('加载失败')
    openView('PayPasswordSet', answer.data === 0 ? undefined : { isChangePsw: true })
  }

  const clearCache = () => {
    setStatus('loading')
    after(1000, async () => {
      const outcome = await files.clear().then(
        () => '清除缓存成功！',
        () => '清除缓存失败！',
      )
      setStatus('content')
      toast(outcome)
    })
  }

  const signOut = () => {
    if (d.user) HuanXinImUserDisconnect(d.user.id)
    logout(leave)
  }

  return (
    <FormPage back title="设置" status={status}>
      <Card>
        <MenuRow title="基本信息" onPress={() => openView('MineProfile')} />
      </Card>
      <Card>
        <MenuRow title="密码修改" onPress={() => openView('MineChangePassword', { onChanged: leave })} />
        <MenuRow title="支付密码" onPress={openPayPassword} />
        <MenuRow title="认证中心" onPress={() => openView('MineAuthc')} />
      </Card>
      <Card>
        <MenuRow title="使用手册" onPress={() => openView('Help')} />
        <MenuRow
          title="隐私政策"
          onPress={() => openView('HtmlContent', { content: { title: '隐私政策', url: privacy_policy } })}
        />
      </Card>
      <Card>
        <MenuRow title="清除缓存" onPress={clearCache} />
        <MenuRow title="版本说明" onPress={() => openView('HelpVersion')} />
      </Card>
      <BigButton
        label="退出登录"
        backgroundColor={colors.surface}
        textColor={colors.danger}
        onPress={signOut}
      />
    </FormPage>
  )
}
