import { type ComponentProps, createRef, Fragment } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { InputRow, Row, Section } from '../../component/form/rows'
import { Divider } from '../../component/layout/Divider'
import { PageFoot } from '../../component/layout/Page'
import { AddressLocationInput } from '../../component/places/AddressLocationInput'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { GatedScreen } from '../../shell/GatedScreen'
import { InviteeAvatar } from './InviteeAvatar'
import { NETWORK_ERROR, saveInvitation, shareToFriendFinal } from './invitationCard'
import {
  EMPTY_INVITEE,
  type InviteeField,
  type InviteeForm,
  type InviteeTexts,
  inviteeRefusal,
} from './inviteeForms'

const INPUTS = {
  clerkName: { label: '姓名', maxLength: 20 },
  clerkPhone: { label: '电话', maxLength: 11, keyboardType: 'number-pad' },
  clerkWx: { label: '微信号', maxLength: 30, placeholder: '选填', autoCapitalize: 'none' },
  name: { label: '公司名称', maxLength: 100 },
  clerkPosition: { label: '职位', maxLength: 20 },
  promoterCode: { label: '邀请码', maxLength: 20, autoCapitalize: 'none' },
} satisfies Record<string, ComponentProps<typeof InputRow>>

interface State {
  status: 'content' | 'loading'
  texts: InviteeTexts
}

/** Collects an invitee's data, and sends him a card that opens the mini program with them filled in. */
export abstract class InviteeFormScreen extends GatedScreen<object, State> {
  protected abstract form: InviteeForm
  state: State = { status: 'content', texts: EMPTY_INVITEE }
  private address = createRef<AddressLocationInput>()

  protected start() {
    this.change({ promoterCode: d.user?.promoterCode ?? '' })
  }

  private change(part: Partial<InviteeTexts>) {
    this.setState(({ texts }) => ({ texts: { ...texts, ...part } }))
  }

  private btnSelectTag = () =>
    this.openView('TagListMerChant', {
      title: '经营行业',
      bIsExitViewAfterSelect: true,
      bNotOffice: true,
      select: tag => tag && this.change({ tagCode: tag.code, tagName: tag.name }),
    })

  private btnSubmit = async () => {
    const { lat, lng, addr } = this.address.current?.getData() ?? {}
    const invitee = { ...this.state.texts, lat, lng, addr }
    const refusal = inviteeRefusal(this.form, invitee)
    if (refusal) return toast(refusal)
    const { invitation, record } = this.form
    this.setState({ status: 'loading' })
    const { isSaved, path } = await saveInvitation(invitation, d.user?.promoterCode ?? '', record(invitee))
    this.setState({ status: 'content' })
    if (!isSaved) return toast(NETWORK_ERROR)
    if (await shareToFriendFinal(invitation, path)) this.whenOnTop(this.exitView)
  }

  private renderField(field: Exclude<InviteeField, 'address'>) {
    const { texts } = this.state
    if (field === 'clerkHeadimg')
      return <InviteeAvatar address={texts[field]} onChange={clerkHeadimg => this.change({ clerkHeadimg })} />
    if (field === 'tagCode')
      return <Row label="经营行业" value={texts.tagName} placeholder="请选择" onPress={this.btnSelectTag} />
    return (
      <InputRow
        {...INPUTS[field]}
        value={texts[field]}
        onChangeText={text => this.change({ [field]: text })}
      />
    )
  }

  renderContentView() {
    const { title, fields } = this.form
    return (
      <FormPage
        back={this.getBackView()}
        title={title}
        status={this.state.status}
        foot={
          <PageFoot>
            <BigButton label="发送邀请" onPress={this.btnSubmit} />
          </PageFoot>
        }
      >
        <Section title="受邀人资料">
          {fields
            .filter(field => field !== 'address')
            .map((field, place) => (
              <Fragment key={field}>
                {place > 0 && <Divider />}
                {this.renderField(field)}
              </Fragment>
            ))}
        </Section>
        {fields.includes('address') && (
          <Section>
            <AddressLocationInput ref={this.address} />
          </Section>
        )}
      </FormPage>
    )
  }
}
