import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Press } from '../../component/buttons/Press'
import { AppLogo } from '../../component/graphics/AppLogo'
import { QRCode } from '../../component/graphics/QRCode'
import { Page } from '../../component/layout/Page'
import { CapturedView } from '../../component/media/CapturedView'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { APP_NAME_STRING, minCode_promoter } from '../../core/appConstants'
import { shareCalls } from '../../core/calls/share'
import { copyText } from '../../core/copyText'
import { useAnswer } from '../../core/hooks/useAnswer'
import type { Capturable } from '../../core/native/types'
import { service } from '../../core/service'
import { saveView } from '../../core/share/viewPictures'
import { wxEnable } from '../../core/share/wxEnable'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { getBatchShare } from '../../core/utils/batchShare'
import { ViewShareSheet, type ViewShareSheetHandle } from '../../share/qrcode/ViewShareSheet'
import { common } from '../parts'

const { getBatchId } = service({ getBatchId: shareCalls.getBatchId })

export interface AgentInviteParams {
  /** The promoter code under which people join. */
  data?: string
  /** Who invites on its owner's behalf. */
  fromId?: string
}

const CODE_SIZE = w1(225)

/** The code card with which people apply to become promoters. */
export default gated(function MineAgentInvite({ data, fromId = '' }: AgentInviteParams) {
  const view = useRef<Capturable>(null)
  const sheet = useRef<ViewShareSheetHandle>(null)
  const batch = useAnswer(() =>
    getBatchId({
      user: d.user?.code,
      code: data,
      fromId,
      key: 'becomePromoters',
      batchShare: getBatchShare({ userId: d.user?.id }),
    }),
  )
  const address = batch.data ? `${minCode_promoter}?batchId=${batch.data}` : ''
  const copyCode = () => copyText(data, '已复制邀请码！')
  /** Without its code the picture is of no use. */
  const withCode = (use: () => unknown) => () => {
    if (address) return use()
    toast('二维码不存在', LONG)
    if (batch.status !== 'init') batch.reload()
  }
  const saveImage = withCode(() => saveView(view, { format: 'png', quality: 1 }, '二维码图片成功保存至相册'))
  const share = withCode(() => sheet.current?.share(view))

  return (
    <Page
      back
      title="推广员邀请"
      right={data && <BarButton onPress={copyCode}>复制邀请码</BarButton>}
      contentStyle={styles.content}
    >
      <View style={styles.corners}>
        <CapturedView ref={view} style={styles.card}>
          <View testID={address ? 'invitationCode' : undefined} style={styles.code}>
            {Boolean(address) && <QRCode value={address} size={CODE_SIZE} />}
            <View style={styles.logo}>
              <AppLogo size={w1(40)} />
            </View>
          </View>
          <AppText style={type.title}>{`我的邀请码：${data ?? ''}`}</AppText>
          <AppText style={common.note}>{`${APP_NAME_STRING}扫一扫成为推广员`}</AppText>
        </CapturedView>
      </View>
      <View style={common.row}>
        <Press onPress={saveImage} style={styles.button}>
          <AppText style={type.body}>保存至相册</AppText>
        </Press>
        {wxEnable() && (
          <Press onPress={share} style={[styles.button, { backgroundColor: colors.main }]}>
            <AppText style={[type.body, { color: colors.onMain }]}>分享</AppText>
          </Press>
        )}
      </View>
      <ViewShareSheet ref={sheet} />
    </Page>
  )
})

const styles = StyleSheet.create({
  content: { paddingVertical: w1(30), paddingHorizontal: w1(40), gap: w1(20) },
  corners: { borderRadius: radius.card, overflow: 'hidden' },
  card: { alignItems: 'center', padding: w1(30), gap: w1(6), backgroundColor: colors.surface },
  code: {
    width: CODE_SIZE,
    height: CODE_SIZE,
    marginBottom: w1(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  logo: { position: 'absolute', padding: w1(3), borderRadius: radius.card, backgroundColor: colors.surface },
  button: {
    flex: 1,
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
})
