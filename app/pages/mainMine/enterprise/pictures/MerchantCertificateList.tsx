import { StyleSheet } from 'react-native'
import { BigButton } from '../../../../component/buttons/BigButton'
import { FormPage } from '../../../../component/form/FormPage'
import { PageFoot } from '../../../../component/layout/Page'
import { MediaGridEditor } from '../../../../component/media/MediaGridEditor'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { enterpriseCalls } from '../../../../core/calls/enterprise'
import { auditStatusFail } from '../../../../core/checkinConstants'
import { service } from '../../../../core/service'
import { toast } from '../../../../core/toast'
import type { AuditedEnterprise, AuditState } from '../../../../core/types/enterprise'
import { openAuditStandard } from '../../../../merchantCheckin/materials/AuditMark'
import { BaseScreen } from '../../../../shell/BaseScreen'
import { saveItem } from '../settings/saveItem'
import { BESIDE_GRID, PictureCard } from './PictureCard'

const { merchantInfoAuditEvent } = service(enterpriseCalls)

const STATE_TEXTS: Record<AuditState, string> = {
  1: '证书审核通过',
  0: '证书未审核',
  2: '证书待审核',
  [-1]: '证书审核未通过',
}

const OF_COMPANY = [
  '1、营业执照地址需与添加的门店地址一致',
  '2、仅支持营业执照原件，不支持复印件',
  '3、照片需清晰、完整，露出国徽和印章',
]
const OF_PERSON = ['1、证件正反面照片需清晰,完整']

interface State {
  status: 'content' | 'loading' | 'error'
  record: AuditedEnterprise | null
  pictures: string[]
}

/** The certificate under which the enterprise is filed, with the state of its audit. */
export default class MerchantCertificateList extends BaseScreen<object, State> {
  state: State = { status: 'loading', record: null, pictures: [] }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    this.setState({ status: 'loading' })
    const answer = await this.latest(merchantInfoAuditEvent())
    if (!answer) return
    const record = answer.success ? answer.data : null
    this.setState({ status: answer.success ? 'content' : 'error', record, pictures: record?.docs ?? [] })
  }

  private save = async () => {
    const { status, pictures } = this.state
    if (status === 'loading') return
    if (!pictures.length) return toast('请上传证书')
    this.setState({ status: 'loading' })
    const isSaved = await saveItem('docs', JSON.stringify(pictures))
    this.setState({ status: 'content' })
    if (isSaved) this.exitView()
  }

  renderContentView() {
    const { status, record, pictures } = this.state
    const isCompany = (record?.nature ?? 1) === 1
    const reason = record?.docsAudit === auditStatusFail && pictures[0] ? record.docsReason : ''
    return (
      <FormPage
        title="上传证书"
        back={this.getBackView()}
        right={this.getPressView('审核标准', openAuditStandard)}
        status={status}
        onRetry={this.load}
        foot={
          <PageFoot>
            <BigButton label="保存" onPress={this.save} />
          </PageFoot>
        }
      >
        <PictureCard title={isCompany ? '营业执照备案' : '个人身份证正反面'}>
          {record && (
            <AppText style={styles.state}>
              {record.docs.length ? STATE_TEXTS[record.docsAudit] : '未上传证书'}
            </AppText>
          )}
          {Boolean(reason) && <AppText style={styles.line}>{`拒绝原因:${reason}`}</AppText>}
          <MediaGridEditor
            data={pictures}
            mediaType="image"
            off={BESIDE_GRID}
            uploadPath="merchant/album"
            onSave={list => this.setState({ pictures: list })}
          />
        </PictureCard>
        <PictureCard title="图片要求">
          {(isCompany ? OF_COMPANY : OF_PERSON).map(line => (
            <AppText key={line} style={styles.line}>
              {line}
            </AppText>
          ))}
        </PictureCard>
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  state: { ...type.body, marginHorizontal: 4, color: colors.danger },
  line: { ...type.body, marginHorizontal: 4, color: colors.muted },
})
