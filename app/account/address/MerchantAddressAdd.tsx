import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { gated } from '../../component/states/LoginGate'
import { useFields } from '../../core/hooks/useFields'
import { useReply } from '../../core/hooks/useReply'
import type { PickupAddressRecord } from '../../core/types/address'
import { AddressEditor, isComplete } from './AddressEditor'
import { EMPTY_DRAFT } from './addressDraft'

export interface MerchantAddressAddParams {
  /** The address to change; a new one without it. */
  editorData?: PickupAddressRecord | null
}

/** Asks where buyers fetch the goods of an enterprise, and answers the address. */
export default gated(function MerchantAddressAdd({ editorData }: MerchantAddressAddParams) {
  const reply = useReply<'MerchantAddressAdd'>()
  const [draft, change] = useFields({ ...EMPTY_DRAFT, ...editorData })

  const save = () => {
    if (isComplete(draft)) reply(draft)
  }

  return (
    <FormPage back title="提货地址" right={<BarButton onPress={save}>确定</BarButton>}>
      <AddressEditor draft={draft} change={change} person="发货人" phoneLength={11} mapCodes />
    </FormPage>
  )
})
