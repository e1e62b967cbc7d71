import { BigButton } from '../../component/buttons/BigButton'
import { Centred, Note } from '../../component/form/rows'
import { Page, PageFoot } from '../../component/layout/Page'
import { WebFrame } from '../../component/web/WebFrame'
import { ask } from '../../core/dialog'
import { downLoadFileSaveCameraRoll } from '../../core/fileDownload/saveToAlbum'
import { merchantPayApi } from '../../core/merchantPayApi'
import { toast } from '../../core/toast'
import {
  type AgreementRecord,
  ENTERPRISE,
  PERSON,
  type SignIde,
  signStatus,
} from '../../core/types/agreement'
import { GatedScreen } from '../../shell/GatedScreen'
import { shareLink } from '../parts/shareLink'

const POLL = 5000

/** One agreement: its text and the way to sign it, or its signed document. */
export default class ProtocolDetailPage extends GatedScreen<
  { data: AgreementRecord },
  { record: AgreementRecord }
> {
  state = { record: this.params.data! }

  protected start() {
    const { record } = this.state
    this.load()
    this.listen('protocolSignReload', this.load)
    if (record.signStatus !== signStatus.signed || !record.flowId || record.fileUrl) return
    const stop = this.every(POLL, async () => {
      const { success, data: fileUrl } = await merchantPayApi.getAgreementFileUrl({ fileId: record.fileId })
      if (!success || !fileUrl) return
      stop()
      this.setState({ record: { ...this.state.record, fileUrl } })
      this.load()
    })
  }

  private load = async () => {
    const answer = await this.latest(merchantPayApi.getAgreementDetail({ fileId: this.state.record.fileId }))
    if (answer?.success) this.setState({ record: answer.data })
    else toast(answer?.message)
  }

  private chooseSigner = () => {
    const submitAs = (signIde: SignIde) => () =>
      this.openView('ProtocolSubmit', { data: this.state.record, signIde })
    const buttons = [
      { label: '个人签署', onPress: submitAs(PERSON) },
      { label: '企业签署', onPress: submitAs(ENTERPRISE) },
    ]
    ask({ sheet: true, buttons, onDismiss: () => undefined })
  }

  private renderFoot = () => {
    const { record } = this.state
    if (record.signStatus === signStatus.new || record.signStatus === signStatus.refused)
      return (
        <PageFoot>
          <BigButton label="去签署" onPress={this.chooseSigner} />
        </PageFoot>
      )
    if (record.pictureUrl)
      return (
        <PageFoot>
          <BigButton label="保存到相册" onPress={() => downLoadFileSaveCameraRoll(record.pictureUrl)} />
        </PageFoot>
      )
    const notes: Record<number, string> = {
      [signStatus.signed]: '签署文件生成中…',
      [signStatus.auditing]: '审核中',
    }
    return <Centred>{!record.fileUrl && <Note>{notes[record.signStatus] ?? ''}</Note>}</Centred>
  }

  renderContentView() {
    const { fileName, fileUrl, previewUrl } = this.state.record
    const url = fileUrl || previewUrl
    const share = fileUrl && this.getPressView('分享', () => shareLink(fileName, fileUrl))
    return (
      <Page
        title="协议详情"
        back={this.getBackView()}
        right={share || undefined}
        scroll={false}
        foot={this.renderFoot}
      >
        {Boolean(url) && <WebFrame key={url} url={url} noCache />}
      </Page>
    )
  }
}
