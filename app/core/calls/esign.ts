import { get, gives, givesList, givesNothing, givesOrNull, params, post, REMOTE_URL } from '../call'
import type { AgreementRecord, SignerIdentity } from '../types/agreement'

const byFile = params<{ fileId: string }>

export const esignCalls = {
  getAgreementList: get(
    `${REMOTE_URL}/esign/agreements`,
    params<{ userId: string }>,
    givesList<AgreementRecord>,
  ),
  getAgreementDetail: get(`${REMOTE_URL}/esign/agreement`, byFile, gives<AgreementRecord>),
  /** Empty until the signed document has been made. */
  getAgreementFileUrl: get(`${REMOTE_URL}/esign/agreement/file`, byFile, givesOrNull<string>),
  getSignInfoPerson: get(`${REMOTE_URL}/esign/person`, byFile, givesOrNull<SignerIdentity>),
  getSignInfoStore: get(`${REMOTE_URL}/esign/store`, byFile, givesOrNull<SignerIdentity>),
  personCreatedOrChangeFlow: post(`${REMOTE_URL}/esign/person/flow`, params<SignerIdentity>, givesNothing),
  storeCreatedOrChangeFlow: post(`${REMOTE_URL}/esign/store/flow`, params<SignerIdentity>, givesNothing),
}
