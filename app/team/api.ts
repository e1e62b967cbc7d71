import { merchantCalls } from '../core/calls/merchants'
import { service } from '../core/service'
import { teamCountCalls, teamManageCalls, teamStatisticsCalls } from './calls'

export const { merchantInfo } = service(merchantCalls)
export const teamManageApi = service(teamManageCalls)
export const teamStatisticsApi = service(teamStatisticsCalls)

const counts = service(teamCountCalls)

/** One of its endpoints goes by three names. */
export const teamCountApi = {
  ...counts,
  getTagListByCode: counts.getTteamCount,
  getCopartnerDetailByBushiness: counts.getTteamCount,
}
