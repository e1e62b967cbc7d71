import { useRef, useState } from 'react'
import { useChange, useMount } from '../../../core/hooks/lifetime'
import { openFor } from '../../../core/routing/openFor'
import type { ClerkCard } from '../../../core/types/card'
import type { Category, CategoryCode, CategoryEntry } from '../../../core/types/category'
import type { GoodsEvent } from '../../../core/types/goods'
import { isLastPage } from '../../../large_list/paging'
import { usePager } from '../../../large_list/usePager'
import { cardApi, cardService } from '../cardApi'
import { OWN_ORDER } from '../cardDetailHelpers'
import { hasEnterprise, PENDING } from '../cardFacts'

const categoryQuery = (storeCode: string) => ({
  storeCode,
  countEvent: 0,
  excludeEmpty: 1,
  statuses: '[1]',
  typeCodes: '["inreward"]',
})

export const withAllGoods = (typeList: Category[]): CategoryEntry[] => [
  { code: null, name: '全部商品' },
  ...typeList,
]

/** The categories of a store's goods; null after a failure. */
export const loadEventTypeList = async (storeCode: string): Promise<Category[] | null> => {
  const { success, data } = await cardService.eventType_eventTypeListget(categoryQuery(storeCode))
  return success ? (data.typeList ?? []) : null
}

export const openAllTypes = async (
  merchantCode: string,
  onChosen: (code: CategoryCode) => void,
): Promise<void> => {
  const chosen = await openFor('MerchantCardCategorySelectPage', {
    merchantCode,
    eventTypeParams: { ...categoryQuery(merchantCode), productStatuses: '[1]' },
  })
  if (chosen) onChosen(chosen[0].code)
}

interface Options {
  withCategories?: boolean
  /** False loads the first page only. */
  pages?: boolean
  /** Shows no goods while the card is in review. */
  awaitsReview?: boolean
}

/** The goods of a card, page by page. The newest query wins. */
export const useCardGoods = (
  card: ClerkCard,
  { withCategories = false, pages = true, awaitsReview = false }: Options = {},
) => {
  const { merchantCode: storeCode } = card
  const isPending = Number(card.status) === PENDING
  const hasGoods = hasEnterprise(card) && !(awaitsReview && isPending)
  const category = useRef<CategoryCode>(null)
  const [typeList, setTypeList] = useState<Category[]>([])
  const { paging, pager } = usePager<GoodsEvent>(async pageIndex => {
    if (!hasGoods) return { rows: [], last: true }
    const answer = await cardApi.listInrewardPage({
      storeCode,
      pageIndex,
      pageLimit: 10,
      ...OWN_ORDER,
      categoryCode: category.current ?? undefined,
    })
    return { rows: answer.list, last: !pages || isPending || isLastPage({ ...answer, index: pageIndex }) }
  })

  const changeEventType = (code: CategoryCode) => {
    category.current = code
    pager.refresh(true)
  }

  const loadTypes = async () => {
    const types = withCategories && hasGoods && (await loadEventTypeList(storeCode))
    if (!types) return
    setTypeList(types)
    if (category.current && !types.some(({ code }) => code === category.current)) changeEventType(null)
  }

  const refresh = () => {
    if (!isPending || !paging.answered) Promise.all([loadTypes(), pager.refresh()])
  }

  useMount(loadTypes)
  // A card has its goods from its approval on, and again once its enterprise has renewed.
  useChange(`${card.status} ${card.merchantStatus}`, refresh)

  return {
    card,
    paging,
    typeList,
    categoryCode: category.current,
    changeEventType,
    more: () => void (paging.items.length && pager.more()),
    refresh,
  }
}

export type CardGoods = ReturnType<typeof useCardGoods>
