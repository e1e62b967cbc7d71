import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { MultiStateView } from '../../component/states/MultiStateView'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { SkeletonRows } from '../../component/states/Skeleton'
import { colors } from '../../component/theme'
import { addressCalls } from '../../core/calls/addresses'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { ShippingAddressRecord } from '../../core/types/address'
import { LongList } from '../../large_list/LongList'
import { BaseScreen } from '../../shell/BaseScreen'
import { AddressRow } from './AddressRow'

export interface MineAddressParams {
  /** Receives the picked address. Without it a tap on a row opens the address for editing. */
  getAddress?: (address: ShippingAddressRecord) => void
}

interface State {
  status: PageState
  message: string
  addresses: ShippingAddressRecord[]
}

const { addressList } = service(addressCalls)

/** The user's address book. */
export default class MineAddress extends BaseScreen<MineAddressParams, State> {
  state: State = { status: PageStatus.init, message: '', addresses: [] }

  componentDidMount() {
    if (d.user) this.load()
    this.listen('onLoginSuccess', this.load)
  }

  private load = async () => {
    const { success, message, data } = await addressList()
    if (success)
      this.setState({ status: data.length ? PageStatus.content : PageStatus.empty, addresses: data })
    else this.setState({ status: PageStatus.error, message })
    return success ? data : []
  }

  private edit = (address: ShippingAddressRecord) => {
    this.openView('ShippingAddressEdit', { address, onChange: this.load })
  }

  /** Whoever has to choose an address and has saved the first one means that one. */
  private add = () => {
    const isFirst = this.state.status === PageStatus.empty
    const onChange = async () => {
      const [only] = await this.load()
      if (isFirst && only && this.params.getAddress) this.whenOnTop(() => this.pick(only))
    }
    this.openView('ShippingAddressEdit', { isFirst, onChange })
  }

  private pick = (address: ShippingAddressRecord) => {
    const { getAddress } = this.params
    if (!getAddress) return this.edit(address)
    getAddress(address)
    this.exitView()
  }

  private list = () => (
    <LongList
      items={this.state.addresses}
      drawItem={item => (
        <View style={styles.row}>
          <AddressRow data={item} onPress={this.pick} theEditor={this.edit} />
        </View>
      )}
      sides={w1(16)}
      contentStyle={styles.list}
    />
  )

  private page = () => (
    <View style={styles.page}>
      <NavBar leftView={this.getBackView()} titleView="收货地址" />
      <View style={styles.fill}>
        <MultiStateView
          status={this.state.status}
          renderLoadingView={() => <SkeletonRows picture={0} />}
          emptyText="还没有收货地址，添加一个吧"
          errorText={this.state.message}
          onErrorPress={this.load}
          renderContentView={this.list}
        />
      </View>
      <View style={styles.foot}>
        <BigButton label="新增收货地址" onPress={this.add} />
      </View>
    </View>
  )

  renderContentView() {
    return <LoginGate view={this.page} />
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  fill: { flex: 1 },
  list: { paddingVertical: w1(10) },
  row: { paddingVertical: w1(6) },
  foot: { backgroundColor: colors.surface },
})
