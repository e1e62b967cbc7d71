import { Model } from '../../../core/hooks/Model'
import type { Screen } from '../../../core/hooks/useScreen'
import { interfaceGlobals } from '../../../core/interfaceGlobals'
import { pagedCache } from '../../../core/pagedCache'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import type { CardPage } from '../CardPage'
import { cardApi } from '../cardApi'
import { DEFAULT_MENU_NAMES, getCountOfParentUser, getMenusName } from '../cardDetailHelpers'
import { hasEnterprise, isShowBottomMenue } from '../cardFacts'
import { keepCard } from '../keepCard'
import { clerkConfigApi } from '../related/clerkConfigApi'
import { type CardLayout, loadLayout, NEWS_ONLY, readCachedCard } from './cardLayout'

interface State {
  merchantData: Enterprise | null
  layout: CardLayout
  /** What the enterprise calls the lists of its goods and posts. */
  names: typeof DEFAULT_MENU_NAMES
  /** Card and layout come from the platform, not from the cache. */
  isReady: boolean
  relatedCards: ClerkCard[]
  /** 0 until it has loaded; undefined after a failure. */
  teamSize?: number
  /** The viewer's role in the card's enterprise; negative for a stranger. */
  viewerRole: number
  bannerHeight: number
  introHeight: number
}

/** Daily posters are drawn for the current card, and paper cards are filed under its enterprise. */
export const makeCurrent = ({ id, merchantCode }: ClerkCard) =>
  Object.assign(interfaceGlobals, { currentClerkId: id, currentMerchantCodeInClerk: merchantCode })

/**
 * What a business card shows beside the card itself: its enterprise, its team, and the layout of its lists.
 */
export class WorkCardData extends Model<State> {
  constructor(
    private page: CardPage,
    private screen: Screen,
  ) {
    super({
      merchantData: null,
      layout: NEWS_ONLY,
      names: DEFAULT_MENU_NAMES,
      isReady: false,
      relatedCards: [],
      teamSize: 0,
      viewerRole: -1,
      bannerHeight: 0,
      introHeight: 0,
    })
  }

  /** Shows the cached card until the platform has answered. */
  start = async (): Promise<void> => {
    const { params, cardId } = this.page
    const cached = params.isPreLook ? null : await this.screen.latest(readCachedCard(cardId))
    if (cached) {
      const { card, ...rest } = cached
      this.set(rest)
      this.page.set({ card, status: 'content' })
    }
    this.load()
  }

  /**
   * `refresh` is true when the card alone loads again, and 2 when the layout of its lists does too. It always does for
   * a card with another role, which earns other commissions, and for one that is approved, or whose enterprise has
   * renewed, meanwhile.
   */
  load = async (refresh?: true | 2): Promise<void> => {
    const { isPreLook } = this.page.params
    const former = this.page.state.card
    const card = await this.page.load(refresh === 2)
    if (!card) return
    if (!isPreLook) keepCard(card)
    const isFirst = !this.state.isReady
    const isSame = (['role', 'status', 'merchantStatus'] as const).every(
      fact => card[fact] === former?.[fact],
    )
    const isLaidOut = !isFirst && refresh !== 2 && isSame
    const hasLists = isShowBottomMenue(card.merchantCode, card.status)
    // First, because the lists wait for both: a phone has only five requests under way at a time.
    const layingOut = !isLaidOut && hasLists && loadLayout(card, isPreLook)
    const naming = hasLists && this.loadNames(card)
    if (isFirst && !isPreLook) {
      this.page.recordVisit(card)
      makeCurrent(card)
    }
    this.page.checkFollow(!refresh)
    if (hasEnterprise(card)) this.loadEnterprise(card)
    if (isLaidOut) return
    const layout = (await layingOut) || NEWS_ONLY
    await naming
    this.set({ layout, isReady: true })
  }

  /** Caches a measured height for the next visit. */
  measured = (field: 'bannerHeight' | 'introHeight', value: number): void => {
    if (!value || value === this.state[field]) return
    this.set({ [field]: value })
    const key = field === 'bannerHeight' ? '名片头部高度' : '名片动态列表头部高度'
    pagedCache.set(key, { value }, this.page.card.id)
  }

  private async loadNames({ id, merchantCode }: ClerkCard) {
    const names = await getMenusName(merchantCode).catch(() => null)
    if (!names) return
    this.set({ names })
    if (!this.page.params.isPreLook) pagedCache.set('名片菜单名称', names, id)
  }

  countTeam = (card = this.page.card): Promise<void> =>
    getCountOfParentUser(card).then(
      teamSize => this.set({ teamSize }),
      () => this.set({ teamSize: this.state.teamSize || undefined }),
    )

  private loadEnterprise(card: ClerkCard) {
    const { merchantCode, userId } = card
    // What fails to load keeps its former value.
    Promise.allSettled([
      cardApi.getMerchantInfo({ merchantCode }).then(merchantData => {
        this.set({ merchantData })
        pagedCache.set('名片对应的企业', merchantData, card.id)
      }),
      clerkConfigApi
        .getClerkList({ merchantCode, userId })
        .then(({ list }) => this.set({ relatedCards: list.filter(other => other.clerkId !== card.id) })),
      this.countTeam(card),
      d.user &&
        !this.page.isOwn &&
        cardApi
          .getMerchantClerkStatus({ merchantCode, userId: d.user.id })
          .then(viewerRole => this.set({ viewerRole })),
    ])
  }
}
