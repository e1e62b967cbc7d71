import type { ComponentProps } from 'react'
import type { Answer, Page } from '../../core/call'
import { toast } from '../../core/toast'
import { Pager } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'
import { begin, type Loaded, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { NETWORK_TROUBLE, rowsOf } from '../rules'
import { RadarPullHeader } from './RadarFrame'
import { PULL_PAUSE } from './RadarScreen'

/** A page with this many rows may have another behind it. */
const FULL_PAGE = 20

/** A list of the radar. An empty or a failed page is told, and ends the list until it is loaded again. */
export abstract class RadarListScreen<P extends object, T, S = object> extends BaseScreen<
  P,
  Partial<S> & { paging: Paging<T> }
> {
  state = { paging: begin<T>() } as Partial<S> & { paging: Paging<T> }
  protected pager: Pager<T> = new Pager<T>(
    (page, isFirst) => this.loadPage(page, isFirst),
    paging => this.setState(state => ({ ...state, paging })),
  )

  /** Null where there is nothing to ask for. */
  protected abstract getList(page: number): Promise<Answer<Page<T> | null>> | null

  componentDidMount() {
    this.pager.refresh()
  }

  private async loadPage(page: number, isFirst: boolean): Promise<Loaded<T> | null> {
    const request = this.getList(page)
    if (!request) return { rows: [], last: true }
    const answer = await this.latest(request)
    if (!answer) return null
    if (!answer.success) {
      toast(NETWORK_TROUBLE)
      return { rows: isFirst ? this.pager.paging.items : [], last: true }
    }
    const rows = rowsOf(answer)
    if (!rows.length) toast('暂无数据')
    return { rows, last: rows.length < FULL_PAGE }
  }

  protected onRefresh(): Promise<void> {
    return new Promise(resolve =>
      this.after(PULL_PAUSE, () => {
        resolve()
        this.pager.refresh()
      }),
    )
  }

  protected renderList(props: Omit<ComponentProps<typeof PagerList<T>>, 'pager' | 'paging'>) {
    return (
      <PagerList
        pager={this.pager}
        paging={this.state.paging}
        nearness={0.3}
        showsVerticalScrollIndicator={false}
        RefreshHeader={RadarPullHeader}
        onRefresh={() => this.onRefresh()}
        {...props}
      />
    )
  }
}
