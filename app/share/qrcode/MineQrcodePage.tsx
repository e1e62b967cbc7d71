import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { w1, w2 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { APP_NAME_STRING } from '../../core/appConstants'
import { shareCalls } from '../../core/calls/share'
import { service } from '../../core/service'
import { wxEnable } from '../../core/share/wxEnable'
import { d } from '../../core/state'
import { toSource } from '../../core/utils/mediaAddress'
import { BaseScreen } from '../../shell/BaseScreen'
import { FramedImage } from './FramedImage'
import { InvitationCode } from './InvitationCode'
import { InvitationPerson } from './InvitationPerson'

interface State {
  status: 'loading' | 'content'
  /** Address of the code's picture. */
  image: string | null
}

const WINDOW = w2(375)
const GROUND = '#1B2547'

const { wechatInviteQrcode } = service({ wechatInviteQrcode: shareCalls.wechatInviteQrcode })

/** The user's own code, by which others come to the platform. */
export default class MineQrcodePage extends BaseScreen<object, State> {
  state: State = { status: 'loading', image: null }

  async componentDidMount() {
    const { success, data } = await wechatInviteQrcode(d.user?.code ?? '')
    this.setState({ status: 'content', image: success ? data : null })
  }

  private open = (operate: 'save' | 'share') => {
    this.openView('MineQrcodePicture', { image: this.state.image, operate })
  }

  private card = () => {
    const code = d.user?.code
    return (
      <View style={styles.middle}>
        <View style={styles.card}>
          <View style={styles.person}>
            <FramedImage source={toSource(d.user?.headimg)} />
            <InvitationPerson nameSize={18} color="#000000" placeColor={colors.muted} />
          </View>
          <InvitationCode image={this.state.image} size={0.7 * WINDOW} />
          {Boolean(code) && <AppText style={styles.code}>我的邀请码：{code}</AppText>}
          <AppText style={styles.hint}>扫一扫二维码图案在{APP_NAME_STRING}加我</AppText>
        </View>
        <View style={styles.buttons}>
          <BigButton
            label="保存至相册"
            type="middle"
            backgroundColor={colors.surface}
            textColor={colors.main}
            data="save"
            onPress={this.open}
          />
          {wxEnable() && <BigButton label="分享" type="middle" data="share" onPress={this.open} />}
        </View>
      </View>
    )
  }

  renderContentView() {
    return (
      <View style={styles.page}>
        <NavBar
          leftView={this.getBackView('bgWhite')}
          titleView="我的二维码"
          backgroundColor={GROUND}
          titleColor={colors.onMain}
          statusBarIsWhite
        />
        <MultiStateView status={this.state.status} renderContentView={this.card} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: GROUND },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: w1(24) },
  card: {
    width: 0.85 * WINDOW,
    padding: 0.05 * WINDOW,
    alignItems: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.surface,
  },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: w1(12),
    marginBottom: w1(12),
    paddingHorizontal: w1(8),
  },
  code: { ...type.title, marginTop: w1(8) },
  hint: { ...type.note, marginTop: w1(6), color: colors.muted },
  buttons: { flexDirection: 'row', gap: w1(12), marginTop: w1(16) },
})
