import { agencyCalls } from '../../../core/calls/agency'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { AGENCY_ACCEPTED } from '../../../core/types/agency'
import type { ImGroup } from '../../../core/types/groups'
import { loadedOf } from '../../../large_list/PagerList'
import { type AgentPage, memberIdsOf } from './AgentPicker'

const { productAgentStorePage } = service(agencyCalls)

/** The accepted agents of the user's own enterprise, for the agent picker. */
export const agentPages =
  (group?: ImGroup) =>
  async (pageIndex: number, isFirst: boolean): Promise<AgentPage> => {
    const members = isFirst ? await memberIdsOf(group) : undefined
    const storeCode = d.user?.merchantCode
    if (!storeCode) return { rows: [], last: true, members }
    const query = { pageIndex, pageLimit: 10, storeCode, statuses: `[${AGENCY_ACCEPTED}]` }
    const loaded = loadedOf(await productAgentStorePage(query))
    return { ...loaded, members }
  }
