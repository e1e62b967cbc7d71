import { type ComponentProps, Fragment, useRef, useState } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { InputRow, Row, Section } from '../../component/form/rows'
import { Divider } from '../../component/layout/Divider'
import { PageFoot } from '../../component/layout/Page'
import {
  AddressLocationInput,
  type AddressLocationInputHandle,
} from '../../component/places/AddressLocationInput'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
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
  clerkPhone: { label: '电话', maxLength: 11, isPhone: true, keyboardType: 'number-pad' },
  clerkWx: { label: '微信号', maxLength: 30, placeholder: '选填', autoCapitalize: 'none' },
  name: { label: '公司名称', maxLength: 100 },
  clerkPosition: { label: '职位', maxLength: 20 },
  promoterCode: { label: '邀请码', maxLength: 20, autoCapitalize: 'none' },
} satisfies Record<string, ComponentProps<typeof InputRow>>

/** Collects an invitee's data, and sends him a card that opens the mini program with them filled in. */
export function InviteeFormPage({ form }: { form: InviteeForm }) {
  const { exitView, latest } = useScreen()
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [texts, change] = useFields<InviteeTexts>({
    ...EMPTY_INVITEE,
    promoterCode: d.user?.promoterCode ?? '',
  })
  const [start] = useState(texts)
  const address = useRef<AddressLocationInputHandle>(null)
  const leave = useAskBeforeLeaving({
    isEdited: () => texts !== start || Boolean(address.current?.isEdited),
  })

  const chooseIndustry = async () => {
    const tag = await openFor('TagListMerChant', { title: '经营行业', bNotOffice: true })
    if (tag) change({ tagCode: tag.code, tagName: tag.name })
  }

  const submit = async () => {
    const { lat, lng, addr } = address.current?.getData() ?? {}
    const invitee = { ...texts, lat, lng, addr }
    const refusal = inviteeRefusal(form, invitee)
    if (refusal) return toast(refusal)
    const { invitation, record } = form
    setStatus('loading')
    const saving = saveInvitation(invitation, d.user?.promoterCode ?? '', record(invitee))
    const saved = await latest(saving)
    if (!saved) return
    setStatus('content')
    const { isSaved, path } = saved
    if (!isSaved) return toast(NETWORK_ERROR)
    if (await shareToFriendFinal(invitation, path)) exitView()
  }

  const renderField = (field: Exclude<InviteeField, 'address'>) => {
    if (field === 'clerkHeadimg')
      return <InviteeAvatar address={texts[field]} onChange={clerkHeadimg => change({ clerkHeadimg })} />
    if (field === 'tagCode')
      return <Row label="经营行业" value={texts.tagName} placeholder="请选择" onPress={chooseIndustry} />
    return (
      <InputRow {...INPUTS[field]} value={texts[field]} onChangeText={text => change({ [field]: text })} />
    )
  }

  const { title, fields } = form
  return (
    <FormPage
      back={leave}
      title={title}
      status={status}
      foot={
        <PageFoot>
          <BigButton label="发送邀请" onPress={submit} />
        </PageFoot>
      }
    >
      <Section title="受邀人资料">
        {fields
          .filter(field => field !== 'address')
          .map((field, place) => (
            <Fragment key={field}>
              {place > 0 && <Divider />}
              {renderField(field)}
            </Fragment>
          ))}
      </Section>
      {fields.includes('address') && (
        <Section>
          <AddressLocationInput ref={address} />
        </Section>
      )}
    </FormPage>
  )
}
