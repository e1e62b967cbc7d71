import { createRef } from 'react'
import { FormPage } from '../../component/form/FormPage'
import { LoginGate } from '../../component/states/LoginGate'
import type { PickupAddressRecord } from '../../core/types/address'
import { BaseScreen } from '../../shell/BaseScreen'
import { AddressEditor } from './AddressEditor'
import { EMPTY_DRAFT } from './addressDraft'

export interface MerchantAddressAddParams {
  editorData?: PickupAddressRecord | null
  onPressSave?: (address: PickupAddressRecord) => void
}

/** Where buyers fetch the goods of an enterprise. The address goes back to the screen that asked for it. */
export default class MerchantAddressAdd extends BaseScreen<MerchantAddressAddParams> {
  private editor = createRef<AddressEditor>()

  private save = () => {
    const address = this.editor.current?.checked()
    if (!address) return
    this.params.onPressSave?.(address)
    this.exitView()
  }

  private page = () => (
    <FormPage back={this.getBackView()} title="提货地址" right={this.getPressView('确定', this.save)}>
      <AddressEditor
        ref={this.editor}
        initial={{ ...EMPTY_DRAFT, ...this.params.editorData }}
        person="发货人"
        phoneLength={11}
        mapCodes
      />
    </FormPage>
  )

  renderContentView() {
    return <LoginGate view={this.page} />
  }
}
