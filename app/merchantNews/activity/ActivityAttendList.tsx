import { Page } from '../../component/layout/Page'
import type { PageState } from '../../component/states/multiStateConfig'
import { colors } from '../../component/theme'
import { PARTICIPANTS_PER_PAGE, participantCalls } from '../../core/calls/news'
import { service } from '../../core/service'
import type { Participation } from '../../core/types/news'
import { LongList } from '../../large_list/LongList'
import { NextPageFooter } from '../../large_list/NextPageFooter'
import type { Paging } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { ActivityAttendRow, ATTEND_ROW_HEIGHT } from './ActivityAttendRow'

const { eventAttend_page } = service(participantCalls)

export interface ActivityAttendListParams {
  eventCode?: string
}

const heightOf = () => ATTEND_ROW_HEIGHT
const renderRow = (row: Participation) => <ActivityAttendRow data={row} />

const statusOf = ({ failed, answered, items }: Paging<unknown>): PageState => {
  if (failed) return 'error'
  if (!answered) return 'loading'
  return items.length ? 'content' : 'empty'
}

/** The people who have taken part in an offer. */
export default function ActivityAttendList({ eventCode }: ActivityAttendListParams) {
  const { pager, paging } = usePager(
    async page => {
      // The platform counts the pages from 0.
      const { success, data } = await eventAttend_page(eventCode!, page - 1)
      return success ? { rows: data.list, last: data.list.length < PARTICIPANTS_PER_PAGE } : null
    },
    { autoLoad: Boolean(eventCode) },
  )

  const refresh = () => {
    if (eventCode) pager.refresh()
  }

  /** Loads the next page, or a failed one again. */
  const more = () => {
    if (eventCode) pager.more()
  }

  return (
    <Page
      back
      title="活动参与列表"
      status={eventCode ? statusOf(paging) : 'content'}
      onRetry={more}
      backgroundColor={colors.surface}
      scroll={false}
    >
      <LongList
        items={paging.items}
        heightOf={heightOf}
        renderItem={renderRow}
        footer={<NextPageFooter paging={paging} onMore={more} />}
        refreshing={paging.answered && paging.running === 'first'}
        onRefresh={refresh}
        onEndNear={paging.items.length ? more : undefined}
      />
    </Page>
  )
}
