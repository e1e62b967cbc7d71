import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { MenuRow } from '../../component/form/MenuRow'
import { colors } from '../../component/theme'
import { logout } from '../../core/account/logout'
import { privacy_policy } from '../../core/appConstants'
import { userDataCalls } from '../../core/calls/userData'
import { files } from '../../core/native/files'
import { pins } from '../../core/pins'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { leaveToLogin } from './leaveToLogin'

const { HuanXinImUserDisconnect } = service({
  HuanXinImUserDisconnect: userDataCalls.HuanXinImUserDisconnect,
})

interface State {
  status: 'content' | 'loading'
}

/** What the user can settle about his account and this client. */
export default class Setting extends BaseScreen<object, State> {
  state: State = { status: 'content' }
  private leave = leaveToLogin(this.exitView)

  private openPayPassword = async () => {
    this.setState({ status: 'loading' })
    const { success, data } = await pins.personalHavePin()
    this.setState({ status: 'content' })
    if (!success) return toast('加载失败')
    this.openView('PayPasswordSet', data === 0 ? undefined : { isChangePsw: true })
  }

  private clearCache = () => {
    this.setState({ status: 'loading' })
    this.after(1000, async () => {
      const outcome = await files.clear().then(
        () => '清除缓存成功！',
        () => '清除缓存失败！',
      )
      this.setState({ status: 'content' })
      toast(outcome)
    })
  }

  private logout = () => {
    if (d.user) HuanXinImUserDisconnect(d.user.id)
    logout(this.leave)
  }

  private openPrivacy = () =>
    this.openView('HtmlContent', { content: { title: '隐私政策', url: privacy_policy } })

  renderContentView() {
    return (
      <FormPage status={this.state.status} back={this.getBackView()} title="设置">
        <Card>
          <MenuRow title="基本信息" onPress={() => this.openView('MineProfile')} />
        </Card>
        <Card>
          <MenuRow
            title="密码修改"
            onPress={() => this.openView('MineChangePassword', { successCallback: this.leave })}
          />
          <MenuRow title="支付密码" onPress={this.openPayPassword} />
          <MenuRow title="认证中心" onPress={() => this.openView('MineAuthc')} />
        </Card>
        <Card>
          <MenuRow title="使用手册" onPress={() => this.openView('Help')} />
          <MenuRow title="隐私政策" onPress={this.openPrivacy} />
        </Card>
        <Card>
          <MenuRow title="清除缓存" onPress={this.clearCache} />
          <MenuRow title="版本说明" onPress={() => this.openView('HelpVersion')} />
        </Card>
        <BigButton
          label="退出登录"
          backgroundColor={colors.surface}
          textColor={colors.danger}
          onPress={this.logout}
        />
      </FormPage>
    )
  }
}
