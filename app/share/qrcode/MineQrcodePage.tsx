import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { w1, w2 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { APP_NAME_STRING } from '../../core/appConstants'
import { shareCalls } from '../../core/calls/share'
import { useAnswer } from '../../core/hooks/useAnswer'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { wxEnable } from '../../core/share/wxEnable'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { toSource } from '../../core/utils/mediaAddress'
import { FramedImage } from './FramedImage'
import { InvitationCode } from './InvitationCode'
import { InvitationPerson } from './InvitationPerson'

const WINDOW = w2(375)
const groundColor = '#1B2547'

const { wechatInviteQrcode } = service({ wechatInviteQrcode: shareCalls.wechatInviteQrcode })

/** The user's own code, by which others come to the platform. */
export default function MineQrcodePage() {
  const code = useAnswer(() => wechatInviteQrcode(d.user?.code ?? ''))
  const image = code.data ?? null
  /** Without its code the picture is of no use. */
  const openPicture = (operate: 'save' | 'share') => {
    if (image) return openView('MineQrcodePicture', { image, operate })
    toast('二维码不存在', LONG)
    code.reload()
  }

  const renderCard = () => (
    <View style={styles.middle}>
      <View style={styles.card}>
        <View style={styles.person}>
          <FramedImage source={toSource(d.user?.headimg)} />
          <InvitationPerson nameSize={18} color={colors.black} placeColor={colors.muted} />
        </View>
        <InvitationCode image={image} size={0.7 * WINDOW} />
        {Boolean(d.user?.code) && <AppText style={styles.code}>我的邀请码：{d.user?.code}</AppText>}
        <AppText style={styles.hint}>扫一扫二维码图案在{APP_NAME_STRING}加我</AppText>
      </View>
      <View style={styles.buttons}>
        <BigButton
          label="保存至相册"
          type="middle"
          backgroundColor={colors.surface}
          textColor={colors.main}
          data="save"
          onPress={openPicture}
        />
        {wxEnable() && <BigButton label="分享" type="middle" data="share" onPress={openPicture} />}
      </View>
    </View>
  )

  return (
    <View style={styles.page}>
      <NavBar
        leftView={<BackButton white />}
        titleView="我的二维码"
        backgroundColor={groundColor}
        titleColor={colors.onMain}
        statusBarIsWhite
      />
      {/* Without a code the card still shows the rest. */}
      <MultiStateView
        status={code.status === 'init' ? 'loading' : 'content'}
        renderContentView={renderCard}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: groundColor },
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
