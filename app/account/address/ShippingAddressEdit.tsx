import { createRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AlertDialog } from '../../component/AlertDialog'
import { AppText } from '../../component/AppText'
import { MultiStateView } from '../../component/MultiStateView'
import { type PageState, PageStatus } from '../../component/multiStateConfig'
import { NavBar } from '../../component/NavBar'
import { Press } from '../../component/Press'
import { SwitchButton } from '../../component/SwitchButton'
import { w1 } from '../../component/screenScale'
import { colors, type } from '../../component/theme'
import type { Answer } from '../../core/call'
import { addressCalls } from '../../core/calls/addresses'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { ShippingAddressRecord } from '../../core/types/address'
import { BaseScreen } from '../../shell/BaseScreen'
import { AddressEditor } from './AddressEditor'
import { EMPTY_DRAFT } from './addressDraft'
import { FormCard } from './FormRow'

export interface ShippingAddressEditParams {
  /** The saved address to change; a new one without it. */
  address?: ShippingAddressRecord
  /** The address was saved or deleted. */
  onChange?: () => void
}

interface State {
  status: PageState
  isDefault: number
}

const { saveAddress, deleteAddress } = service(addressCalls)

export default class ShippingAddressEdit extends BaseScreen<ShippingAddressEditParams, State> {
  state: State = { status: PageStatus.content, isDefault: this.params.address?.isDefault === 1 ? 1 : 0 }
  private editor = createRef<AddressEditor>()
  private dialog = createRef<AlertDialog>()

  private save = () => {
    const address = this.editor.current?.checked()
    if (!address || this.state.status === PageStatus.loading) return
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
    this.setState({ status: PageStatus.loading })
    const { success, message } = await request
    if (success) {
      this.params.onChange?.()
      this.exitView()
    } else {
      this.setState({ status: PageStatus.content })
      toast(message)
    }
  }

  private form = () => {
    const { address } = this.params
    return (
      <ScrollView keyboardShouldPersistTaps="handled">
        <AddressEditor
          ref={this.editor}
          initial={address ? { ...EMPTY_DRAFT, ...address, street: address.address } : EMPTY_DRAFT}
          person="收货人"
          phoneLength={15}
          locates={!address}
        />
        <FormCard>
          <View style={styles.row}>
            <AppText style={type.body}>设置为默认地址</AppText>
            <SwitchButton
              state={this.state.isDefault}
              onCheckChangeListener={isOn => this.setState({ isDefault: isOn ? 1 : 0 })}
            />
          </View>
        </FormCard>
        {address && (
          <FormCard>
            <Press onPress={() => this.askDelete(address.id)} style={[styles.row, styles.delete]}>
              <AppText style={styles.deleteLabel}>删除收货地址</AppText>
            </Press>
          </FormCard>
        )}
      </ScrollView>
    )
  }

  renderContentView() {
    return (
      <View style={styles.page}>
        <NavBar
          leftView={this.getBackView()}
          titleView={this.params.address ? '编辑收货地址' : '新增收货地址'}
          rightView={this.getPressView('保存', this.save)}
        />
        <MultiStateView status={this.state.status} renderContentView={this.form} borderRadius={0} />
        <AlertDialog ref={this.dialog} title="提示" />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  row: {
    height: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
  },
  delete: { justifyContent: 'center' },
  deleteLabel: { ...type.body, color: colors.danger },
})
