import { get, gives, params, post } from '../call'
import type { AgreementRecord, SignerIdentity } from '../types/agreement'

const byFile = params<{ fileId: string }>

export const esignCalls = {
  getAgreementList: get('/remote/esign/agreements', params<{ userId: string }>, gives<AgreementRecord[]>),
  getAgreementDetail: get('/remote/esign/agreement', byFile, gives<AgreementRecord>),
  /** Empty until the signed document has been made. */
  getAgreementFileUrl: get('/remote/esign/agreement/file', byFile, gives<string>),
  getSignInfoPerson: get('/remote/esign/person', byFile, gives<SignerIdentity | null>),
  getSignInfoStore: get('/remote/esign/store', byFile, gives<SignerIdentity | null>),
  personCreatedOrChangeFlow: post('/remote/esign/person/flow', params<SignerIdentity>, gives<null>),
  storeCreatedOrChangeFlow: post('/remote/esign/store/flow', params<SignerIdentity>, gives<null>),
}
