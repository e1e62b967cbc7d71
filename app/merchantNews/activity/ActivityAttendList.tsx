import { Page } from '../../component/layout/Page'
import type { PageState } from '../../component/states/multiStateConfig'
import { colors } from '../../component/theme'
import { PARTICIPANTS_PER_PAGE, participantCalls } from '../../core/calls/news'
import { service } from '../../core/service'
import type { Participation } from '../../core/types/news'
import { LongList } from '../../large_list/LongList'
import { Pager } from '../../large_list/Pager'
import type { Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { PagingFooter } from '../newItem/PagingFooter'
import { ActivityAttendRow, ATTEND_ROW_HEIGHT } from './ActivityAttendRow'

const { eventAttend_page } = service(participantCalls)

export interface ActivityAttendListParams {
  eventCode?: string
}

const heightOf = () => ATTEND_ROW_HEIGHT
const renderRow = (row: Participation) => <ActivityAttendRow data={row} />

const statusOf = ({ failed, answered, running, items }: Paging<unknown>): PageState => {
  if (failed) return 'error'
  if (!answered) return running ? 'loading' : 'content'
  return items.length ? 'content' : 'empty'
}

/** Who has taken part in an offer. */
export default class ActivityAttendList extends BaseScreen<
  ActivityAttendListParams,
  { paging: Paging<Participation> }
> {
  private pager: Pager<Participation> = new Pager(
    async page => {
      const { success, data } = await eventAttend_page(this.params.eventCode!, page)
      return success ? { rows: data.list, last: data.list.length < PARTICIPANTS_PER_PAGE } : null
    },
    paging => this.setState({ paging }),
    { first: 0 },
  )
  state = { paging: this.pager.paging }

  componentDidMount() {
    this.refresh()
  }

  private refresh = () => {
    if (this.params.eventCode) this.pager.refresh()
  }

  /** Also asks for a failed page again. */
  private more = () => {
    if (this.params.eventCode) this.pager.more()
  }

  renderContentView() {
    const { paging } = this.state
    return (
      <Page
        title="活动参与列表"
        back={this.getBackView()}
        status={statusOf(paging)}
        onRetry={this.more}
        backgroundColor={colors.surface}
        scroll={false}
      >
        <LongList
          items={paging.items}
          heightOf={heightOf}
          drawItem={renderRow}
          footer={<PagingFooter paging={paging} onMore={this.more} />}
          refreshing={paging.answered && paging.running === 'first'}
          onRefresh={this.refresh}
          onEndNear={paging.items.length ? this.more : undefined}
        />
      </Page>
    )
  }
}
