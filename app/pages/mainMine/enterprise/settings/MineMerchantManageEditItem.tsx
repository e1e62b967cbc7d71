import { gated } from '../../../../component/states/LoginGate'
import { useScreen } from '../../../../core/hooks/useScreen'
import {
  type ItemEditorParams,
  ItemForm,
  phonesOf,
} from '../../../../merchantCheckin/editors/MerchantInfoItemEditor'

/** The item editor for openers that check and save the text themselves, whatever the item is. */
export default gated(function MineMerchantManageEditItem(params: ItemEditorParams) {
  const { exitView } = useScreen()
  const save = (text: string) => {
    if (!params.onPress) return
    params.onPress(params.type === 'phone' ? phonesOf(text).filter(Boolean).join() : text)
    exitView()
  }
  return <ItemForm {...params} onSave={save} />
})
