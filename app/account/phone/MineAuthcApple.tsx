import Apple from 'lucide-react-native/icons/apple'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../component/AppText'
import { w1 } from '../../component/screenScale'
import { colors, radius, type } from '../../component/theme'
import type { Answer } from '../../core/call'
import { accountCalls } from '../../core/calls/accounts'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'
import { EntryButton } from '../form/EntryButton'
import { FormPage } from '../form/FormPage'
import type { AppleEvent } from '../login/appleButton'
import LoginAppleView, { isAppleOffered } from '../login/LoginAppleView'
import { LoginGate } from '../login/LoginGate'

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
  state: State = { status: 'loading', isBound: false }

  async componentDidMount() {
    const { success, data } = await getPersonalBindApple()
    this.setState({ status: 'content', isBound: success && data })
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
    if (this.state.isBound) return <EntryButton label="解绑" color="#D8D8D8" onPress={this.unbind} />
    return isAppleOffered ? <LoginAppleView onClick={this.bind} /> : null
  }

  private renderPage = () => (
    <FormPage status={this.state.status} back={this.getBackView()} title="Apple ID">
      <View style={styles.who}>
        <View style={styles.disc}>
          <Apple size={w1(40)} color={colors.onMain} fill={colors.onMain} />
        </View>
        <AppText style={styles.state}>{this.state.isBound ? '已绑定 Apple ID' : '未绑定 Apple ID'}</AppText>
        <AppText style={styles.text}>绑定后可以通过 Apple 登录当前账号</AppText>
      </View>
      {this.renderAction()}
    </FormPage>
  )

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}

const styles = StyleSheet.create({
  who: { alignItems: 'center', paddingVertical: w1(36) },
  disc: { padding: w1(20), borderRadius: radius.card * 2, backgroundColor: '#000000' },
  state: { ...type.title, marginTop: w1(16) },
  text: { ...type.body, color: colors.muted, marginTop: w1(4) },
})
