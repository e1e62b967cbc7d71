import { get, gives, givesNothing, givesOrNull, params, post } from '../call'
import type { AgreementRecord, SignerIdentity } from '../types/agreement'

const byFile = params<{ fileId: string }>

export const esignCalls = {
  getAgreementList: get('/remote/esign/agreements', params<{ userId: string }>, gives<AgreementRecord[]>),
  getAgreementDetail: get('/remote/esign/agreement', byFile, gives<AgreementRecord>),
  /** Empty until the signed document has been made. */
  getAgreementFileUrl: get('/remote/esign/agreement/file', byFile, gives<string>),
  getSignInfoPerson: get('/remote/esign/person', byFile, givesOrNull<SignerIdentity>),
  getSignInfoStore: get('/remote/esign/store', byFile, givesOrNull<SignerIdentity>),
  personCreatedOrChangeFlow: post('/remote/esign/person/flow', params<SignerIdentity>, givesNothing),
  storeCreatedOrChangeFlow: post('/remote/esign/store/flow', params<SignerIdentity>, givesNothing),
}
