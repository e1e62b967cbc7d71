import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { openFor } from '../../core/routing/openFor'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { LivePrecast } from '../../core/types/live'
import { AlertDialog } from '../../core/utils/alerts'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { recordingApi } from '../api'
import { LivePrecastItem } from './CoverCard'

export interface PrecastListParams {
  chatroomId: string
  /** The enterprise whose name and picture a new pre-broadcast gets at first. */
  enterprise?: Enterprise | null
}

/** The broadcasts that a host has announced. */
export default function LivePrecastList({ chatroomId, enterprise }: PrecastListParams) {
  const { pager, paging } = usePager<LivePrecast>(async index =>
    loadedOf(await recordingApi.recordingPrecastPage(index, 50, chatroomId, undefined)),
  )

  const edit = async (precast?: LivePrecast) => {
    const saved = await openFor('LiveInfoEditor', {
      typePage: precast ? 'check' : 'new',
      data: precast ?? {},
      chatroomId,
      infodata: enterprise,
    })
    if (saved) pager.refresh()
  }

  const remove = async ({ id }: LivePrecast) => {
    const { success } = await recordingApi.recordingPrecastDel(id)
    toast(success ? '删除成功' : '删除失败')
    // Also after a failure: only the answer may have been lost.
    pager.refresh()
  }

  return (
    <Page back title="预播管理" right={<BarButton onPress={() => edit()}>新增</BarButton>} scroll={false}>
      <PagerList
        pager={pager}
        paging={paging}
        emptyText="暂无预播信息"
        renderItem={precast => (
          <LivePrecastItem
            data={precast}
            button={['查看', () => edit(precast)]}
            menu={{ 删除: () => AlertDialog('提示', '确定删除这条预播吗？', () => remove(precast)) }}
          />
        )}
      />
    </Page>
  )
}
