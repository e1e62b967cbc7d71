import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { InputRow, Link, type LoadStatus, Note, Row, SECTION_WIDTH, Section } from '../../component/form/rows'
import { Page } from '../../component/layout/Page'
import { IdCardPhotoPair, type PhotoReport } from '../../component/media/IdCardPhotoPair'
import { ImageSlot } from '../../component/media/ImageSlot'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { certificationCalls } from '../../core/calls/certification'
import { ask } from '../../core/dialog'
import { emit } from '../../core/events'
import { merchantPayApi } from '../../core/merchantPayApi'
import { service } from '../../core/service'
import { isCurrent, sessionNumber } from '../../core/session'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import {
  type AgreementRecord,
  ENTERPRISE,
  PERSON,
  type SignIde,
  signStatus,
} from '../../core/types/agreement'
import { GatedScreen } from '../../shell/GatedScreen'
import { submittingText } from './agreementList'
import {
  CREDIT_CODE,
  checkDataCompletion,
  EMPTY_SIGNER,
  filledForm,
  ID_TYPES,
  identityRecord,
  type SignerForm,
} from './signerForm'

const { scanIdCard } = service(certificationCalls)

export interface ProtocolSubmitParams {
  data?: AgreementRecord
  signIde?: SignIde
}

interface State {
  status: LoadStatus
  form: SignerForm
}

const showLicenceSample = () =>
  void ask({
    title: '企业上传附件示例',
    description: '请上传营业执照原件的彩色照片：四角完整，文字和印章清晰，没有反光或遮挡。',
    buttons: [{ label: '我知道了' }],
    onDismiss: () => undefined,
  })

/** Collects the identity of an agreement's signer, a person or an enterprise. */
export default class ProtocolSubmit extends GatedScreen<ProtocolSubmitParams, State> {
  private signIde = this.params.signIde ?? PERSON
  state: State = {
    status: 'content',
    form: filledForm({ ...EMPTY_SIGNER, ...d.esignSubmitData }, this.params.data ?? {}, this.signIde),
  }
  private session?: number
  /** The platform has the data, so no copy has to stay on the phone. */
  private isKnown = false

  protected async start() {
    this.session = sessionNumber()
    const fileId = this.params.data?.fileId
    if (!fileId) return
    this.setState({ status: 'loading' })
    const load = this.signIde === PERSON ? merchantPayApi.getSignInfoPerson : merchantPayApi.getSignInfoStore
    const { success, data } = await load({ fileId })
    this.isKnown = success && Boolean(data)
    this.setState(({ form }) => ({
      status: 'content',
      form: this.isKnown ? filledForm(form, data, this.signIde) : form,
    }))
  }

  componentWillUnmount() {
    if (this.isKnown || this.session === undefined || !isCurrent(this.session)) return
    const { idcard, bankCardNumber, ...copy } = this.state.form
    save('esignSubmitData', { ...copy, inviteCode: this.params.data?.inviteCode || copy.inviteCode })
  }

  private change = (patch: Partial<SignerForm>) =>
    this.setState(({ form }) => ({ form: { ...form, ...patch } }))

  /** The portrait side fills in name, number and address. */
  private takePhoto = async (photo: PhotoReport) => {
    this.change(photo)
    if (!('idcard_back' in photo) || !photo.idcard_back) return
    this.setState({ status: 'loading' })
    const { success, message, data } = await scanIdCard(photo.idcard_back, 'face')
    this.setState({ status: 'content' })
    if (success)
      return this.change({ name: data.name ?? '', idcard: data.num ?? '', idcardAddr: data.address ?? '' })
    this.change({ name: '', idcard: '' })
    toast(message)
  }

  private submit = async () => {
    const asked = [this.state.form, this.params.data!, this.signIde] as const
    const problem = checkDataCompletion(...asked)
    if (problem) return toast(problem)
    this.setState({ status: 'loading' })
    const send =
      this.signIde === PERSON
        ? merchantPayApi.personCreatedOrChangeFlow
        : merchantPayApi.storeCreatedOrChangeFlow
    const { success, message } = await send({ ...identityRecord(...asked), userId: d.user?.id })
    this.setState({ status: 'content' })
    if (!success) return toast(message)
    this.isKnown = true
    save('esignSubmitData', null)
    emit('protocolSignReload')
    this.whenOnTop(() => this.changeViewAuto('ProtocolSubmitAudit'))
  }

  private chooseIdType = () => {
    const buttons = Object.entries(ID_TYPES).map(([idType, label]) => ({
      label,
      onPress: () => this.change({ idType }),
    }))
    ask({ sheet: true, buttons, onDismiss: () => undefined })
  }

  private input(label: string, field: keyof SignerForm, placeholder = `请输入${label}`) {
    const isNumber = field === 'phone' || field === 'inviteCode' || field === 'bankCardNumber'
    return (
      <InputRow
        label={label}
        mark={field !== 'inviteCode' && <Note color={colors.danger}>*</Note>}
        placeholder={placeholder}
        keyboardType={isNumber ? 'numeric' : 'default'}
        value={this.state.form[field]}
        onChangeText={text => this.change({ [field]: text })}
      />
    )
  }

  private renderIdentity({ inviteCode }: AgreementRecord) {
    const invite = inviteCode ? <Row label="邀请码" value={inviteCode} /> : this.input('邀请码', 'inviteCode')
    if (this.signIde === PERSON) {
      return (
        <Section>
          {this.input('姓名', 'name')}
          {invite}
          {this.input('身份证号', 'idcard')}
          {this.input('身份证地址', 'idcardAddr', '身份证地址')}
          {this.input('手机号', 'phone')}
        </Section>
      )
    }
    const idName = this.state.form.idType === CREDIT_CODE ? ID_TYPES[CREDIT_CODE] : ID_TYPES.CRED_ORG_REGCODE
    return (
      <Section>
        {this.input('企业名称', 'storeName')}
        {this.input('企业地址', 'storeAddr')}
        <Row label="证件类型" value={idName} onPress={this.chooseIdType} />
        {this.input('证件号', 'storeIdNumber', `请输入${idName}`)}
        {this.input('法人姓名', 'name')}
        {this.input('法人证件号', 'idcard')}
        {this.input('手机号', 'phone')}
        {invite}
      </Section>
    )
  }

  renderContentView() {
    const { data } = this.params
    const { idcard_front, idcard_back, license } = this.state.form
    if (!data) return <Page title="身份认证" back={this.getBackView()} />
    const isRefused =
      data.signStatus === signStatus.refused && data.signIde === this.signIde && Boolean(data.auditMemo)
    return (
      <FormPage title="身份认证" back={this.getBackView()} status={this.state.status}>
        <AppText style={styles.header}>{submittingText(data.fileName)}</AppText>
        {isRefused && (
          <AppText
            style={[styles.header, { color: colors.danger }]}
          >{`审核不通过：${data.auditMemo}`}</AppText>
        )}
        {this.renderIdentity(data)}
        {data.type === 'region' && (
          <Section>
            {this.input('开户名', 'bankOpenName')}
            {this.input('开户行', 'bankName')}
            {this.input('银行卡号', 'bankCardNumber')}
            {this.input('电子邮箱', 'email')}
          </Section>
        )}
        <Section title="身份证">
          <IdCardPhotoPair
            portraitFirst
            width={SECTION_WIDTH}
            {...{ idcard_front, idcard_back }}
            onSetStateFunc={this.takePhoto}
          />
        </Section>
        {this.signIde === ENTERPRISE && (
          <Section title="营业执照" right={<Link label="示例" onPress={showLicenceSample} />}>
            <ImageSlot
              label="上传营业执照"
              width={SECTION_WIDTH}
              address={license}
              onChange={address => this.change({ license: address })}
            />
          </Section>
        )}
        <BigButton label="下一步" onPress={this.submit} />
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  header: { ...type.body, textAlign: 'center' },
})
