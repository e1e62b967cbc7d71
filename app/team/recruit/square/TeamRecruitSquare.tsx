import { useCallback, useRef, useState } from 'react'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { catalogueCalls } from '../../../core/calls/catalogue'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import { openFor } from '../../../core/routing/openFor'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import { PagerList } from '../../../large_list/PagerList'
import { buttonFooter } from '../../../large_list/PagingFooter'
import { NoPage } from '../../../large_list/paging'
import { usePager } from '../../../large_list/usePager'
import { EMPTY_LIST, sliceAt } from '../../lists'
import { advertApi } from '../api'
import type { StaffingAd } from '../calls'
import { RecruitAdTile } from './RecruitAdTile'
import { SquareHeader } from './SquareHeader'

const { taskTagList } = service(catalogueCalls)

const TAGS = { rootCode: 'staffingMerchant' }
const BY_SALES = 'count_desc'

interface Query {
  filter: string
  /** The service spells the key of a reload `orderby`. */
  sortKey: 'orderBy' | 'orderby'
  tagCode: string
  direction: 'asc' | 'desc'
}

const FIRST: Query = { filter: '', sortKey: 'orderBy', tagCode: '', direction: 'desc' }

/** The adverts of all enterprises that look for partners. */
export default function TeamRecruitSquare() {
  const { key, latest } = useScreen()
  const [categories, setCategories] = useState<{ code: string; name: string }[]>([])
  const [selected, setSelected] = useState(0)
  const [direction, setDirection] = useState(FIRST.direction)
  /** The advert whose action shows. */
  const [openId, setOpenId] = useState<string | null>(null)
  const typed = useRef('')
  /** The query of the list on show. */
  const query = useRef(FIRST)
  const { pager, paging } = usePager<StaffingAd>(async (page, isFirst) => {
    const { filter, sortKey, tagCode, direction: orderByType } = query.current
    const slice = sliceAt(page)
    const answer = await advertApi.biz_merchant_staffing_page_list({
      ...slice,
      filter,
      orderByType,
      ...(tagCode && { tagCode }),
      ...(isFirst ? { [sortKey]: BY_SALES } : { orderBy: orderByType === 'desc' ? BY_SALES : '' }),
    })
    if (answer.success) return { rows: answer.data ?? [], last: answer.data?.length !== slice.limit }
    throw new NoPage(answer.message)
  })

  const start = (change: Partial<Query>, clear: boolean) => {
    query.current = { ...query.current, filter: typed.current, sortKey: 'orderBy', ...change }
    return pager.refresh(clear)
  }

  const reload = () => start({}, false)

  /** Rows of the former query must not stay when the new one fails. */
  const requery = (change: Partial<Query> = {}) => start(change, true)

  useListen('search', reload)
  useListen('merchantNewReLoad', () => start({ sortKey: 'orderby' }, true))
  useListen('merchantNewDel', id => pager.setItems(pager.paging.items.filter(one => one.id !== id)))
  const loadCategories = async () => {
    const answer = await latest(taskTagList(TAGS))
    if (!answer) return
    if (!answer.success) return toast('获取分类列表失败！')
    const industries = (answer.data.subs ?? []).filter(({ code }) => code !== 'official')
    setCategories([{ code: 'all', name: '全部' }, ...industries])
  }
  useMount(loadCategories)

  const refresh = () => {
    loadCategories()
    return reload()
  }

  const select = (index: number) => {
    if (index < 0) return
    setSelected(index)
    requery({ tagCode: index > 0 ? categories[index].code : '' })
  }

  const pickCategory = async () => {
    const picked = await openFor('MerChantBankTagListSelect', { tagParams: TAGS, isPicker: true })
    if (picked) select(categories.findIndex(one => one.code === picked.code))
  }

  const onType = (text: string) => {
    const isCleared = typed.current && !text
    typed.current = text
    if (isCleared) requery()
  }

  const sort = () => {
    const next = direction === 'desc' ? 'asc' : 'desc'
    setDirection(next)
    requery({ direction: next })
  }

  const renderTile = useCallback(
    (advert: StaffingAd) => {
      const isOpen = advert.id === openId
      return (
        <RecruitAdTile
          advert={advert}
          isOpen={isOpen}
          onToggle={() => setOpenId(isOpen ? null : advert.id)}
        />
      )
    },
    [openId],
  )

  const header = (
    <SquareHeader
      categories={categories}
      selected={selected}
      direction={direction}
      onType={onType}
      onSearch={() => requery()}
      onBanner={() => openView('TeamRecruitSquareExample', { go_back_key: key })}
      onSelect={select}
      onAllCategories={pickCategory}
      onSort={sort}
    />
  )
  return (
    <Page title="事业合伙人招聘广场" back scroll={false}>
      <PagerList
        pager={pager}
        paging={paging}
        header={header}
        columns={2}
        sides={w1(12)}
        extraData={openId}
        emptyText={EMPTY_LIST}
        footerTexts={buttonFooter('点击加载更多')}
        onRefresh={refresh}
        renderItem={renderTile}
      />
    </Page>
  )
}
