import { useState } from 'react'
import type { MerchantStatus } from '../../../core/calls/merchants'
import { useScreen } from '../../../core/hooks/useScreen'
import type { CategoryCode, CategoryEntry } from '../../../core/types/category'
import type { GoodsEvent } from '../../../core/types/goods'
import type { NewsRecord } from '../../../core/types/news'
import { goodsCategoryQuery, playTypesFor } from '../../../goods/browse/browseQuery'
import { measuredGoods } from '../../../home/feeds/loaders'
import { loadedOf } from '../../../large_list/PagerList'
import type { Loaded } from '../../../large_list/paging'
import { GRID_CARD } from '../../../pages/merchantDragonList/GoodsWaterfall'
import { loadHomeNews, loadNewsTypes, stillAmong } from '../homeNews'
import type { TemplateProps } from '../homeParams'
import { chooseTabs, type ShopTab } from '../homeRules'
import { merchantHomeApi } from '../merchantHomeApi'

export type ShopRow = GoodsEvent | NewsRecord

interface Query {
  /** Null until the tabs are chosen. A shop without tabs lists its news. */
  tab: ShopTab['key'] | null
  category: CategoryCode
  newsType: CategoryCode
}

/** A shop whose settings could not be had shows its goods first. */
const GOODS_FIRST = [{ type: 'merchantIndexCard', value: '0' }]

interface Shop extends Pick<TemplateProps, 'code' | 'fromClerkStyle' | 'defSelectPageName'> {
  /** The viewer works for the shop. */
  isStaff: boolean
}

/** The goods or the news of a shop: its tabs, their chips, and the pages of what is chosen. */
export function useShopRows({ code, fromClerkStyle, defSelectPageName, isStaff }: Shop) {
  const { latest } = useScreen()
  const [merchantStatus, setMerchantStatus] = useState<MerchantStatus | null>(null)
  const [tabs, setTabs] = useState<ShopTab[]>([])
  /** What decides the tabs could not be had. */
  const [isUnsure, setUnsure] = useState(false)
  const [categories, setCategories] = useState<CategoryEntry[]>([])
  const [newsTypes, setNewsTypes] = useState<CategoryEntry[]>([])
  /** Another object loads the list anew. */
  const [query, setQuery] = useState<Query>({ tab: null, category: null, newsType: null })

  const loadChips = async () => {
    const answers = await latest(
      Promise.all([
        merchantHomeApi.eventType_eventTypeListget(goodsCategoryQuery(code, isStaff, 0)),
        loadNewsTypes(code),
      ]),
      'chips',
    )
    if (!answers) return
    const [goods, types] = answers
    const typeList = goods.success ? (goods.data.typeList ?? []) : null
    if (typeList) setCategories(typeList)
    if (types) setNewsTypes(types)
    setQuery(now => {
      const category = typeList ? stillAmong(now.category, typeList) : now.category
      const newsType = types ? stillAmong(now.newsType, types) : now.newsType
      const isLost = category !== now.category || newsType !== now.newsType
      return isLost ? { ...now, category, newsType } : now
    })
  }

  const loadTabs = async () => {
    const answers = await latest(
      Promise.all([
        merchantHomeApi.getMerchantStatus(code),
        merchantHomeApi.getMerchantConfig({ merchantCode: code }),
      ]),
    )
    if (!answers) return
    const [status, config] = answers
    const known = status.success ? status.data : merchantStatus
    // Nobody takes a shop for one without goods because a request has failed.
    const hasGoods = !known || known.event || (isStaff && known.alltypesEvent)
    const order = config.success ? (config.data ?? []) : GOODS_FIRST
    const chosen =
      config.success || !tabs.length ? chooseTabs(order, Boolean(hasGoods && !fromClerkStyle)) : tabs
    const wantsNews = defSelectPageName === 'news' || defSelectPageName === 'MerchantNews'
    setMerchantStatus(known)
    setUnsure(!status.success || !config.success)
    setTabs(chosen)
    const tab = wantsNews ? 'news' : (chosen[0]?.key ?? 'news')
    setQuery(now => (now.tab === tab ? now : { ...now, tab }))
    loadChips()
  }

  const loadPage = async (pageIndex: number): Promise<Loaded<ShopRow>> => {
    const { tab, category: categoryCode, newsType } = query
    const page = { pageIndex, pageLimit: 20, merchantCode: code }
    if (!tab) return { rows: [], last: true }
    if (tab === 'news') return loadHomeNews({ ...page, useCache: 'no', type: newsType || null })
    const loaded = loadedOf(
      await merchantHomeApi.eventFastHomePageAsync({
        ...page,
        storeCode: code,
        sortType: 'customize',
        sortOrder: 'asc',
        typeCodes: JSON.stringify(playTypesFor(isStaff)),
        categoryCode,
      }),
    )
    return { ...loaded, rows: measuredGoods(loaded.rows, GRID_CARD) }
  }

  return {
    merchantStatus,
    isUnsure,
    tabs,
    categories,
    newsTypes,
    query,
    choose: (part: Partial<Query>) => setQuery(now => ({ ...now, ...part })),
    loadTabs,
    loadChips,
    loadPage,
  }
}
