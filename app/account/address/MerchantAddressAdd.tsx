import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { gated } from '../../component/states/LoginGate'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useFields } from '../../core/hooks/useFields'
import { useLoading } from '../../core/hooks/useLoading'
import { useReply } from '../../core/hooks/useReply'
import type { PickupAddressRecord } from '../../core/types/address'
import { AddressEditor, isComplete } from './AddressEditor'
import { type AddressDraft, EMPTY_DRAFT, keepsPoint } from './addressDraft'
import { findPoint } from './findPoint'

export interface MerchantAddressAddParams {
  /** The address to change; a new one without it. */
  editorData?: PickupAddressRecord | null
}

/** Asks where buyers fetch the goods of an enterprise, and answers the address. */
export default gated(function MerchantAddressAdd({ editorData }: MerchantAddressAddParams) {
  const reply = useReply<'MerchantAddressAdd'>()
  const { status, during } = useLoading()
  const [draft, change] = useFields({ ...EMPTY_DRAFT, ...editorData })
  const [start] = useState(draft)
  const leave = useAskBeforeLeaving({ isEdited: draft !== start })
  /** The address to which the point belongs. */
  const [located, setLocated] = useState(draft)

  const edit = (part: Partial<AddressDraft>) => {
    change(part)
    // The point of a marked place stays right, however its street is then written.
    if (part.lng) setLocated({ ...draft, ...part, street: '' })
  }

  const save = async () => {
    if (status === 'loading' || !isComplete(draft)) return
    if (draft.lng && keepsPoint(located, draft)) return reply(draft)
    reply({ ...draft, ...(await during(findPoint(draft))) })
  }

  return (
    <FormPage
      back={leave}
      title="提货地址"
      status={status}
      right={<BarButton onPress={save}>确定</BarButton>}
    >
      <AddressEditor draft={draft} change={edit} person="发货人" phoneLength={11} mapCodes />
    </FormPage>
  )
})
