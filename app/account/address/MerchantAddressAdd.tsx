import { useRef } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { gated } from '../../component/states/LoginGate'
import { useScreen } from '../../core/hooks/useScreen'
import type { PickupAddressRecord } from '../../core/types/address'
import { AddressEditor, type AddressEditorHandle } from './AddressEditor'
import { EMPTY_DRAFT } from './addressDraft'

export interface MerchantAddressAddParams {
  editorData?: PickupAddressRecord | null
  onPressSave?: (address: PickupAddressRecord) => void
}

/** Where buyers fetch the goods of an enterprise. The address goes back to the screen that asked for it. */
export default gated(function MerchantAddressAdd({ editorData, onPressSave }: MerchantAddressAddParams) {
  const { exitView } = useScreen()
  const editor = useRef<AddressEditorHandle>(null)

  const save = () => {
    const address = editor.current?.checked()
    if (!address) return
    onPressSave?.(address)
    exitView()
  }

  return (
    <FormPage back title="提货地址" right={<BarButton onPress={save}>确定</BarButton>}>
      <AddressEditor
        ref={editor}
        initial={{ ...EMPTY_DRAFT, ...editorData }}
        person="发货人"
        phoneLength={11}
        mapCodes
      />
    </FormPage>
  )
})
