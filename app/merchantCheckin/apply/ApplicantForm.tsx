import { type Ref, useImperativeHandle, useRef } from 'react'
import { InputRow, Section } from '../../component/form/rows'
import {
  AddressLocationInput,
  type AddressLocationInputHandle,
} from '../../component/places/AddressLocationInput'
import { useFields } from '../../core/hooks/useFields'
import { d } from '../../core/state'
import { type BlockProps, MerchantInchargeInput, NameRows } from '../materials/infoBlocks'
import { MerchantHeadimgUpload } from '../materials/MerchantHeadimgUpload'
import { type Applicant, EMPTY_APPLICANT, type FormPlace } from './applicant'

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

export interface ApplicantFormHandle {
  getData(): Applicant & FormPlace
}

interface Props {
  checkinType: string
  ref: Ref<ApplicantFormHandle>
}

/** The applicant's blocks of the check-in form, which reads them with `getData`. */
export function ApplicantForm({ checkinType, ref }: Props) {
  const [values, onChange] = useFields(EMPTY_APPLICANT)
  const address = useRef<AddressLocationInputHandle>(null)
  useImperativeHandle(ref, () => ({
    getData() {
      const { lat, lng, addr } = address.current?.getData() ?? { lat: d.lat, lng: d.lng, addr: '' }
      return { ...values, lat, lng, addr }
    },
  }))
  const block = { checkinType, values, onChange }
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
        <AddressLocationInput ref={address} />
      </Section>
    </>
  )
}
