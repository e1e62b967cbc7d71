import { useCallback, useRef } from 'react'
import { EmptyView } from '../../../component/states/EmptyView'
import { type CardApplication, cardApplicationCalls } from '../../../core/calls/cardApplications'
import { emit } from '../../../core/events'
import { useListen } from '../../../core/hooks/lifetime'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { ClerkApplyRow } from './ClerkApplyRow'

const api = service(cardApplicationCalls)
const RELOAD_EVENTS = ['clerkApply', 'MerchantClerkAccept', 'pushesMissed'] as const

interface Props {
  /** Code of the enterprise; without it the user's own. */
  permissionCode?: string | null
  /** Runs when 同意 is tapped, before the platform answers. */
  onAccepting?: (application: CardApplication) => void
}

/** The card applications that wait for an enterprise, each with its two answers. */
export function ClerkApplyList({ permissionCode, onAccepting }: Props) {
  const list = useRef<CYListHandle<CardApplication>>(null)
  const reload = () => list.current?.reload()
  useListen(RELOAD_EVENTS, reload)

  const loadPage = useCallback(
    async (page: number, limit: number) => {
      const skip = (page - 1) * limit
      const answer = await (permissionCode
        ? api.clerk_apply_list_permission(permissionCode, skip, limit)
        : api.clerk_apply_list(skip, limit))
      if (answer.success) return answer.data ?? []
      toast(answer.message)
      return null
    },
    [permissionCode],
  )

  const decide = async ({ id }: CardApplication, isAccepted: boolean) => {
    const { success, message } = await (isAccepted ? api.clerk_apply_agree(id) : api.clerk_apply_disagree(id))
    if (!success) {
      toast(message)
      // Somebody else may have decided it.
      return reload()
    }
    toast(isAccepted ? '已同意申请' : '已驳回申请')
    emit('MerchantClerkAccept')
    messageReq()
  }

  const accept = (application: CardApplication) => {
    onAccepting?.(application)
    return decide(application, true)
  }
  const reject = (application: CardApplication) => decide(application, false)

  return (
    <CYList<CardApplication>
      ref={list}
      requestNetworkData={loadPage}
      pageLimit={10}
      renderIndexPath={({ item }) => (
        <ClerkApplyRow key={item.id} data={item} onAccept={accept} onReject={reject} />
      )}
      waterfallListRenderEmpty={() => <EmptyView picture="card" noticeString="暂无人申请！" />}
    />
  )
}
