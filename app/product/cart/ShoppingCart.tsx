import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { NavBar } from '../../component/bars/NavBar'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { emptyTypes } from '../../component/states/emptyTypes'
import { MultiStateView } from '../../component/states/MultiStateView'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { colors } from '../../component/theme'
import { cartCalls } from '../../core/calls/cart'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { CartLine } from '../../core/types/cart'
import { LongList } from '../../large_list/LongList'
import { BaseScreen } from '../../shell/BaseScreen'
import { CartBar } from './CartBar'
import { CartSkeleton } from './CartSkeleton'
import {
  type CartGroup,
  cartGroups,
  cartTotal,
  isAllTicked,
  type Ticked,
  tick,
  tickedLines,
  withNumber,
} from './cartGroups'
import { isBuyable } from './cartLine'
import { checkoutOf } from './checkout'
import { NumberChanges } from './NumberChanges'
import { ShoppingCartItem } from './ShoppingCartItem'

interface State {
  /** By stores; null until the platform has answered. */
  dataCombine: CartGroup[] | null
  buySelected: Ticked
  editSelected: Ticked
  allEdit: boolean
  status: PageState
  isRefreshing: boolean
}

const NONE: Ticked = new Set()

const { cart_list, cart_update_count, cart_del_carts } = service(cartCalls)

/** What the user wants to buy, by stores. Lines are ticked to settle them, or in the edit mode to remove them. */
export default class ShoppingCart extends BaseScreen<object, State> {
  state: State = {
    dataCombine: null,
    buySelected: NONE,
    editSelected: NONE,
    allEdit: false,
    status: PageStatus.content,
    isRefreshing: false,
  }
  /** The cart has changed while another screen covered it. */
  private isStale = false

  private numbers = new NumberChanges(cart_update_count, (code, num, message) => {
    toast(message)
    this.setNumber(code, num)
  })

  componentDidMount() {
    emit('reLoadCartNum')
    this.listen('shoppingCartSubmit', this.hearChange)
    this.listen('reLoadCartNum', this.hearChange)
    this.hold(this.props.navigation.addListener('focus', this.comeBack))
    this.hold(() => emit('reLoadCartNum'))
    this.load()
  }

  /** A payment tells of itself many times: the cart reloads at the first, and when the user returns. */
  private hearChange = () => {
    if (this.props.navigation.isFocused()) return
    if (!this.isStale) this.load()
    this.isStale = true
  }

  private comeBack = () => {
    if (this.isStale) this.load()
    this.isStale = false
  }

  load = async (): Promise<void> => {
    await this.numbers.settled()
    const { success, message, data } = await cart_list()
    if (!success) toast(`获取购物车列表失败，${message}`)
    this.setState(({ dataCombine }) => ({
      status: success || dataCombine ? PageStatus.content : PageStatus.error,
      isRefreshing: false,
      ...(data && { dataCombine: cartGroups(data), buySelected: NONE, editSelected: NONE }),
    }))
  }

  private refresh = () => {
    if (this.state.isRefreshing) return
    this.setState({ isRefreshing: true })
    this.load()
  }

  private get groups(): CartGroup[] {
    return this.state.dataCombine ?? []
  }

  private get ticked(): Ticked {
    return this.state.allEdit ? this.state.editSelected : this.state.buySelected
  }

  /** Only what can be bought can be ticked for buying; anything can be removed. */
  private choosable = (lines: CartLine[]): CartLine[] =>
    this.state.allEdit ? lines : lines.filter(line => isBuyable(line))

  private get allChoosable(): CartLine[] {
    return this.choosable(this.groups.flatMap(({ lines }) => lines))
  }

  btnSelect = (lines: CartLine[], on: boolean): void => {
    const chosen = this.choosable(lines)
    if (on && lines.length && !chosen.length) return toast('该购物商品已失效！')
    const ticked = tick(this.ticked, chosen, on)
    if (this.state.allEdit) this.setState({ editSelected: ticked })
    else this.setState({ buySelected: ticked })
  }

  private selectAll = () => {
    const lines = this.allChoosable
    if (lines.length) this.btnSelect(lines, !isAllTicked(lines, this.ticked))
  }

  private editChange = () => this.setState(({ allEdit }) => ({ allEdit: !allEdit }))

  private setNumber(code: string, num: number) {
    this.setState({ dataCombine: withNumber(this.groups, code, num) })
  }

  btnAdd = (line: CartLine, num: number): void => {
    this.setNumber(line.code, num)
    this.numbers.change(line.code, line.num, num)
  }

  private removeCarts = async () => {
    const lines = tickedLines(this.groups, this.state.editSelected)
    if (!lines.length) return toast('请选择要移除的商品！')
    this.setState({ status: PageStatus.loading })
    const { success, message } = await cart_del_carts(lines.map(({ id }) => id))
    if (!success) {
      toast(`移除购物车失败，${message}`)
      return this.setState({ status: PageStatus.content })
    }
    emit('reLoadCartNum')
    toast('移除购物车成功！')
    await this.load()
  }

  /** What is bought must be what the platform has: the changed numbers are answered first. */
  private submit = async () => {
    if (!(await this.numbers.settled())) return
    const data = checkoutOf(this.groups, this.state.buySelected)
    if (data) this.openView('ShoppingCartSubmit', { data })
    else toast('请选择需要购买的商品！')
  }

  private renderList = () => {
    const { dataCombine, isRefreshing } = this.state
    if (!dataCombine) return <CartSkeleton />
    return (
      <LongList
        items={dataCombine}
        keyExtractor={({ storeCode }) => storeCode}
        extraData={this.ticked}
        drawItem={group => (
          <ShoppingCartItem
            data={group}
            ticked={this.ticked}
            choosable={this.choosable}
            selectPress={this.btnSelect}
            addCallBack={this.btnAdd}
          />
        )}
        refreshing={isRefreshing}
        onRefresh={this.refresh}
        empty={<EmptyView emptyType={emptyTypes.EMPTY_SHOPPING} />}
        contentStyle={{ paddingBottom: w1(16) }}
      />
    )
  }

  renderContentView() {
    const { allEdit, status, buySelected, dataCombine } = this.state
    const isEmpty = dataCombine?.length === 0
    return (
      <View style={styles.screen}>
        <NavBar
          leftView={this.getBackView()}
          titleView="购物车"
          rightView={
            !isEmpty && (
              <BarButton guard={0} onPress={this.editChange}>
                {allEdit ? '完成' : '编辑'}
              </BarButton>
            )
          }
        />
        <View style={styles.screen}>
          <MultiStateView status={status} onErrorPress={this.load} renderContentView={this.renderList} />
        </View>
        {!isEmpty && (
          <CartBar
            allSelected={isAllTicked(this.allChoosable, this.ticked)}
            onAll={this.selectAll}
            isEditing={allEdit}
            total={cartTotal(tickedLines(this.groups, buySelected)).totalPrice}
            onRemove={this.removeCarts}
            onSettle={this.submit}
          />
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
