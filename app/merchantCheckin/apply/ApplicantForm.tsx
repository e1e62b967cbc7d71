import { Component, createRef } from 'react'
import { InputRow, Section } from '../../component/form/rows'
import { AddressLocationInput } from '../../component/places/AddressLocationInput'
import { d } from '../../core/state'
import { MerchantInchargeInput, NameRows } from '../materials/infoBlocks'
import { MerchantHeadimgUpload } from '../materials/MerchantHeadimgUpload'
import { type Applicant, EMPTY_APPLICANT, type FormPlace } from './applicant'

/** The applicant's blocks of the check-in form, which reads them with `getData`. */
export class ApplicantForm extends Component<{ checkinType: string }, Applicant> {
  state = EMPTY_APPLICANT
  private address = createRef<AddressLocationInput>()
  private change = (patch: Partial<Applicant>) => this.setState(patch as Applicant)

  getData(): Applicant & FormPlace {
    const { lat, lng, addr } = this.address.current?.getData() ?? { lat: d.lat, lng: d.lng, addr: '' }
    return { ...this.state, lat, lng, addr }
  }

  private renderInput(label: string, field: keyof Applicant, placeholder = `请填写${label}`) {
    return (
      <InputRow
        label={label}
        placeholder={placeholder}
        maxLength={30}
        keyboardType={field === 'phone' ? 'phone-pad' : 'default'}
        value={this.state[field]}
        onChangeText={text => this.change({ [field]: text })}
      />
    )
  }

  render() {
    const { checkinType } = this.props
    const block = { checkinType, values: this.state, onChange: this.change }
    return (
      <>
        {checkinType === '365' ? (
          <Section title="名片信息">
            <MerchantHeadimgUpload
              label="头像"
              address={this.state.clerkHeadimg}
              onChange={clerkHeadimg => this.change({ clerkHeadimg })}
            />
            {this.renderInput('姓名', 'clerkName')}
            {this.renderInput('电话', 'phone')}
            {this.renderInput('微信', 'clerkWx', '选填')}
            {this.renderInput('职位', 'clerkPosition')}
            <NameRows {...block} />
          </Section>
        ) : (
          <>
            <Section title="基本信息">
              <NameRows {...block} />
              {this.renderInput('联系电话', 'phone')}
            </Section>
            <MerchantInchargeInput {...block} />
          </>
        )}
        <Section>
          <AddressLocationInput ref={this.address} />
        </Section>
      </>
    )
  }
}
