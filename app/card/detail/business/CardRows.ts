import { w1 } from '../../../component/screenScale'
import { CARD_NEWS_PER_PAGE } from '../../../core/calls/cardHolder'
import { Model } from '../../../core/hooks/Model'
import type { ClerkCard } from '../../../core/types/card'
import type { Category, CategoryCode } from '../../../core/types/category'
import { getNewsItemViewHeight } from '../../../merchantNews/newItem/NewsItem'
import { cardService } from '../cardApi'
import { getGoods } from '../cardDetailHelpers'
import { isShowBottomMenue } from '../cardFacts'
import { loadEventTypeList } from '../goods/cardGoods'
import { type CardLayout, NEWS_ONLY } from './cardLayout'
import { loadNewsMenus, type NewsMenu } from './newsMenus'

interface State {
  typeList: Category[]
  categoryCode: CategoryCode
  newMenus: NewsMenu[]
  currentNewsType?: string
}

/** The goods of a card's enterprise by category, and its news by kind. */
export class CardRows extends Model<State> {
  layout = NEWS_ONLY
  private shownGoods: CardLayout['goods']

  constructor(
    public card: ClerkCard,
    /** The card comes from the platform, not from the cache. Nothing loads before. */
    public isReady: boolean,
  ) {
    super({ typeList: [], categoryCode: null, newMenus: [] })
  }

  get hasLists(): boolean {
    return this.isReady && isShowBottomMenue(this.card.merchantCode, this.card.status)
  }

  /** Answers whether a chosen category or kind is gone, and has given way to all: the lists have to load again. */
  loadMenus = async (): Promise<boolean> => {
    const { merchantCode } = this.card
    if (!this.hasLists) return false
    const isFirst = !this.state.newMenus.length
    const menusLoaded = loadNewsMenus(merchantCode, isFirst, newMenus => this.set({ newMenus }))
    const types = await loadEventTypeList(merchantCode)
    if (types) this.set({ typeList: types })
    await menusLoaded
    const { typeList, categoryCode, newMenus, currentNewsType } = this.state
    const hasCategory = !categoryCode || typeList.some(({ code }) => code === categoryCode)
    const hasNewsType = !currentNewsType || newMenus.some(({ type }) => type === currentNewsType)
    if (!hasCategory) this.set({ categoryCode: null })
    if (!hasNewsType) this.set({ currentNewsType: undefined })
    return !(hasCategory && hasNewsType)
  }

  /** The goods that came with the layout are shown once, and not asked for again. */
  goodsPage = async (page: number) => {
    const { goods } = this.layout
    const areNew = goods !== this.shownGoods
    this.shownGoods = goods
    if (!this.hasLists) return []
    if (goods && areNew && page <= 1 && !this.state.categoryCode) return goods
    return getGoods(this.card, this.state.categoryCode, this.card.merchantCode, page)
  }

  newsPage = async (page: number) => {
    if (!this.hasLists) return []
    const answer = await cardService.bizUserMerchantNewListAsync({
      merchantCode: this.card.merchantCode,
      skip: CARD_NEWS_PER_PAGE * (Math.max(page, 1) - 1),
      type: this.state.currentNewsType,
    })
    return answer.success
      ? answer.data.map(post => ({ ...post, height: getNewsItemViewHeight(post) + w1(16) || 200 }))
      : null
  }
}
