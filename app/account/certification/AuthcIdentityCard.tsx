import { StyleSheet } from 'react-native'
import { IdCardPhotoPair } from '../../component/media/IdCardPhotoPair'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { CertificationForm } from './CertificationForm'
import { CertificationSection, Line } from './CertificationSection'
import {
  endOfValidity,
  hasNewPhoto,
  identityItem,
  identityOf,
  isIdentityChanged,
  isIdNumber,
} from './identity'
import { passes } from './passes'
import { ReviewMark } from './ReviewMark'
import { useCertification } from './useCertification'

/** Certifies who the user is. */
export default function AuthcIdentityCard() {
  const { page, records, identity, setIdentity, changePhoto, submit } = useCertification(found =>
    setIdentity(identityOf(found.idCard)),
  )

  const send = () => {
    const { front, back, name, number } = identity
    const isComplete = passes([
      [front, '请上传身份证国徽面'],
      [back, '请上传身份证人像面'],
      [name, '未检测到姓名，请重新上传身份证人像面'],
      [number, '未检测到证件号码，请重新上传身份证人像面'],
      [isIdNumber(number), '身份证号码格式不合法，请重新上传身份证人像面'],
      [isIdentityChanged(identity, records.idCard), '你当前没有任何修改'],
    ])
    if (!isComplete) return
    submit({ items: 'idCard', idCard: identityItem(identity) })
  }

  const validity = identity.start && `${identity.start} 至 ${endOfValidity(identity)}`
  return (
    <CertificationForm
      title="实名认证"
      page={page}
      label={records.idCard ? '重新提交审核' : '提交认证'}
      isEdited={hasNewPhoto(identity, records.idCard)}
      onSubmit={send}
    >
      <CertificationSection title="上传身份证照片" right={<ReviewMark record={records.idCard} />}>
        <IdCardPhotoPair
          idcard_front={identity.front}
          idcard_back={identity.back}
          onSetStateFunc={changePhoto}
        />
        <AppText style={styles.hint}>请确保证件边框完整、文字清晰。证件信息仅用于实名认证。</AppText>
      </CertificationSection>
      <CertificationSection title="证件信息">
        <Line label="姓名" value={identity.name || '上传人像面后自动识别'} />
        <Line label="证件号码" value={identity.number || '上传人像面后自动识别'} />
        <Line label="证件有效期" value={validity || '上传国徽面后自动识别'} last />
      </CertificationSection>
    </CertificationForm>
  )
}

const styles = StyleSheet.create({
  hint: { ...type.note, padding: w1(16), color: colors.hint },
})
