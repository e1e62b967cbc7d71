import { createRef } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AlertDialog, type AlertDialogHandle } from '../../component/dialogs/AlertDialog'
import { Card, FormPage } from '../../component/form/FormPage'
import { SwitchRow } from '../../component/form/SwitchRow'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Answer } from '../../core/call'
import { addressCalls } from '../../core/calls/addresses'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { ShippingAddressRecord } from '../../core/types/address'
import type { Flag } from '../../core/types/basics'
import { BaseScreen } from '../../shell/BaseScreen'
import { AddressEditor } from './AddressEditor'
import { EMPTY_DRAFT } from './addressDraft'

export interface ShippingAddressEditParams {
  /** The saved address to change; a new one without it. */
  address?: ShippingAddressRecord
  /** It is the user's first one, and so the default one. */
  isFirst?: boolean
  /** The address was saved or deleted. */
  onChange?: () => void
}

interface State {
  isSending: boolean
  isDefault: Flag
}

const { saveAddress, deleteAddress } = service(addressCalls)

export default class ShippingAddressEdit extends BaseScreen<ShippingAddressEditParams, State> {
  state: State = {
    isSending: false,
    isDefault: this.params.address?.isDefault === 1 || this.params.isFirst ? 1 : 0,
  }
  private editor = createRef<AddressEditor>()
  private dialog = createRef<AlertDialogHandle>()

  private save = () => {
    const address = this.editor.current?.checked()
    if (!address || this.state.isSending) return
    const { linkman, phone, provinceName, provinceCode, cityName, cityCode, areaName, areaCode, street } =
      address
    this.finish(
      saveAddress(
        this.params.address?.id ?? '',
        linkman,
        phone,
        provinceName,
        provinceCode,
        cityName,
        cityCode,
        areaName,
        areaCode,
        street,
        this.state.isDefault,
      ),
    )
  }

  private askDelete = (id: string) => {
    this.dialog.current?.show({
      description: '确定删除该收货地址吗？',
      sureText: '删除',
      sureTextColor: colors.danger,
      onPressSure: () => this.finish(deleteAddress(id)),
    })
  }

  private async finish(request: Promise<Answer<unknown>>) {
    this.setState({ isSending: true })
    const { success, message } = await request
    if (success) {
      this.params.onChange?.()
      this.exitView()
    } else {
      this.setState({ isSending: false })
      toast(message)
    }
  }

  renderContentView() {
    const { address } = this.params
    return (
      <FormPage
        status={this.state.isSending ? 'loading' : 'content'}
        back={this.getBackView()}
        title={address ? '编辑收货地址' : '新增收货地址'}
        right={this.getPressView('保存', this.save)}
      >
        <AddressEditor
          ref={this.editor}
          initial={address ? { ...EMPTY_DRAFT, ...address, street: address.address } : EMPTY_DRAFT}
          person="收货人"
          phoneLength={15}
          locates={!address}
        />
        <Card>
          <SwitchRow
            title="设置为默认地址"
            state={this.state.isDefault}
            onChange={isDefault => this.setState({ isDefault })}
          />
        </Card>
        {address && (
          <Card>
            <Press onPress={() => this.askDelete(address.id)} style={styles.delete}>
              <AppText style={styles.deleteLabel}>删除收货地址</AppText>
            </Press>
          </Card>
        )}
        <AlertDialog ref={this.dialog} title="提示" />
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  delete: { height: w1(52), alignItems: 'center', justifyContent: 'center' },
  deleteLabel: { ...type.body, color: colors.danger },
})
