import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppLogo } from '../../component/AppLogo'
import { AppText } from '../../component/AppText'
import { Press } from '../../component/Press'
import { StatusBarView } from '../../component/StatusBarView'
import { w1 } from '../../component/screenScale'
import { colors, type } from '../../component/theme'
import { APP_NAME } from '../../core/appConstants'
import { d } from '../../core/state'
import { BaseScreen } from '../../shell/BaseScreen'
import { Agreement, type AgreementHandle } from './Agreement'
import type { LoginOptions } from './finishLogin'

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

  componentDidMount() {
    // Inside another screen it does not keep a lost session from opening the login.
    if (this.props.route?.name !== 'Login') return
    d.showLogin = true
    this.hold(() => {
      d.showLogin = false
    })
  }

  renderContentView() {
    return (
      <View style={styles.page}>
        <StatusBarView />
        <View style={styles.bar}>{!this.props.isInnerView && this.getBackView()}</View>
        <View style={{ flex: 1 }} />
        <View style={styles.brand}>
          <AppLogo size={w1(84)} />
          <AppText style={styles.name}>{APP_NAME}</AppText>
        </View>
        <View style={{ flex: 2 }} />
        <Agreement ref={this.agreement} />
        <View style={{ flex: 1.4 }} />
        <Press onPress={() => this.openView('LoginPhone', this.params)} style={styles.phone}>
          <AppText style={styles.phoneText}>手机登录</AppText>
        </Press>
        <AppText style={styles.version}>软件版本号{d.deviceVersion}</AppText>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  bar: { height: 44 },
  brand: { alignItems: 'center', gap: w1(16) },
  name: { ...type.heading, fontSize: 22, lineHeight: 30 },
  phone: { alignSelf: 'center', padding: w1(12) },
  phoneText: { ...type.label, color: colors.text },
  version: { ...type.note, color: colors.hint, textAlign: 'center', paddingBottom: w1(24) },
})
