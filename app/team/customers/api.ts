import { service } from '../../core/service'
import { teamCountApi, teamManageApi } from '../api'
import type { CustomerRelationRequest } from '../calls'
import { companyCustomerCalls, personalTeamCalls, teamUserCalls } from './calls'

const personal = service(personalTeamCalls)

export const personalTeamApi = {
  ...personal,
  getClientListByKey: personal.getCustomerByCompany,
  getClientBuyBuStore: teamCountApi.getClientBuyBuStore,
}

export const companyCustomerApi = {
  ...service(companyCustomerCalls),
  updateBindCustomerRelation: teamManageApi.UpdateBindCustomerRelation,
  delCustomerRelation: (request: CustomerRelationRequest) =>
    teamManageApi.UpdateUnBindCustomerRelation(request),
}

export const teamUserApi = service(teamUserCalls)
