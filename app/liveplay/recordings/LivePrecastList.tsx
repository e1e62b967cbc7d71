import { Page } from '../../component/layout/Page'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { LivePrecast } from '../../core/types/live'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { recordingApi } from '../api'
import { LivePrecastItem } from './CoverCard'

export interface PrecastListParams {
  chatroomId: string
  /** Gives a new pre-broadcast its first title and cover. */
  infodata?: Enterprise | null
}

/** The broadcasts that a host has announced. */
export default class LivePrecastList extends BaseScreen<PrecastListParams, { paging: Paging<LivePrecast> }> {
  state = { paging: begin<LivePrecast>() }
  private pager = new Pager<LivePrecast>(
    async index =>
      loadedOf(await recordingApi.recordingPrecastPage(index, 50, this.params.chatroomId!, undefined)),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.pager.refresh()
  }

  private edit(precast?: LivePrecast) {
    const { chatroomId, infodata } = this.params
    this.openView('LiveInfoEditor', {
      typePage: precast ? 'check' : 'new',
      data: precast ?? {},
      chatroomId,
      infodata,
      newSuccessCallback: () => this.pager.refresh(),
    })
  }

  private async remove({ id }: LivePrecast) {
    const { success } = await recordingApi.recordingPrecastDel(id)
    toast(success ? '删除成功' : '删除失败')
    if (success) this.pager.refresh()
  }

  render() {
    return (
      <Page
        title="预播管理"
        back={this.getBackView()}
        right={this.getPressView('新增', () => this.edit())}
        scroll={false}
      >
        <PagerList
          pager={this.pager}
          paging={this.state.paging}
          emptyText="暂无预播信息"
          renderItem={precast => (
            <LivePrecastItem
              data={precast}
              button={['查看', () => this.edit(precast)]}
              menu={{ 删除: () => this.remove(precast) }}
            />
          )}
        />
      </Page>
    )
  }
}
