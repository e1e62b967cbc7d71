import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { InputRow, Link, Note, Row, SECTION_WIDTH, Section } from '../../component/form/rows'
import { Page } from '../../component/layout/Page'
import { IdCardPhotoPair, type PhotoReport } from '../../component/media/IdCardPhotoPair'
import { ImageSlot } from '../../component/media/ImageSlot'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { isLost } from '../../core/answer'
import { certificationCalls } from '../../core/calls/certification'
import { ask } from '../../core/dialog'
import { emit } from '../../core/events'
import { useAppState, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { merchantPayApi } from '../../core/merchantPayApi'
import { changeViewAuto } from '../../core/routing/open'
import { service } from '../../core/service'
import { isCurrent, sessionNumber } from '../../core/session'
import { d, save, saveOrHold } from '../../core/state'
import { toast } from '../../core/toast'
import {
  type AgreementRecord,
  ENTERPRISE,
  PERSON,
  type SignIde,
  signStatus,
} from '../../core/types/agreement'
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

const showLicenceSample = () =>
  void ask({
    title: '企业上传附件示例',
    description: '请上传营业执照原件的彩色照片：四角完整，文字和印章清晰，没有反光或遮挡。',
    buttons: [{ label: '我知道了' }],
    onDismiss: () => undefined,
  })

const NUMBERS: (keyof SignerForm)[] = ['phone', 'inviteCode', 'bankCardNumber']

interface FieldRowProps {
  form: SignerForm
  onChange: (patch: Partial<SignerForm>) => void
  label: string
  field: keyof SignerForm
  placeholder?: string
}

function FieldRow({ form, onChange, label, field, placeholder = `请输入${label}` }: FieldRowProps) {
  return (
    <InputRow
      label={label}
      mark={field !== 'inviteCode' && <Note color={colors.danger}>*</Note>}
      placeholder={placeholder}
      isPhone={field === 'phone'}
      keyboardType={NUMBERS.includes(field) ? 'numeric' : 'default'}
      value={form[field]}
      onChangeText={text => onChange({ [field]: text })}
    />
  )
}

interface IdentityProps extends Pick<FieldRowProps, 'form' | 'onChange'> {
  signIde: SignIde
  /** A code that comes with the agreement. The user cannot change it. */
  inviteCode?: string
}

/** Who signs: a person, or an enterprise with its legal representative. */
function IdentityRows({ signIde, inviteCode, ...row }: IdentityProps) {
  const invite = inviteCode ? (
    <Row label="邀请码" value={inviteCode} />
  ) : (
    <FieldRow {...row} label="邀请码" field="inviteCode" />
  )
  if (signIde === PERSON) {
    return (
      <Section>
        <FieldRow {...row} label="姓名" field="name" />
        {invite}
        <FieldRow {...row} label="身份证号" field="idcard" />
        <FieldRow {...row} label="身份证地址" field="idcardAddr" placeholder="身份证地址" />
        <FieldRow {...row} label="手机号" field="phone" />
      </Section>
    )
  }
  const idName = row.form.idType === CREDIT_CODE ? ID_TYPES[CREDIT_CODE] : ID_TYPES.CRED_ORG_REGCODE
  const chooseIdType = () => {
    const buttons = Object.entries(ID_TYPES).map(([idType, label]) => ({
      label,
      onPress: () => row.onChange({ idType }),
    }))
    ask({ sheet: true, buttons, onDismiss: () => undefined })
  }
  return (
    <Section>
      <FieldRow {...row} label="企业名称" field="storeName" />
      <FieldRow {...row} label="企业地址" field="storeAddr" />
      <Row label="证件类型" value={idName} onPress={chooseIdType} />
      <FieldRow {...row} label="证件号" field="storeIdNumber" placeholder={`请输入${idName}`} />
      <FieldRow {...row} label="法人姓名" field="name" />
      <FieldRow {...row} label="法人证件号" field="idcard" />
      <FieldRow {...row} label="手机号" field="phone" />
      {invite}
    </Section>
  )
}

/** The form, which is kept on the phone for the next visit until the platform has it. Identity and card number are left out. */
const useSignerForm = (data: AgreementRecord | undefined, signIde: SignIde) => {
  const [form, setForm] = useState(() =>
    filledForm({ ...EMPTY_SIGNER, ...d.esignSubmitData }, data ?? {}, signIde),
  )
  const [session] = useState(sessionNumber)
  /** The platform has the data, so no copy has to stay on the phone. */
  const isKnown = useRef(false)
  const keep = () => {
    if (isKnown.current || !isCurrent(session)) return
    const { idcard, bankCardNumber, ...copy } = form
    saveOrHold('esignSubmitData', { ...copy, inviteCode: data?.inviteCode || copy.inviteCode })
  }
  useUnmount(keep)
  // Android may end an app in the background without a word.
  useAppState('background', keep)
  return { form, setForm, isKnown }
}

/** Collects the identity of an agreement's signer, a person or an enterprise. */
export default gated(function ProtocolSubmit({ data, signIde = PERSON }: ProtocolSubmitParams) {
  const { whenOnTop } = useScreen()
  const { status, during } = useLoading()
  const { form, setForm, isKnown } = useSignerForm(data, signIde)
  const [hasFailed, setFailed] = useState(false)
  const change = (patch: Partial<SignerForm>) => setForm(now => ({ ...now, ...patch }))
  const row = { form, onChange: change }

  const load = async () => {
    const fileId = data?.fileId
    if (!fileId) return
    const find = signIde === PERSON ? merchantPayApi.getSignInfoPerson : merchantPayApi.getSignInfoStore
    const known = await during(find({ fileId }))
    // A refusal means that the platform knows nothing of the signer.
    setFailed(isLost(known))
    isKnown.current = known.success && Boolean(known.data)
    if (isKnown.current) setForm(now => filledForm(now, known.data, signIde))
  }
  useMount(load)

  /** The portrait side fills in name, number and address. */
  const takePhoto = async (photo: PhotoReport) => {
    change(photo)
    if (!('idcard_back' in photo) || !photo.idcard_back) return
    const scan = await during(scanIdCard(photo.idcard_back, 'face'))
    if (scan.success) {
      const { name, num, address } = scan.data
      return change({ name: name ?? '', idcard: num ?? '', idcardAddr: address ?? '' })
    }
    change({ name: '', idcard: '' })
    toast(scan.message)
  }

  /** The platform may have taken the data although its answer was lost. */
  const isHandedIn = async () => {
    const answer = await during(merchantPayApi.getAgreementDetail({ fileId: data!.fileId }))
    return answer.success && answer.data.signStatus === signStatus.auditing
  }

  const submit = async () => {
    const asked = [form, data!, signIde] as const
    const problem = checkDataCompletion(...asked)
    if (problem) return toast(problem)
    const send =
      signIde === PERSON ? merchantPayApi.personCreatedOrChangeFlow : merchantPayApi.storeCreatedOrChangeFlow
    const { success, message } = await during(send({ ...identityRecord(...asked), userId: d.user?.id }))
    if (!success && !(await isHandedIn())) return toast(message)
    isKnown.current = true
    save('esignSubmitData', null)
    emit('protocolSignReload')
    whenOnTop(() => changeViewAuto('ProtocolSubmitAudit'))
  }

  if (!data) return <Page title="身份认证" back />
  const { idcard_front, idcard_back, license } = form
  const isRefused =
    data.signStatus === signStatus.refused && data.signIde === signIde && Boolean(data.auditMemo)
  return (
    <FormPage
      title="身份认证"
      back
      status={hasFailed && status === 'content' ? 'error' : status}
      onRetry={load}
    >
      <AppText style={styles.header}>{submittingText(data.fileName)}</AppText>
      {isRefused && (
        <AppText style={[styles.header, { color: colors.danger }]}>{`审核不通过：${data.auditMemo}`}</AppText>
      )}
      <IdentityRows {...row} signIde={signIde} inviteCode={data.inviteCode} />
      {data.type === 'region' && (
        <Section>
          <FieldRow {...row} label="开户名" field="bankOpenName" />
          <FieldRow {...row} label="开户行" field="bankName" />
          <FieldRow {...row} label="银行卡号" field="bankCardNumber" />
          <FieldRow {...row} label="电子邮箱" field="email" />
        </Section>
      )}
      <Section title="身份证">
        <IdCardPhotoPair
          portraitFirst
          width={SECTION_WIDTH}
          idcard_front={idcard_front}
          idcard_back={idcard_back}
          onSetStateFunc={takePhoto}
        />
      </Section>
      {signIde === ENTERPRISE && (
        <Section title="营业执照" right={<Link label="示例" onPress={showLicenceSample} />}>
          <ImageSlot
            label="上传营业执照"
            width={SECTION_WIDTH}
            address={license}
            onChange={address => change({ license: address })}
          />
        </Section>
      )}
      <BigButton label="下一步" onPress={submit} />
    </FormPage>
  )
})

const styles = StyleSheet.create({
  header: { ...type.body, textAlign: 'center' },
})
