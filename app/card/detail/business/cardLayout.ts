import type { CacheKey } from '../../../core/pagedCache'
import { pagedCache } from '../../../core/pagedCache'
import type { ClerkCard } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import { DEFAULT_MENU_NAMES, getGoods, getMenusSort } from '../cardDetailHelpers'

/** How the lists under a business card are laid out. */
export interface CardLayout {
  numColumns: number
  menusSort?: string
  hasProduct: boolean
  /** The first page of the goods, where they stand first. */
  goods?: Awaited<ReturnType<typeof getGoods>>
}

export const NEWS_ONLY: CardLayout = {
  numColumns: 1,
  menusSort: '1',
  hasProduct: false,
}

/** A preview has one column, so that the introduction shows. */
export const loadLayout = async (card: ClerkCard, isPreLook?: boolean): Promise<CardLayout> => {
  const { id, merchantCode } = card
  const [goods, sort] = await Promise.all([getGoods(card, null, merchantCode, 1), getMenusSort(merchantCode)])
  // After a failure nobody knows whether there are goods: their list asks again.
  const hasProduct = goods?.length !== 0
  if (isPreLook) return { ...NEWS_ONLY, hasProduct }
  const menusSort = hasProduct ? sort : '1'
  const numColumns = menusSort === '0' ? 2 : 1
  pagedCache.set('列表列数', { value: numColumns }, id)
  pagedCache.set('列表的排序', { value: menusSort }, id)
  return { hasProduct, menusSort, numColumns, goods: menusSort === '1' ? undefined : goods }
}

/** The cached records of a card; null when this phone has never shown it. */
export const readCachedCard = async (id: string) => {
  const read = (key: CacheKey) => pagedCache.get({ key, callBackType: 'obj', id }).catch(() => null)
  const keys: CacheKey[] = [
    '名片详情',
    '名片对应的企业',
    '列表列数',
    '列表的排序',
    '名片菜单名称',
    '名片头部高度',
    '名片动态列表头部高度',
  ]
  const [card, merchant, columns, sort, names, banner, intro] = await Promise.all(keys.map(read))
  if (!id || !card) return null
  return {
    card: card as ClerkCard,
    merchantData: merchant as Enterprise | null,
    layout: {
      ...NEWS_ONLY,
      ...(columns && { numColumns: columns.value, menusSort: sort?.value }),
    } as CardLayout,
    names: { ...DEFAULT_MENU_NAMES, ...names },
    bannerHeight: Number(banner?.value ?? 0),
    introHeight: Number(intro?.value ?? 0),
  }
}
