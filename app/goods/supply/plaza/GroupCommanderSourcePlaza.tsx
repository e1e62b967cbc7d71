import { useCallback, useRef, useState } from 'react'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchInputBar } from '../../../component/search/SearchInputBar'
import { catalogueCalls } from '../../../core/calls/catalogue'
import { goodsCalls } from '../../../core/calls/goods'
import { useMount } from '../../../core/hooks/lifetime'
import { useLatest } from '../../../core/hooks/useLatest'
import { useScreen } from '../../../core/hooks/useScreen'
import { openFor } from '../../../core/routing/openFor'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { SourceRecord } from '../../../core/types/source'
import { DotMenuButton } from '../../../switch/quick/DotMenuButton'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../../switch/quick/quickFunctionNav'
import { AgencyProductItem, sourceCellHeight } from '../../browse/AgencyProductItem'
import { PagedRows, useQueryPages } from '../../list/PagedRows'
import { openSource } from '../../sourceCommands'
import { PlazaHeader, type PlazaSort } from './PlazaHeader'

const { productPage, taskTagList } = service({ ...goodsCalls, taskTagList: catalogueCalls.taskTagList })

export interface PlazaParams {
  permissionCode?: string | null
  /** The industry that is chosen at first. */
  tagCode?: string
}

interface Filter {
  tagCode: string
  sortType: PlazaSort
}

const ALL = { code: 'all', name: '全部' }

/** A branch sees its head store's sources only, the private ones too. */
const headStore = () => (d.user?.merchantType === 'branchStore' && d.user.mainStoreCode) || undefined
const tagParams = () => ({ rootCode: 'productMerchant', mainStoreCode: headStore() })

/** The sources that brands offer to agents. */
export default function GroupCommanderSourcePlaza({ permissionCode, tagCode: first }: PlazaParams) {
  const { latest } = useScreen()
  const quick = useRef<QuickFunctionPopupHandle>(null)
  const [tags, setTags] = useState<{ code: string; name: string }[]>([])
  const latestTags = useLatest(tags)
  const [search, setSearch] = useState('')
  const [filter, setFilter] = useState<Filter>({ tagCode: first || ALL.code, sortType: 'time' })
  /** The keyword of the rows that show. They keep to it, whatever has been typed since. */
  const keyword = useRef('')
  const pages = useQueryPages(
    filter,
    ({ tagCode, sortType }, pageIndex, isAsked) => {
      const storeCode = headStore()
      if (!pageIndex && isAsked) keyword.current = search
      return productPage({
        pageIndex,
        pageLimit: 10,
        sortType,
        keyword: keyword.current,
        isChannel: 1,
        agentCode: d.user?.merchantCode ?? '',
        ...(tagCode !== ALL.code && { tagCodes: JSON.stringify([tagCode]) }),
        ...(storeCode && { storeCode, hidden: -1 }),
      })
    },
    0,
  )

  const loadTags = async () => {
    const answer = await latest(taskTagList(tagParams()))
    if (!answer) return
    if (!answer.success) toast('获取分类列表失败！')
    const loaded = answer.success
      ? [ALL, ...(answer.data.subs ?? []).filter(({ code }) => code !== 'official')]
      : latestTags.current
    setTags(loaded)
    // A tag that the row does not show must not filter the list.
    setFilter(now =>
      now.tagCode === ALL.code || loaded.some(({ code }) => code === now.tagCode)
        ? now
        : { ...now, tagCode: ALL.code },
    )
  }
  useMount(loadTags)

  /** The list starts over with a new filter, even if that is equal to the last one. */
  const change = (part: Partial<Filter>) => setFilter(now => ({ ...now, ...part }))

  const searchFor = (text: string) => {
    setSearch(text)
    change({})
  }

  const openTags = async () => {
    const tag = await openFor('MerChantBankTagListSelect', { tagParams: tagParams(), isPicker: true })
    if (tag && latestTags.current.some(({ code }) => code === tag.code)) change({ tagCode: tag.code })
  }

  // The rows show nothing that is typed, so no letter draws them again.
  const renderSource = useCallback(
    (source: SourceRecord) => (
      <AgencyProductItem data={source} showsBrand onPress={() => openSource(source, permissionCode)} />
    ),
    [permissionCode],
  )

  return (
    <>
      <Page
        title="企业货源广场"
        back
        right={<DotMenuButton callBack={() => quick.current?.showQuick()} />}
        header={
          <SearchInputBar
            searchKey={search}
            placeholderString="搜索想找货源..."
            autoFocus={false}
            onChangedContent={text => (text || !search ? setSearch(text) : searchFor(''))}
            search={searchFor}
          />
        }
        scroll={false}
      >
        <PagedRows
          {...pages}
          columns={2}
          sides={w1(12)}
          heightOf={sourceCellHeight}
          header={
            <PlazaHeader
              tags={tags}
              selected={tags.findIndex(({ code }) => code === filter.tagCode)}
              sortType={filter.sortType}
              onTag={index => change({ tagCode: tags[index].code })}
              onAllTags={openTags}
              onSort={sortType => change({ sortType })}
            />
          }
          renderItem={renderSource}
          extraData={permissionCode}
          onPull={loadTags}
        />
      </Page>
      <QuickFunctionPopup ref={quick} routerType={quickFunctionKeys.SOURCE_SQUARE} />
    </>
  )
}
