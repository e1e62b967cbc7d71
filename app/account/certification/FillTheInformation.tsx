import { useState } from 'react'
import { CertificatePhotoPanel } from './CertificatePhotoPanel'
import { CertificationForm } from './CertificationForm'
import { CertificationSection, Line } from './CertificationSection'
import {
  arePhotosChanged,
  endOfValidity,
  hasNewPhoto,
  identityItem,
  identityOf,
  isIdNumber,
} from './identity'
import { isLicenceChanged, licenceItem, licencePictures } from './licence'
import { passes } from './passes'
import { useCertification } from './useCertification'

/** Certifies a person, and his business licence if he has one. */
export default function FillTheInformation() {
  const [pictures, setPictures] = useState(licencePictures())
  const { page, records, identity, setIdentity, changePhoto, submit } = useCertification(found => {
    setIdentity(identityOf(found.idCard))
    setPictures(licencePictures(found.license))
  })
  const { idCard, license } = records

  const send = () => {
    const { front, back, name, number, isRead } = identity
    const isNewCard = arePhotosChanged(identity, idCard)
    const isNewLicence = isLicenceChanged(pictures, license)
    const isComplete = passes([
      [isRead && back, '身份证未检测成功'],
      [name, '未检测到姓名，请重新上传身份证反面照'],
      [number, '未检测到证件号码，请重新上传身份证反面照'],
      [isIdNumber(number), '身份证号码格式不合法，请重新上传身份证反面照'],
      [front, '请上传正面照(国徽面)'],
      [back, '请上传反面照(人像面)'],
      [!pictures.authorization || pictures.license, '请上传营业执照'],
      [isNewCard || isNewLicence, '你当前没有任何修改'],
    ])
    if (!isComplete) return
    submit({
      items: [isNewCard && 'idCard', isNewLicence && 'license'].filter(Boolean).join(),
      idCard: isNewCard ? identityItem(identity) : undefined,
      license: isNewLicence ? licenceItem(pictures) : undefined,
    })
  }

  return (
    <CertificationForm
      title="身份认证"
      page={page}
      label={idCard || license ? '重新提交审核' : '身份认证'}
      isEdited={hasNewPhoto(identity, idCard) || isLicenceChanged(pictures, license)}
      onSubmit={send}
    >
      <CertificationSection>
        <Line label="姓名" value={identity.name} last />
      </CertificationSection>
      <CertificationSection>
        <Line label="证件类型" value="身份证" />
        <Line label="证件号码" value={identity.number} />
        <Line label="有效期起始" value={identity.start} />
        <Line label="有效期结束" value={endOfValidity(identity)} last />
      </CertificationSection>
      <CertificatePhotoPanel
        identity={identity}
        pictures={pictures}
        idCardRecord={idCard}
        licenseRecord={license}
        onChange={report => {
          if ('license' in report) setPictures(now => ({ ...now, license: report.license }))
          else changePhoto(report)
        }}
      />
    </CertificationForm>
  )
}
