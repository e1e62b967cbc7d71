import { useRef } from 'react'
import { Page } from '../../component/layout/Page'
import { cardCalls } from '../../core/calls/cards'
import { goodsCalls } from '../../core/calls/goods'
import { useMount } from '../../core/hooks/lifetime'
import { openView } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import { judgeIsEstate } from '../../core/utils/productLabels'
import { useQueryPages } from '../list/PagedRows'
import { goodsCategoryQuery, playTypesFor } from './browseQuery'
import { GoodsGrid } from './GoodsGrid'
import { CategoryChips, useCategories } from './useCategories'

const calls = service({ ...cardCalls, ...goodsCalls })

export interface MerchantEventListParams {
  /** Code of the enterprise. */
  code?: string
  /** Where the visit began; handed on to the goods' page. */
  scene?: string
  sceneDT?: string
}

/** Null when the platform does not answer. */
const isStaffOf = async (code: string): Promise<boolean | null> => {
  if (!code || !d.user) return false
  if (d.user.merchantCode === code) return true
  const { success, data } = await calls.clerk_apply_check_status(code, d.user.id)
  return success ? [0, 1, 2].includes(data) : null
}

/** The goods of one enterprise, by its categories. */
export default function MerchantEventList({ code = '', scene = '', sceneDT = '0' }: MerchantEventListParams) {
  const staffCheck = useRef<Promise<boolean | null>>(null)
  /** Asked once: all other requests of the screen wait for the answer. */
  const isStaff = async () => {
    staffCheck.current ??= isStaffOf(code)
    return (await staffCheck.current) === true
  }
  const categories = useCategories(async () =>
    calls.eventType_eventTypeListget(goodsCategoryQuery(code, await isStaff(), 0)),
  )
  const pages = useQueryPages(
    categories.filter,
    async (filter, pageIndex) =>
      code
        ? calls.eventFastHomePage({
            pageIndex,
            pageLimit: 10,
            merchantCode: code,
            storeCode: code,
            sortType: 'customize',
            sortOrder: 'asc',
            typeCodes: JSON.stringify(playTypesFor(await isStaff())),
            ...filter,
          })
        : null,
    0,
  )
  useMount(() => code && categories.load())

  const pull = () => {
    staffCheck.current = staffCheck.current?.then(known => known ?? isStaffOf(code)) ?? null
    categories.load()
  }

  const openPicker = async () => {
    const chosen = await openFor('MerchantCardCategorySelectPage', {
      merchantCode: code,
      eventTypeParams: goodsCategoryQuery(code, await isStaff(), 1),
      bShowAllCategory: true,
    })
    if (chosen) categories.choose(chosen[0].code)
  }

  const openGoods = async ({ code: eventCode, product, merchant }: GoodsEvent) => {
    if (!eventCode) return
    const credit = (await isStaff()) && d.user?.code ? { clerk_code: d.user.code } : {}
    const opening = { eventCode, scene, sceneDT, typeCode: product?.typeCode, ...credit }
    if (merchant) touchRouterWechat(merchant.code, 'event', opening)
    else openView(judgeIsEstate(product?.typeCode), opening)
  }

  return (
    <Page
      title="商品列表"
      back
      header={<CategoryChips categories={categories} nameOfAll="全部商品" onShowAll={openPicker} />}
      status={code ? 'content' : 'empty'}
      emptyText="努力加载完成，但列表空空如也"
      scroll={false}
    >
      <GoodsGrid pages={pages} onOpen={openGoods} onPull={pull} />
    </Page>
  )
}
