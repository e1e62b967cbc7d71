import { type ReactElement, type ReactNode, useState } from 'react'
import { View } from 'react-native'
import type { Answer, Page } from '../../../core/call'
import { PagerList } from '../../../large_list/PagerList'
import { buttonFooter } from '../../../large_list/PagingFooter'
import { quietPage } from '../../../large_list/paging'
import { useQueryPager } from '../../../large_list/useQueryPager'
import type { Bounds } from '../../calls'
import { RankingHeader } from '../../home/RankingHeader'
import { EMPTY_LIST, NO_BOUNDS } from '../../lists'
import { look } from '../../look'
import type { PeriodPage } from '../calls'

export const TEAM_USER_FOOTER = buttonFooter('查看更多')

interface Props<T> {
  load: (page: PeriodPage) => Promise<Answer<Page<T>>>
  /** A header between the period and the rows. */
  header?: ReactNode
  emptyText?: string
  renderItem: (row: T, reload: () => void) => ReactElement
}

/** A tab page: rows under a period of its own. */
export function TeamUserList<T>({ load, header, emptyText = EMPTY_LIST, renderItem }: Props<T>) {
  const [bounds, setBounds] = useState(NO_BOUNDS)
  const list = useQueryPager(bounds, async ({ startTime: beginTime, endTime }: Bounds, pageIndex) =>
    quietPage(await load({ beginTime, endTime, pageIndex, pageLimit: 20 })),
  )
  return (
    <View style={[look.fill, look.band]}>
      <RankingHeader onPeriod={setBounds} />
      {header}
      <PagerList
        {...list}
        emptyText={emptyText}
        footerTexts={TEAM_USER_FOOTER}
        renderItem={row => renderItem(row, () => list.pager.renew())}
      />
    </View>
  )
}
