import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { AlertDialog, type AlertDialogHandle } from '../../component/dialogs/AlertDialog'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { MultiStateView } from '../../component/states/MultiStateView'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { wechatLoginParams } from '../../core/account/wechatLogin'
import type { Answer } from '../../core/call'
import { type WechatBinding, wechatBindingCalls } from '../../core/calls/wechatBinding'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { askWechat } from '../login/askWechat'
import { CertBanner } from './CertBanner'
import { WechatMark } from './WechatMark'

interface State {
  status: PageState
  binding: WechatBinding | null
}

const GREEN = '#07C160'
const { getPersonalBindWechat, bindWechat, unbindWechat } = service(wechatBindingCalls)

/** The WeChat account with which the user signs in. */
export default class MineAuthcWechat extends BaseScreen<object, State> {
  state: State = { status: PageStatus.content, binding: null }
  private dialog = createRef<AlertDialogHandle>()

  componentDidMount() {
    if (d.user) this.load()
    this.listen('onLoginSuccess', this.load)
  }

  private load = () => this.keep(getPersonalBindWechat())

  /** Shows what the request answers as the present binding. */
  private async keep(request: Promise<Answer<WechatBinding | null>>) {
    this.setState({ status: PageStatus.loading })
    const { success, message, data } = await request
    this.setState({ status: PageStatus.content })
    if (success) this.setState({ binding: data })
    else toast(message)
  }

  private bind = async () => {
    const request = await wechatLoginParams()
    if (!request.success) return toast(request.message)
    const code = await askWechat(request.data)
    if (code)
      this.keep(bindWechat({ code }).then(answer => (answer.success ? getPersonalBindWechat() : answer)))
  }

  private askUnbind = () => {
    this.dialog.current?.show({
      description: '解除绑定后，将不能再用该微信登录。',
      sureText: '解除绑定',
      onPressSure: () => this.keep(unbindWechat()),
    })
  }

  private content = () => {
    const { binding } = this.state
    return (
      <>
        <View style={styles.content}>
          <CertBanner icon={WechatMark} color={GREEN} isDone={Boolean(binding)} />
          <AppText style={styles.heading}>{binding ? '已绑定的微信' : '还没有绑定微信'}</AppText>
          {binding ? (
            <View style={styles.account}>
              <NetImage
                source={{ uri: binding.headimg }}
                width={w1(32)}
                height={w1(32)}
                borderRadius={w1(16)}
              />
              <AppText style={styles.name}>{binding.nickname}</AppText>
            </View>
          ) : (
            <AppText style={styles.note}>绑定后可以用微信一键登录</AppText>
          )}
        </View>
        {binding ? (
          <BigButton
            key="unbind"
            label="解除绑定"
            onPress={this.askUnbind}
            backgroundColor={colors.sunken}
            textColor={colors.text}
          />
        ) : (
          <BigButton key="bind" label="绑定微信" onPress={this.bind} backgroundColor={GREEN} />
        )}
      </>
    )
  }

  private page = () => (
    <View style={styles.page}>
      <NavBar leftView={this.getBackView()} titleView="微信绑定" />
      <MultiStateView status={this.state.status} renderContentView={this.content} />
      <AlertDialog ref={this.dialog} title="提示" />
    </View>
  )

  renderContentView() {
    return <LoginGate view={this.page} />
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { alignItems: 'center', paddingTop: w1(17), paddingBottom: w1(24) },
  heading: {
    ...type.heading,
    fontWeight: '500',
    marginTop: w1(32),
    marginBottom: w1(16),
    color: colors.title,
  },
  account: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.label, color: colors.text },
  note: { ...type.body, color: colors.muted },
})
