import { InputRow, Row, Section } from '../../component/form/rows'
import { openFor } from '../../core/routing/openFor'
import type { AuditedEnterprise } from '../../core/types/enterprise'
import type { Applicant } from '../apply/applicant'
import { AuditMark } from './AuditMark'
import { MerchantHeadimgUpload } from './MerchantHeadimgUpload'
import type { Materials } from './materialRules'

/** The props of a block, which edits some of a form's values and shows the audit marks of `record`. */
export interface BlockProps<Values> {
  checkinType: string
  values: Values
  record?: AuditedEnterprise | null
  onChange: (patch: Partial<Values>) => void
}

/** The names and the industry. */
export function NameRows({
  checkinType,
  values,
  record,
  onChange,
}: BlockProps<Pick<Applicant, 'name' | 'shortName' | 'tagCode' | 'tagName'>>) {
  const { nameAudit, nameReason, shortNameAudit, shortNameReason } = record ?? {}
  const editNames = async () => {
    const names = await openFor('MerchantEnterInputName', {
      // Only who applies for a smart card is not asked for a short name.
      checkinType: record ? undefined : checkinType,
      nameAudit,
      nameReason,
      shortNameAudit,
      shortNameReason,
      name: values.name,
      shortName: values.shortName,
    })
    if (names) onChange(names)
  }
  const chooseIndustry = async () => {
    const isOffice = checkinType === 'official'
    const tag = await openFor('TagListMerChant', {
      title: '经营行业',
      bOnlyOffice: isOffice,
      bNotOffice: !isOffice,
    })
    if (tag) onChange({ tagCode: tag.code, tagName: tag.name })
  }
  return (
    <>
      <Row
        label={checkinType === '365' ? '公司名称' : '企业名称'}
        value={values.name}
        placeholder="请填写"
        mark={<AuditMark record={record} item="name" />}
        onPress={editNames}
      />
      <Row
        label="经营行业"
        value={values.tagName}
        placeholder="请选择"
        mark={<AuditMark record={record} item="tagCode" />}
        onPress={chooseIndustry}
      />
    </>
  )
}

export function MerchantInchargeInput({
  values,
  record,
  onChange,
}: BlockProps<Pick<Applicant, 'incharge' | 'inchargePhone'>>) {
  return (
    <Section title="负责人">
      <InputRow
        label="负责人姓名"
        maxLength={30}
        mark={<AuditMark record={record} item="incharge" />}
        value={values.incharge}
        onChangeText={incharge => onChange({ incharge })}
      />
      <InputRow
        label="负责人电话"
        maxLength={11}
        isPhone
        keyboardType="phone-pad"
        mark={<AuditMark record={record} item="inchargePhone" />}
        value={values.inchargePhone}
        onChangeText={inchargePhone => onChange({ inchargePhone })}
      />
    </Section>
  )
}

export function MerchantBasicInfoInput(block: BlockProps<Materials>) {
  const { values, record, onChange } = block
  const editIntro = async () => {
    const intro = await openFor('MerchantInfoItemEditor', { type: 'intro', data: values.intro })
    if (intro !== null) onChange({ intro })
  }
  return (
    <Section title="基本信息">
      <MerchantHeadimgUpload
        address={values.headimg}
        mark={<AuditMark record={record} item="headimg" />}
        onChange={headimg => onChange({ headimg })}
      />
      <NameRows {...block} />
      <InputRow
        label="联系电话"
        maxLength={20}
        isPhone
        keyboardType="phone-pad"
        mark={<AuditMark record={record} item="phone" />}
        value={values.phone}
        onChangeText={phone => onChange({ phone })}
      />
      <Row
        label="企业介绍"
        value={values.intro}
        placeholder="请填写"
        mark={<AuditMark record={record} item="intro" />}
        onPress={editIntro}
      />
    </Section>
  )
}
