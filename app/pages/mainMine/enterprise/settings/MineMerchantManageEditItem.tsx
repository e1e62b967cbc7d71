import { gated } from '../../../../component/states/LoginGate'
import { useReply } from '../../../../core/hooks/useReply'
import {
  type ItemEditorParams,
  ItemForm,
  phonesOf,
} from '../../../../merchantCheckin/editors/MerchantInfoItemEditor'

export type ItemParams = Pick<ItemEditorParams, 'type' | 'data' | 'unsaved'>

/** Edits the text of one item of an enterprise. The opener checks and saves it, whatever the item is. */
export default gated(function MineMerchantManageEditItem({ type, ...texts }: ItemParams) {
  const reply = useReply<'MineMerchantManageEditItem'>()
  const save = (text: string) => reply(type === 'phone' ? phonesOf(text).filter(Boolean).join() : text)
  return <ItemForm type={type} {...texts} onSave={save} />
})
