import { NavigationRouteContext } from '@react-navigation/native'
import Smartphone from 'lucide-react-native/icons/smartphone'
import { useContext, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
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
import type { AppleIdentity } from '../../core/calls/logins'
import { UNIVERSAL_LINK } from '../../core/config'
import { useMount } from '../../core/hooks/lifetime'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { wechat } from '../../core/native/wechat'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { random } from '../../core/utils/random'
import { Agreement, type AgreementHandle } from './Agreement'
import type { AppleEvent } from './appleButton'
import { askWechat } from './askWechat'
import { enterWithWechat } from './enterWithWechat'
import { finishLogin, type LoginOptions } from './finishLogin'
import LoginAppleView, { isAppleOffered } from './LoginAppleView'
import { bindPhone } from './phoneBinding'
import { Waves } from './Waves'

interface Props extends LoginOptions {
  /** Drawn inside a main tab. */
  isInnerView?: boolean
}

/** The login page: a screen of its own, or shown by `LoginGate` in place of what only signed-in users see. */
export default function Login({ isInnerView = false, ...options }: Props) {
  const { hold } = useScreen()
  const routeName = useContext(NavigationRouteContext)?.name
  const { status, during } = useLoading()
  const agreement = useRef<AgreementHandle>(null)
  const isOpeningWechat = useRef(false)

  useMount(() => {
    wechat.registerApp(wxAppId, UNIVERSAL_LINK).catch(() => false)
    // While `showLogin` is set, a lost session opens no login. A login inside of another screen must not prevent that.
    if (routeName !== 'Login') return
    d.showLogin = true
    hold(() => {
      d.showLogin = false
    })
  })

  const loginWithWechat = async () => {
    if (!agreement.current?.agreed('登录') || isOpeningWechat.current) return
    isOpeningWechat.current = true
    const request = { appId: wxAppId, scope: 'snsapi_userinfo', state: random(12) }
    const code = await askWechat(request, () => {
      isOpeningWechat.current = false
    })
    if (code) await during(enterWithWechat(code, options))
  }

  const enterWithApple = async (identity: AppleIdentity) => {
    const { userId: appleId, code: authorizationCode, token: identityToken } = identity
    const answer = await userLoginBySteplognin({ appleId, authorizationCode, identityToken })
    if (!answer.success) toast(answer.message)
    else if (answer.data) await finishLogin(options)
    else bindPhone({ data: identity, appleId }, options)
  }

  /** Apple's button cannot be held back, so without the user agreement its result is dropped. */
  const loginWithApple = ({ nativeEvent: { success: identity } }: AppleEvent) => {
    if (agreement.current?.agreed('登录') && identity) during(enterWithApple(identity))
  }

  const renderPage = () => (
    <>
      <Waves />
      <StatusBarView />
      <View style={styles.bar}>{!isInnerView && <BackButton />}</View>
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
          color={colors.wechat}
          icon={<WechatIcon size={w1(24)} />}
          onPress={loginWithWechat}
        />
        {isAppleOffered && <LoginAppleView onClick={loginWithApple} />}
        <Agreement ref={agreement} />
      </View>
      <View style={{ flex: 1.4 }} />
      <Press onPress={() => openView('LoginPhone', options)} style={styles.phone}>
        <Smartphone size={w1(18)} color={colors.text} strokeWidth={1.6} />
        <AppText style={styles.phoneText}>手机登录</AppText>
      </Press>
      <View style={styles.line} />
      <AppText style={styles.version}>软件版本号{d.deviceVersion}</AppText>
    </>
  )

  return (
    <View style={styles.page}>
      <MultiStateView status={status} renderContentView={renderPage} />
    </View>
  )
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
