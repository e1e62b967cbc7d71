import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { whyFailed } from '../../core/answer'
import { cartCalls } from '../../core/calls/cart'
import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import { openView } from '../../core/routing/open'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { service } from '../../core/service'
import { LONG, toast } from '../../core/toast'
import type { CartLine } from '../../core/types/cart'
import {
  type CartGroup,
  cartGroups,
  isAllTicked,
  type Ticked,
  tick,
  tickedLines,
  withNumber,
} from './cartGroups'
import { isBuyable, lineFault } from './cartLine'
import { checkoutOf } from './checkout'
import { NumberChanges } from './NumberChanges'

interface State {
  /** The lines of each store; null until the platform has answered. */
  groups: CartGroup[] | null
  /** Keys of the ticked lines: `toBuy` in the normal mode, `toRemove` in the edit mode. */
  toBuy: Ticked
  toRemove: Ticked
  isEditing: boolean
  status: PageState
  isRefreshing: boolean
}

const NONE: Ticked = new Set()

const { cart_list, cart_update_count, cart_del_carts } = service(cartCalls)

/** The user's cart. Lines are ticked to settle them, or in the edit mode to remove them. */
export class Cart extends Model<State> {
  private numbers = new NumberChanges(cart_update_count, (code, num, message) => {
    toast(message)
    this.setNumber(code, num)
  })

  constructor() {
    super({
      groups: null,
      toBuy: NONE,
      toRemove: NONE,
      isEditing: false,
      status: PageStatus.content,
      isRefreshing: false,
    })
  }

  private get groups(): CartGroup[] {
    return this.state.groups ?? []
  }

  get ticked(): Ticked {
    return this.state.isEditing ? this.state.toRemove : this.state.toBuy
  }

  /** Only what can be bought can be ticked for buying; anything can be removed. */
  private choosable = (lines: CartLine[]): CartLine[] =>
    this.state.isEditing ? lines : lines.filter(line => isBuyable(line))

  get lines(): CartLine[] {
    return this.groups.flatMap(({ lines }) => lines)
  }

  /** Whether all of these lines are ticked that can be. */
  areAllTicked = (lines: CartLine[]): boolean => isAllTicked(this.choosable(lines), this.ticked)

  /** Asks for the lines, and once more when the user has changed a number meanwhile. */
  private async ask(): ReturnType<typeof cart_list> {
    await this.numbers.settled()
    const { count } = this.numbers
    const answer = await cart_list()
    return count === this.numbers.count ? answer : this.ask()
  }

  /** Nothing is ticked afterwards, unless the user has ticked something while the cart loaded. */
  load = async (): Promise<void> => {
    const { toBuy, toRemove } = this.state
    const { success, message, data } = await this.ask()
    if (!success) toast(`获取购物车列表失败，${whyFailed(message)}`)
    this.set({
      status: success || this.state.groups ? PageStatus.content : PageStatus.error,
      isRefreshing: false,
      ...(data && {
        groups: cartGroups(data),
        toBuy: toBuy === this.state.toBuy ? NONE : this.state.toBuy,
        toRemove: toRemove === this.state.toRemove ? NONE : this.state.toRemove,
      }),
    })
  }

  /** Shows what has become of the lines while the user was on other screens. What can still be bought stays ticked. */
  follow = async (): Promise<void> => {
    if (!this.state.groups) return this.load()
    const { data } = await this.ask()
    if (!data) return
    this.set({ groups: cartGroups(data) })
    const lost = this.lines.filter(line => !isBuyable(line))
    this.set({ toBuy: tick(this.state.toBuy, lost, false) })
  }

  refresh = (): void => {
    if (this.state.isRefreshing) return
    this.set({ isRefreshing: true })
    this.load()
  }

  select = (lines: CartLine[], isOn: boolean): void => {
    const chosen = this.choosable(lines)
    if (isOn && lines.length && !chosen.length) return toast('该购物商品已失效！')
    const ticked = tick(this.ticked, chosen, isOn)
    this.set(this.state.isEditing ? { toRemove: ticked } : { toBuy: ticked })
  }

  /** Ticks all of these lines that can be, or none if they are. */
  toggleAll = (lines: CartLine[]): void => {
    const choosable = this.choosable(lines)
    if (choosable.length) this.select(choosable, !isAllTicked(choosable, this.ticked))
  }

  switchMode = (): void => this.set({ isEditing: !this.state.isEditing })

  private setNumber(code: string, num: number) {
    this.set({ groups: withNumber(this.groups, code, num) })
  }

  changeNumber = (line: CartLine, num: number): void => {
    this.setNumber(line.code, num)
    this.numbers.change(line.code, line.num, num)
  }

  remove = async (): Promise<void> => {
    const lines = tickedLines(this.groups, this.state.toRemove)
    if (!lines.length) return toast('请选择要移除的商品！')
    this.set({ status: PageStatus.loading })
    const { success, message } = await cart_del_carts(lines.map(({ id }) => id))
    if (!success) {
      toast(`移除购物车失败，${whyFailed(message)}`)
      return this.set({ status: PageStatus.content })
    }
    emit('reLoadCartNum')
    toast('移除购物车成功！')
    await this.load()
  }

  /**
   * Opens the checkout. It waits until the platform has taken all changed quantities. Goods whose offer has ended since
   * they were ticked are named first.
   */
  settle = async (): Promise<void> => {
    const isWanted = startOpening(this)
    if (!(await withSign(this.numbers.settled(), isWanted)) || !isWanted()) return
    const lost = tickedLines(this.groups, this.state.toBuy).filter(line => !isBuyable(line))
    if (lost.length) {
      this.set({ toBuy: tick(this.state.toBuy, lost, false) })
      const [{ event }] = lost
      const names = lost.length > 1 ? `“${event.title}”等${lost.length}件商品` : `“${event.title}”`
      return toast(`${names}${lineFault(lost[0])}，不能购买，已取消选择`, LONG)
    }
    const data = checkoutOf(this.groups, this.state.toBuy)
    if (data) openView('ShoppingCartSubmit', { data })
    else toast('请选择需要购买的商品！')
  }
}
