import { createRef } from 'react'
import { EmptyView } from '../../../component/states/EmptyView'
import { type CardApplication, cardApplicationCalls } from '../../../core/calls/cardApplications'
import { emit } from '../../../core/events'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { BaseScreen } from '../../../shell/BaseScreen'
import { ClerkApplyRow } from './ClerkApplyRow'

const api = service(cardApplicationCalls)

const PAGE_SIZE = 10

interface Props {
  /** Code of the enterprise; without it the user's own. */
  permissionCode?: string | null
  /** The user has tapped "同意"; the platform has not answered yet. */
  onAccepting?: (application: CardApplication) => void
}

/** The card applications that wait for an enterprise, each with its two answers. */
export class ClerkApplyList extends BaseScreen<object, object, Props> {
  private list = createRef<CYListHandle<CardApplication>>()

  componentDidMount() {
    this.listen('clerkApply', this.reload)
    this.listen('MerchantClerkAccept', this.reload)
  }

  private reload = () => this.list.current?.initRequestNetworkData()

  private loadPage = async (page: number) => {
    const { permissionCode } = this.props
    const skip = (page - 1) * PAGE_SIZE
    const answer = await (permissionCode
      ? api.clerk_apply_list_permission(permissionCode, skip, PAGE_SIZE)
      : api.clerk_apply_list(skip, PAGE_SIZE))
    if (answer.success) return answer.data ?? []
    toast(answer.message)
    return null
  }

  private async decide({ id }: CardApplication, isAccepted: boolean) {
    const { success, message } = await (isAccepted ? api.clerk_apply_agree(id) : api.clerk_apply_disagree(id))
    if (!success) {
      toast(message)
      // Somebody else may have decided it.
      return this.reload()
    }
    toast(isAccepted ? '已同意申请' : '已驳回申请')
    emit('MerchantClerkAccept')
    messageReq()
  }

  private accept = (application: CardApplication) => {
    this.props.onAccepting?.(application)
    this.decide(application, true)
  }

  private reject = (application: CardApplication) => this.decide(application, false)

  renderContentView() {
    return (
      <CYList<CardApplication>
        ref={this.list}
        requestNetworkData={this.loadPage}
        pageLimit={PAGE_SIZE}
        renderIndexPath={({ item }) => (
          <ClerkApplyRow key={item.id} data={item} onPress={this.accept} reject={this.reject} />
        )}
        waterfallListRenderEmpty={() => <EmptyView picture="card" noticeString="暂无人申请！" />}
      />
    )
  }
}
