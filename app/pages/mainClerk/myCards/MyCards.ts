import { Model } from '../../../core/hooks/Model'
import type { Screen } from '../../../core/hooks/useScreen'
import { pagedCache } from '../../../core/pagedCache'
import { d, save } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { Pager } from '../../../large_list/Pager'
import { loadedRows } from '../../../large_list/PagerList'
import { begin, type Paging } from '../../../large_list/paging'
import { api, ofThisUser, ownsEnterprise, PAGE_SIZE } from '../api'
import type { CardFilter, Category } from '../calls'
import { CARD_ORDERS, NO_SCREENING } from './cardOptionTables'

interface State {
  paging: Paging<ClerkCard>
  /** The card in the user's current enterprise. */
  ownCard: ClerkCard | null
  staffCount?: number
  /** The categories to choose from. */
  categories: Category[]
  filter: CardFilter
}

const OWN_CARD = '自己的企业名片'
const ALL_CATEGORIES: Category = { name: '全部分类' }
const UNFILTERED: CardFilter = { ...NO_SCREENING, orderBy: CARD_ORDERS[0].orderBy }

/** The card of the user's own enterprise, and the pages of his other cards. */
export class MyCards extends Model<State> {
  readonly pager = new Pager<ClerkCard>(
    page => this.loadPage(page),
    paging => this.set({ paging }),
  )
  private hasAnswer = false

  constructor(private screen: Screen) {
    super({
      paging: begin(),
      ownCard: null,
      categories: [ALL_CATEGORIES],
      filter: UNFILTERED,
    })
  }

  /** The cached card shows until the platform has answered. */
  start = async (): Promise<void> => {
    this.reload()
    const card = await pagedCache.get({ key: OWN_CARD, callBackType: 'obj' }).catch(() => null)
    if (!this.hasAnswer && card?.id && card.userId === d.user?.id) this.set({ ownCard: card })
  }

  reload = async (): Promise<void> => {
    if (d.user) await Promise.all([this.pager.reload(), this.loadCategories(), this.loadOwnCard()])
  }

  forget = (): void => {
    this.set({
      ownCard: null,
      staffCount: undefined,
      categories: [ALL_CATEGORIES],
      filter: UNFILTERED,
    })
    this.pager.setItems([])
  }

  changeFilter(change: Partial<CardFilter>): void {
    const { filter } = this.state
    const isOther = Object.entries(change).some(
      ([field, value]) => value !== filter[field as keyof CardFilter],
    )
    this.set({ filter: { ...filter, ...change } })
    this.pager.refresh(isOther)
  }

  loadOwnCard = async (): Promise<void> => {
    const merchantCode = d.user?.merchantCode ?? ''
    const answer = await this.screen.latest(ofThisUser(api.getMineClerk(merchantCode)))
    if (!answer?.success) return
    const card = answer.data.id ? (answer.data as ClerkCard) : null
    this.hasAnswer = true
    this.set({ ownCard: card })
    if (!card || card.groupId) save('mainGroupId', card?.groupId ?? '')
    pagedCache.set(OWN_CARD, card)?.catch(() => null)
    if (!ownsEnterprise()) return
    const count = await ofThisUser(api.clerk_user_count(merchantCode))
    if (count?.success) this.set({ staffCount: count.data })
  }

  private async loadPage(page: number) {
    const query = { ...this.state.filter, mineMerchantCode: d.user?.merchantCode, client: 'app' } as const
    const answer = await ofThisUser(
      api.pageClerkMineListByFilter({ ...query, skip: (page - 1) * PAGE_SIZE, limit: PAGE_SIZE }),
    )
    return answer && loadedRows(answer, PAGE_SIZE)
  }

  private async loadCategories() {
    const answer = await ofThisUser(api.getClerkTagCodeList({ userId: d.user?.id ?? '' }))
    if (!answer?.success) return
    const categories = [ALL_CATEGORIES, ...answer.data]
    this.set({ categories })
    // The chosen category may have lost its last card.
    if (!categories.some(one => one.code === this.state.filter.tagCode))
      this.changeFilter({ tagCode: undefined })
  }
}
