import Share2 from 'lucide-react-native/icons/share-2'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Page } from '../../component/layout/Page'
import { CapturedView } from '../../component/media/CapturedView'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { ShareSheetView } from '../../component/shareModule/ShareSheetView'
import {
  friend,
  moments,
  type ShareTarget,
  poster as savePoster,
} from '../../component/shareModule/shareTargets'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { common } from '../parts'
import { NETWORK_ERROR, saveInvitation, shareToFriendFinal } from './invitationCard'
import type { Invitation } from './invitations'
import { usePoster } from './usePoster'

interface Props {
  invitation: Invitation
  title: string
  /** The grey line beside the code. */
  hint: string
  /** The height of the picture in design units. */
  height: number
  /** The screen that 一键邀请 opens. */
  form: 'PromoterInviteInfo365' | 'PromoterInviteInfoExclusive'
}

const TARGETS: ShareTarget<string>[] = [
  friend,
  savePoster,
  moments,
  { ...friend, channel: 'form', label: '一键邀请' },
]

/** The poster that invites somebody to open a product of the platform. */
export function ProductPoster({ invitation, title, hint, height, form }: Props) {
  const { latest } = useScreen()
  const poster = usePoster(invitation)
  const { qrCode, setStatus, setSheetOpen } = poster
  const openSheet = () => setSheetOpen(true)
  const closeSheet = () => setSheetOpen(false)

  const shareFriend = async () => {
    const promoterCode = d.user?.promoterCode
    if (!promoterCode) return
    setStatus('loading')
    const saved = await latest(saveInvitation(invitation, promoterCode))
    if (!saved) return
    setStatus('content')
    if (saved.isSaved) shareToFriendFinal(invitation, saved.path)
    else toast(NETWORK_ERROR)
  }

  const share = (channel: string) => {
    if (channel === friend.channel) return shareFriend()
    if (channel !== 'form') return qrCode ? poster.send(channel) : toast('二维码不存在', LONG)
    closeSheet()
    openView(form)
  }

  const shareButton = (
    <BarButton guard={2000} label="分享" onPress={openSheet}>
      <Share2 size={w1(21)} color={colors.text} />
    </BarButton>
  )
  return (
    <>
      <Page back title={title} right={shareButton} status={poster.status}>
        {/* No button role: the empty code box is a button of its own. */}
        <Press accessibilityRole="none" activeOpacity={1} onPress={openSheet}>
          <CapturedView ref={poster.view}>
            <NetImage source={invitation.ground} width={w1(375)} height={w1(height)} />
            <View style={styles.caption}>
              <Press onPress={qrCode ? null : poster.loadCode} style={styles.codeBox}>
                {qrCode ? (
                  <NetImage source={qrCode} width={w1(72)} height={w1(72)} borderRadius={radius.tag} />
                ) : (
                  <AppText style={common.note}>二维码为空</AppText>
                )}
              </Press>
              <View style={styles.texts}>
                <AppText numberOfLines={2} style={type.strong}>
                  {(d.user?.nickname ?? '') + invitation.title}
                </AppText>
                <AppText style={common.note}>{hint}</AppText>
              </View>
            </View>
          </CapturedView>
        </Press>
      </Page>
      <BottomPopup visible={poster.isSheetOpen} onClose={closeSheet}>
        <ShareSheetView
          floating
          header={<AppText style={type.strong}>分享至</AppText>}
          targets={TARGETS}
          onChannel={share}
          onCancel={closeSheet}
        />
      </BottomPopup>
    </>
  )
}

const styles = StyleSheet.create({
  caption: { ...common.row, position: 'absolute', left: w1(31), bottom: w1(33), width: w1(313) },
  codeBox: {
    width: w1(72),
    height: w1(72),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: w1(6) },
})
