import Apple from 'lucide-react-native/icons/apple'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Answer } from '../../core/call'
import { accountCalls } from '../../core/calls/accounts'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'
import { CertBanner } from '../certification/CertBanner'
import type { AppleEvent } from '../login/appleButton'
import LoginAppleView, { isAppleOffered } from '../login/LoginAppleView'

const { getPersonalBindApple, bindApple, unbindApple } = service(accountCalls)

export interface MineAuthcAppleParams {
  /** Called when the account was bound or unbound. */
  callback?: () => void
}

interface State {
  status: 'content' | 'loading'
  isBound: boolean
}

/** Lets an Apple account open this one, or no longer. */
export default class MineAuthcApple extends BaseScreen<MineAuthcAppleParams, State> {
  state: State = { status: 'content', isBound: false }

  componentDidMount() {
    if (d.user) this.load()
    this.listen('onLoginSuccess', this.load)
  }

  private load = async () => {
    this.setState({ status: 'loading' })
    const { success, message, data } = await getPersonalBindApple()
    this.setState({ status: 'content', isBound: success && Boolean(data) })
    if (!success) toast(message)
  }

  private change = async (isBound: boolean, asked: Promise<Answer<null>>) => {
    this.setState({ status: 'loading' })
    const { success, message } = await asked
    this.setState({ status: 'content' })
    if (!success) return toast(message)
    this.setState({ isBound })
    toast(isBound ? '绑定成功' : '已解绑')
    this.params.callback?.()
  }

  private bind = ({ nativeEvent: { success: identity } }: AppleEvent) => {
    if (identity) this.change(true, bindApple(identity))
  }

  private unbind = () =>
    AlertDialog('提示', '解绑后将不能再用 Apple ID 登录，是否继续', () => this.change(false, unbindApple()))

  private renderAction() {
    if (this.state.isBound) {
      return (
        <BigButton
          label="解除绑定"
          onPress={this.unbind}
          backgroundColor={colors.sunken}
          textColor={colors.text}
        />
      )
    }
    return (
      isAppleOffered && (
        <View style={styles.button}>
          <LoginAppleView onClick={this.bind} />
        </View>
      )
    )
  }

  private renderContent = () => {
    const { isBound } = this.state
    return (
      <>
        <View style={styles.content}>
          <CertBanner icon={Apple} color="#000000" isDone={isBound} />
          <AppText style={styles.heading}>{isBound ? '已绑定 Apple ID' : '还没有绑定 Apple ID'}</AppText>
          <AppText style={styles.note}>绑定后可以通过 Apple 登录</AppText>
        </View>
        {this.renderAction()}
      </>
    )
  }

  private renderPage = () => (
    <View style={styles.page}>
      <NavBar leftView={this.getBackView()} titleView="Apple ID 绑定" />
      <MultiStateView status={this.state.status} renderContentView={this.renderContent} />
    </View>
  )

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { alignItems: 'center', paddingTop: w1(17), paddingBottom: w1(24) },
  heading: { ...type.heading, fontWeight: '500', marginTop: w1(32), marginBottom: w1(16) },
  note: { ...type.body, color: colors.muted },
  button: { paddingHorizontal: w1(16) },
})
