import type { Answer } from '../core/call'
import { service } from '../core/service'
import { mainMineApi } from '../pages/mainMine/calls'
import { customerRadarCalls } from './calls'

const radar = service(customerRadarCalls)
const workbench = service(mainMineApi)

/** Resolves with the payload, and rejects with the failure's data or with null. */
const promised =
  <In, Out>(call: (query: In) => Promise<Answer<Out>>) =>
  async (query: In): Promise<NonNullable<Out>> => {
    const { success, data } = await call(query)
    return success && data ? data : Promise.reject(data ?? null)
  }

export const customerRadarApi = {
  ...radar,
  getCustomerData: workbench.getOverview,
  getMerchantOverView: radar.getDataOverView,
  getEventList: promised(radar.getEventListForAgent),
  getICListPage: promised(radar.getICListPage),
  getManagementSas: promised(workbench.getManagementSas),
  getMainStoreSas: promised(workbench.getMainStoreSas),
}
