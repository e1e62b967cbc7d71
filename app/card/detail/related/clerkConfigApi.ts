import { dataOf } from '../../../core/answer'
import { type Answer, CLOUD_URL, type InOf, REMOTE_URL } from '../../../core/call'
import { branchCalls } from '../../../core/calls/branches'
import { cardConfigCalls, POSITION_EDIT } from '../../../core/calls/cardConfig'
import { cardPageCalls } from '../../../core/calls/cardHolder'
import { service } from '../../../core/service'
import { d } from '../../../core/state'

const api = service({ ...cardConfigCalls, ...cardPageCalls, configValueList: branchCalls.configValueList })

/** Rejects with the call's path below its root: callers show texts of their own. */
const labelled = <T>(name: keyof typeof cardConfigCalls, sent: Promise<Answer<T>>) => {
  const { path } = cardConfigCalls[name]
  return dataOf(sent).catch(() => Promise.reject(`${path.replace(CLOUD_URL, '').replace(REMOTE_URL, '')}:`))
}

interface Relation {
  merchantCodes: string[]
  leaderClerkId: string
}

const relationOf = ({ merchantCodes, leaderClerkId }: Relation) => ({
  merchantCodes: JSON.stringify(merchantCodes),
  leaderClerkId,
  userId: d.user?.id,
})

export const clerkConfigApi = {
  getClerkList: (asked: { index?: number; merchantCode: string; userId: string }) =>
    labelled('getClerkList', api.getClerkList({ limit: 200, index: 1, ...asked })),
  getMerchantListOfClerk: (asked: { searchValue?: string; index: number; leaderClerkId: string }) =>
    labelled(
      'getMerchantListOfClerk',
      api.getMerchantListOfClerk({ limit: 20, userId: d.user?.id, ...asked }),
    ),
  updateRelateMerchantListOfClerk: (relation: Relation) =>
    dataOf(api.updateRelateMerchantListOfClerk({ ...relationOf(relation), type: 'common' })),
  delectMerchantOfClerk: (relation: Relation) =>
    labelled('delectMerchantOfClerk', api.delectMerchantOfClerk(relationOf(relation))),
  editByType: (
    fields: Omit<InOf<typeof cardConfigCalls.editByType>, 'merchantType'> & { merchantType?: string },
  ) => dataOf(api.editByType({ merchantType: '365', ...fields })),
  getPermissionByChangeStaffPosition: ({ merchantCode }: { merchantCode: string }) =>
    api.configValueList({ merchantCode, type: 'clerk' }),
  changePermissionByStaffPosition: (setting: { merchantCode: string; value: 0 | 1 }) =>
    api.bizMerchantConfigValueSet({ ...setting, type: 'clerk', code: POSITION_EDIT }),
  countByParentUserIdAndCode: api.countByParentUserIdAndCode,
}
