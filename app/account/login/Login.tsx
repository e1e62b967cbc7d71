import Smartphone from 'lucide-react-native/icons/smartphone'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { Press } from '../../component/buttons/Press'
import { EntryButton } from '../../component/form/EntryButton'
import { AppLogo } from '../../component/graphics/AppLogo'
import { WechatIcon } from '../../component/graphics/WechatIcon'
import { w1 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { userLoginBySteplognin } from '../../core/account/appleLogin'
import { APP_NAME, wxAppId } from '../../core/appConstants'
import { UNIVERSAL_LINK } from '../../core/config'
import { wechat } from '../../core/native/wechat'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { random } from '../../core/utils/random'
import { BaseScreen } from '../../shell/BaseScreen'
import { Agreement, type AgreementHandle } from './Agreement'
import type { AppleEvent } from './appleButton'
import { askWechat } from './askWechat'
import { enterWithWechat } from './enterWithWechat'
import { finishLogin, type LoginOptions } from './finishLogin'
import LoginAppleView, { isAppleOffered } from './LoginAppleView'
import { bindPhone } from './phoneBinding'
import { Waves } from './Waves'

interface State {
  status: 'loading' | 'content'
}

interface Props {
  /** Drawn inside a main tab. */
  isInnerView?: boolean
}

/** The way into an account. It is a screen of its own, or stands in place of what only users may see. */
export default class Login extends BaseScreen<LoginOptions, State, Props> {
  state: State = { status: 'content' }
  private agreement = createRef<AgreementHandle>()
  /** A login starts. */
  private loginPress = false

  componentDidMount() {
    wechat.registerApp(wxAppId, UNIVERSAL_LINK).catch(() => false)
    // Inside another screen it does not keep a lost session from opening the login.
    if (this.props.route?.name !== 'Login') return
    d.showLogin = true
    this.hold(() => {
      d.showLogin = false
    })
  }

  private loginWithWechat = async () => {
    if (!this.agreement.current?.agreed('登录') || this.loginPress) return
    this.loginPress = true
    const request = { appId: wxAppId, scope: 'snsapi_userinfo', state: random(12) }
    const code = await askWechat(request, () => {
      this.loginPress = false
    })
    if (!code) return
    this.setState({ status: 'loading' })
    await enterWithWechat(code, this.params)
    this.setState({ status: 'content' })
  }

  /** A result that comes before the user has agreed is dropped: he presses the button again. */
  private loginWithApple = ({ nativeEvent: { success: identity } }: AppleEvent) => {
    if (!this.agreement.current?.agreed('登录') || !identity) return
    const { userId: appleId, code: authorizationCode, token: identityToken } = identity
    this.setState({ status: 'loading' })
    userLoginBySteplognin(
      { appleId, authorizationCode, identityToken },
      async (_status, _code, _message, user) => {
        if (user) await finishLogin(this.params)
        else bindPhone({ data: identity, appleId }, this.params)
        this.setState({ status: 'content' })
      },
      (_status, _code, message) => {
        this.setState({ status: 'content' })
        toast(message)
      },
    )
  }

  private openPhoneLogin = () => this.openView('LoginPhone', this.params)

  private renderPage = () => (
    <>
      <Waves />
      <StatusBarView />
      <View style={styles.bar}>{!this.props.isInnerView && this.getBackView()}</View>
      <View style={{ flex: 1 }} />
      <View style={styles.brand}>
        <View style={styles.logo}>
          <AppLogo size={w1(84)} />
        </View>
        <AppText style={styles.name}>{APP_NAME}</AppText>
      </View>
      <View style={{ flex: 2 }} />
      <View style={styles.ways}>
        <EntryButton
          label="微信登录"
          color="#07C160"
          icon={<WechatIcon size={w1(24)} />}
          onPress={this.loginWithWechat}
        />
        {isAppleOffered && <LoginAppleView onClick={this.loginWithApple} />}
        <Agreement ref={this.agreement} />
      </View>
      <View style={{ flex: 1.4 }} />
      <Press onPress={this.openPhoneLogin} style={styles.phone}>
        <Smartphone size={w1(18)} color={colors.text} strokeWidth={1.6} />
        <AppText style={styles.phoneText}>手机登录</AppText>
      </Press>
      <View style={styles.line} />
      <AppText style={styles.version}>软件版本号{d.deviceVersion}</AppText>
    </>
  )

  renderContentView() {
    return (
      <View style={styles.page}>
        <MultiStateView status={this.state.status} renderContentView={this.renderPage} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  bar: { height: 44 },
  brand: { alignItems: 'center', gap: w1(16) },
  logo: { borderRadius: w1(20), boxShadow: '0px 12px 28px #2E6DFF40' },
  name: { ...type.heading, fontSize: 24, lineHeight: 32 },
  ways: { paddingHorizontal: w1(28), gap: w1(14) },
  phone: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(4),
    alignSelf: 'center',
    paddingVertical: w1(12),
    paddingHorizontal: w1(24),
  },
  phoneText: { ...type.label, color: colors.text },
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: w1(28), backgroundColor: colors.line },
  version: {
    ...type.note,
    color: colors.hint,
    textAlign: 'center',
    paddingTop: w1(12),
    paddingBottom: w1(24),
  },
})
