import MerchantInfoItemEditor, { phonesOf } from '../../../../merchantCheckin/editors/MerchantInfoItemEditor'

/** The item editor for openers that check and save the text themselves, whatever the item is. */
export default class MineMerchantManageEditItem extends MerchantInfoItemEditor {
  protected hasShortName = false

  protected async save() {
    const { onPress } = this.params
    if (!onPress) return
    const { text } = this.state
    onPress(this.item === 'phone' ? phonesOf(text).filter(Boolean).join() : text)
    this.exitView()
  }
}
