export interface PendingCounts {
  taskCount: number
  agentCount: number
  clerkCount: number
}

/** What waits for the enterprise, in one line; "" when nothing does. */
export const pendingText = ({ taskCount, agentCount, clerkCount }: PendingCounts): string => {
  const parts = [
    taskCount > 0 && `${taskCount}笔订单`,
    agentCount > 0 && `${agentCount}条代理申请`,
    clerkCount > 0 && `${clerkCount}条名片申请`,
  ].filter(Boolean)
  return parts.length ? `待处理：${parts.join('、')}` : ''
}
