import { createRef } from 'react'
import type { View } from 'react-native'
import { miniProgramCode } from '../../core/share/miniProgramCode'
import { sendView } from '../../core/share/viewPictures'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { getBatchShare } from '../../core/utils/batchShare'
import { BaseScreen } from '../../shell/BaseScreen'
import { fallbackScene, type Invitation, invitationRecord } from './invitations'

interface State {
  status: 'content' | 'loading'
  /** The address of the code's picture. */
  qrCode: string
  showShare: boolean
  /** Of a poster that has to fit its area. */
  scale: number
}

/** A poster that can be saved or sent. One with an `invitation` carries the user's mini-program code for it. */
export class PosterScreen<P extends object = object> extends BaseScreen<P, State> {
  state: State = { status: 'content', qrCode: '', showShare: false, scale: 0.8 }
  protected invitation?: Invitation
  protected qrView = createRef<View>()

  componentDidMount() {
    this.loadQrcCode()
  }

  protected loadQrcCode = async () => {
    const { invitation } = this
    const { user } = d
    if (!invitation || !user?.code || !user.promoterCode) return
    const inviter = { code: user.code, promoterCode: user.promoterCode }
    this.setState({ status: 'loading' })
    const code = await this.latest(
      miniProgramCode({
        appId: invitation.appId,
        page: invitation.page,
        merchantCode: null,
        record: invitationRecord(invitation, inviter, getBatchShare({ userId: user.id })),
        scene: fallbackScene(invitation, inviter),
        alwaysFallBack: true,
      }),
    )
    if (!code) return
    this.setState({ status: 'content', qrCode: code.image })
    if (!code.image) toast('获取二维码失败！')
  }

  protected openSheet = () => this.setState({ showShare: true })
  protected closeSheet = () => this.setState({ showShare: false })

  /** Sends the poster's picture to Moments for the channel "PYQ", else into a chat. */
  protected sendPoster = (channel: string) => {
    this.closeSheet()
    sendView(channel === 'PYQ' ? 'timeline' : 'session', this.qrView)
  }
}
