import { createRef, type RefObject } from 'react'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import type { Category, CategoryCode } from '../../core/types/category'
import { writesSoFar } from '../../core/writes'
import type { CYListHandle } from '../../large_list/CYList'
import type { RequestPage } from '../../large_list/CYListProps'
import type { StatusTab } from './StatusTabRow'

export const PAGE_SIZE = 20

export interface ListQuery<Tab> {
  tab: Tab
  categoryCode: CategoryCode
  keyword: string | null
}

/** Where a `ManagedList` gets its rows from. */
export interface RowSource<T, Tab> {
  tabs: readonly Tab[]
  /** One row of chips, that of the first tab, and one chosen category serve all tabs. */
  keepsCategory?: boolean
  onTab?: (tab: Tab) => void
  /** Null when the request has failed. */
  loadPage: (query: ListQuery<Tab>, pageIndex: number) => Promise<T[] | null>
  loadCategories: (tab: Tab) => Promise<Category[] | null>
  /** Height of a row in points. */
  heightOf: (item: T, tab: Tab) => number
}

export interface ManagedRow<T, Tab> {
  record: T
  tab: Tab
  height: number
}

/** What all rows of a `ManagedList` have. */
export interface Managed {
  code: string
  status: number
}

/** A menu belongs to a record in this state: in another one it offers other acts. */
export const menuKey = ({ code, status }: Managed): string => `${code} ${status}`

interface State {
  tabIndex: number
  categories: Category[]
  categoryCode: CategoryCode
  text: string
  openMenu: string | null
  isBusy: boolean
}

/** The search, the tab and the chip of a `ManagedList`, and the loading of the rows that match all three. */
export class ManagedRows<T extends Managed, Tab extends StatusTab> extends Model<State> {
  list = createRef<CYListHandle<ManagedRow<T, Tab>>>()
  /** The keyword for which the first page was loaded. Later pages use it too, whatever is typed meanwhile. */
  private keyword: string | null = null
  /** The changes that the rows know of. */
  private known = 0

  constructor(
    private screen: Screen,
    private source: RefObject<RowSource<T, Tab>>,
    tabIndex = 0,
  ) {
    super({ tabIndex, categories: [], categoryCode: null, text: '', openMenu: null, isBusy: false })
  }

  get tab(): Tab {
    return this.source.current.tabs[this.state.tabIndex]
  }

  /** Loads the chips and the first page of the tab in view again. */
  reload = (): void => {
    this.loadCategories()
    this.list.current?.renew()
  }

  /** The same after something new was made, which stands first. */
  showNew = (): void => {
    this.loadCategories()
    this.restart()
  }

  /**
   * The same after a push. Nobody has asked for it, so the rows stay if it fails, what is being typed is not yet
   * searched for, and an open menu closes only if its row has gone or changed its state.
   */
  follow = async (): Promise<void> => {
    this.loadCategories()
    await this.list.current?.follow()
    const rows = this.list.current?.getData() ?? []
    if (!rows.some(({ record }) => menuKey(record) === this.state.openMenu)) this.setOpenMenu(null)
  }

  /** The same after a change on another screen, unless the rows have loaded since. */
  comeBack = (): void => {
    if (this.known !== writesSoFar()) this.follow()
  }

  loadCategories = async (): Promise<void> => {
    const { keepsCategory, tabs, loadCategories } = this.source.current
    const categories = await this.screen.latest(loadCategories(keepsCategory ? tabs[0] : this.tab))
    if (!categories) return
    const { categoryCode, categories: before } = this.state
    this.set({ categories })
    // The picker also offers categories that have no chip.
    const isAmong = (all: Category[]) => all.some(({ code }) => code === categoryCode)
    if (isAmong(before) && !isAmong(categories)) this.chooseCategory(null)
  }

  loadPage: RequestPage<ManagedRow<T, Tab>> = async (pageIndex, _limit, isAsked) => {
    const { tab } = this
    const { categoryCode, text } = this.state
    if (pageIndex === 1) this.known = writesSoFar()
    if (pageIndex === 1 && isAsked) {
      this.keyword = text.trim() || null
      this.setOpenMenu(null)
    }
    const { loadPage, heightOf } = this.source.current
    const records = await loadPage({ tab, categoryCode, keyword: this.keyword }, pageIndex)
    return records?.map(record => ({ record, tab, height: heightOf(record, tab) }))
  }

  selectTab = (tabIndex: number): void => {
    const { keepsCategory, onTab } = this.source.current
    this.set({ tabIndex, categoryCode: keepsCategory ? this.state.categoryCode : null })
    onTab?.(this.tab)
    if (!keepsCategory) this.loadCategories()
    this.restart()
  }

  /** Shows the tab to which a row has gone, if it was the only one here. */
  followOnlyRow = (tabIndex: number): void => {
    if ((this.list.current?.getData().length ?? 0) < 2) this.selectTab(tabIndex)
  }

  chooseCategory = (categoryCode: CategoryCode): void => {
    this.set({ categoryCode })
    this.restart()
  }

  /** Takes the typed text. Only an emptied field starts a search. */
  changeText = (text: string): void => {
    this.set({ text })
    if (!text) this.restart()
  }

  search = (text: string): void => {
    this.set({ text })
    this.restart()
  }

  /** Covers the list until the next page has been answered. */
  showLoading = (): void => this.set({ isBusy: true })

  hideLoading = (): void => {
    if (this.state.isBusy) this.set({ isBusy: false })
  }

  setOpenMenu = (openMenu: string | null): void => {
    if (openMenu !== this.state.openMenu) this.set({ openMenu })
  }

  private restart() {
    this.list.current?.initRequestNetworkData(true)
    this.list.current?.scrollToTop()
  }
}
