import { InputRow, Section } from '../../component/form/rows'
import { AddressLocationInput } from '../../component/places/AddressLocationInput'
import { useModel } from '../../core/hooks/Model'
import { type BlockProps, MerchantInchargeInput, NameRows } from '../materials/infoBlocks'
import { MerchantHeadimgUpload } from '../materials/MerchantHeadimgUpload'
import type { ApplicantFields } from './ApplicantFields'
import type { Applicant } from './applicant'

type Block = BlockProps<Applicant>

const input = (
  { values, onChange }: Block,
  label: string,
  field: keyof Applicant,
  placeholder = `请填写${label}`,
) => (
  <InputRow
    label={label}
    placeholder={placeholder}
    maxLength={30}
    isPhone={field === 'phone'}
    keyboardType={field === 'phone' ? 'phone-pad' : 'default'}
    value={values[field]}
    onChangeText={text => onChange({ [field]: text })}
  />
)

/** Asks a person for the contents of a smart card. */
function CheckinCardInfoInput(block: Block) {
  return (
    <Section title="名片信息">
      <MerchantHeadimgUpload
        label="头像"
        address={block.values.clerkHeadimg}
        onChange={clerkHeadimg => block.onChange({ clerkHeadimg })}
      />
      {input(block, '姓名', 'clerkName')}
      {input(block, '电话', 'phone')}
      {input(block, '微信', 'clerkWx', '选填')}
      {input(block, '职位', 'clerkPosition')}
      <NameRows {...block} />
    </Section>
  )
}

function CheckinBasicInfoInput(block: Block) {
  return (
    <Section title="基本信息">
      <NameRows {...block} />
      {input(block, '联系电话', 'phone')}
    </Section>
  )
}

interface Props {
  checkinType: string
  fields: ApplicantFields
}

/** The applicant's blocks of the check-in form. */
export function ApplicantForm({ checkinType, fields }: Props) {
  const [values] = useModel(fields)
  const block = { checkinType, values, onChange: (change: Partial<Applicant>) => fields.set(change) }
  return (
    <>
      {checkinType === '365' ? (
        <CheckinCardInfoInput {...block} />
      ) : (
        <>
          <CheckinBasicInfoInput {...block} />
          <MerchantInchargeInput {...block} />
        </>
      )}
      <Section>
        <AddressLocationInput ref={fields.address} />
      </Section>
    </>
  )
}
