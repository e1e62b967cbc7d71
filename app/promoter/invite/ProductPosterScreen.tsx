import Share2 from 'lucide-react-native/icons/share-2'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Page } from '../../component/layout/Page'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { ShareSheetView } from '../../component/shareModule/ShareSheetView'
import { friend, moments, poster, type ShareTarget } from '../../component/shareModule/shareTargets'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { common } from '../parts'
import { NETWORK_ERROR, saveInvitation, shareToFriendFinal } from './invitationCard'
import type { Invitation } from './invitations'
import { PosterScreen } from './PosterScreen'

export interface ProductPosterLook {
  title: string
  /** The grey line beside the code. */
  hint: string
  /** In design units. */
  height: number
  /** Where 一键邀请 leads. */
  form: 'PromoterInviteInfo365' | 'PromoterInviteInfoExclusive'
}

const TARGETS: ShareTarget<string>[] = [
  friend,
  poster,
  moments,
  { ...friend, channel: 'form', label: '一键邀请' },
]

/** The poster that invites somebody to open a product of the platform. */
export abstract class ProductPosterScreen extends PosterScreen {
  protected abstract invitation: Invitation
  protected abstract look: ProductPosterLook

  private async shareFriend() {
    const promoterCode = d.user?.promoterCode
    if (!promoterCode) return
    this.setState({ status: 'loading' })
    const { isSaved, path } = await saveInvitation(this.invitation, promoterCode)
    this.setState({ status: 'content' })
    if (isSaved) shareToFriendFinal(this.invitation, path)
    else toast(NETWORK_ERROR)
  }

  private share = (channel: string) => {
    if (channel === friend.channel) return this.shareFriend()
    if (channel !== 'form') return this.state.qrCode ? this.sendPoster(channel) : toast('二维码不存在', LONG)
    this.closeSheet()
    this.openView(this.look.form)
  }

  renderContentView() {
    const { status, qrCode, showShare } = this.state
    const { title, hint, height } = this.look
    const right = (
      <BarButton guard={2000} label="分享" onPress={this.openSheet}>
        <Share2 size={w1(21)} color={colors.text} />
      </BarButton>
    )
    return (
      <>
        <Page back={this.getBackView()} title={title} right={right} status={status}>
          {/* No button role: the empty code box is a button of its own. */}
          <Press accessibilityRole="none" activeOpacity={1} onPress={this.openSheet}>
            <View ref={this.qrView} collapsable={false}>
              <NetImage source={this.invitation.ground} width={w1(375)} height={w1(height)} />
              <View style={styles.caption}>
                <Press onPress={qrCode ? null : this.loadQrcCode} style={styles.codeBox}>
                  {qrCode ? (
                    <NetImage source={qrCode} width={w1(72)} height={w1(72)} borderRadius={radius.tag} />
                  ) : (
                    <AppText style={common.note}>二维码为空</AppText>
                  )}
                </Press>
                <View style={styles.texts}>
                  <AppText numberOfLines={2} style={type.strong}>
                    {(d.user?.nickname ?? '') + this.invitation.title}
                  </AppText>
                  <AppText style={common.note}>{hint}</AppText>
                </View>
              </View>
            </View>
          </Press>
        </Page>
        <BottomPopup visible={showShare} onClose={this.closeSheet}>
          <ShareSheetView
            floating
            header={<AppText style={type.strong}>分享至</AppText>}
            targets={TARGETS}
            onChannel={this.share}
            onCancel={this.closeSheet}
          />
        </BottomPopup>
      </>
    )
  }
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
