import { type ReactElement, useState } from 'react'
import type { Answer, Page } from '../../core/call'
import { PagerList } from '../../large_list/PagerList'
import { RULED_FOOTER } from '../../large_list/PagingFooter'
import { quietPage } from '../../large_list/paging'
import { useQueryPager } from '../../large_list/useQueryPager'
import type { Days } from '../calls'
import { EMPTY_LIST, NO_DAYS } from '../lists'
import { ClientFilterHeader } from '../partner/ClientFilterHeader'

type Query = Days & { searchKey: string | null }

interface Props<T> {
  placeholder: string
  hasPeriod?: boolean
  /** Points kept free below the last row. */
  bottomRoom?: number
  load: (query: Query, pageIndex: number) => Promise<Answer<Page<T>>>
  renderItem: (customer: T) => ReactElement
}

/** Customers under a search field and, where asked for, a period. */
export function CustomerList<T>({ placeholder, hasPeriod, bottomRoom, load, renderItem }: Props<T>) {
  const [query, setQuery] = useState<Query>({ ...NO_DAYS, searchKey: null })
  const change = (part: Partial<Query>) => setQuery(before => ({ ...before, ...part }))
  const list = useQueryPager(query, async (asked, page) => quietPage(await load(asked, page)))
  return (
    <>
      <ClientFilterHeader
        placeholder={placeholder}
        onSearch={searchKey => change({ searchKey })}
        onDays={hasPeriod ? change : undefined}
      />
      <PagerList
        {...list}
        emptyText={EMPTY_LIST}
        footerTexts={RULED_FOOTER}
        renderItem={renderItem}
        contentStyle={{ paddingBottom: bottomRoom }}
      />
    </>
  )
}
