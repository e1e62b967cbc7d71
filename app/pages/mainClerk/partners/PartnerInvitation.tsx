import { Image } from 'react-native'
import { RecruitLayer } from '../../../component/shareModule/RecruitLayer'
import { merchantName } from '../../../core/merchantTypes'
import { toast } from '../../../core/toast'
import { resizeImg, resizeImgCro } from '../../../core/utils/mediaAddress'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api } from '../api'
import { type Crop, invitationCrop } from './invitationCrop'

interface State {
  invitation: { merchantCode: string; title: string; picture: string } | null
}

/** A picture whose size cannot be read is resized like a large one. */
const pictureOf = async (address?: string) => {
  if (!address) return ''
  const crop = await new Promise<Crop | null>(done =>
    Image.getSize(
      address,
      (width, height) => done(invitationCrop(width, height)),
      () => done(null),
    ),
  )
  return crop ? resizeImgCro(address, crop, 'sw') : resizeImg(address, 500, 400, 'fill')
}

/** The panel that invites partners into an enterprise. It stands beside the `Page`. */
export class PartnerInvitation extends BaseScreen<object, State, { onBusy: (isBusy: boolean) => void }> {
  state: State = { invitation: null }

  async open(merchantCode?: string | null) {
    if (!merchantCode) return
    this.props.onBusy(true)
    const answer = await api.merchantInfo(merchantCode)
    const picture = answer.success ? await pictureOf(answer.data.bgUrls?.[0]) : ''
    this.props.onBusy(false)
    if (!answer.success) return toast(answer.message)
    this.setState({
      invitation: { merchantCode, picture, title: `${merchantName(answer.data)}诚邀您的加入！` },
    })
  }

  private close = () => this.setState({ invitation: null })

  renderContentView() {
    const { invitation } = this.state
    return <RecruitLayer {...invitation} visible={invitation !== null} role={3} onClose={this.close} />
  }
}
