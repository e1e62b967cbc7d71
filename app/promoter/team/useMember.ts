import { useAnswer } from '../../core/hooks/useAnswer'
import { d } from '../../core/state'
import { useEnterpriseList } from '../enterprises/useEnterpriseList'
import { promoterApi } from '../promoterApi'
import type { TeamMember } from '../types'

export interface MemberParams {
  /** The member of the team. Missing for the signed-in user. */
  data?: TeamMember
}

/** What a member of the team has brought in: the sums, and the enterprises. */
export function useMember({ id = '' }: Partial<TeamMember> = {}) {
  const list = useEnterpriseList(id)
  const summary = useAnswer(
    () => promoterApi.biz_promoter_relation_user_lower_info(d.user?.id ?? '', id),
    [id],
  )
  const reload = () => {
    summary.refresh()
    return list.reload()
  }
  return { list, summary: summary.data === undefined ? undefined : (summary.data ?? {}), reload }
}
