import type { Answer } from './call'
import { branchCalls } from './calls/branches'
import { service } from './service'
import { d } from './state'

const calls = service(branchCalls)

const isEmpty = (data: unknown) => (Array.isArray(data) ? !data.length : !data)

/** The data of an answer. Rejects with the call's path after a failure, and after an empty answer if `needed`. */
const dataOf = async <Out>(name: keyof typeof branchCalls, sent: Promise<Answer<Out>>, needed = false) => {
  const answer = await sent
  if (answer.success && !(needed && isEmpty(answer.data))) return answer.data as NonNullable<Out>
  throw `${branchCalls[name].path}:`
}

interface OfMerchant {
  merchantCode: string
}

/** The branches of a chain, and the settings of enterprises. */
export const merchantBranchApi = {
  getMerchantConfig: ({ merchantCode }: OfMerchant) =>
    dataOf('branchData', calls.branchData({ merchantCode }), true),

  /** The same figures. Undefined where a young chain has none yet. */
  getChainFigures: async ({ merchantCode }: OfMerchant) =>
    (await dataOf('branchData', calls.branchData({ merchantCode }))) ?? undefined,

  listBrachStoreList: ({ merchantCode }: OfMerchant) =>
    dataOf('branchList', calls.branchList({ merchantCode }), true),

  allBrachStoreList: ({ merchantCode }: OfMerchant) =>
    dataOf('branchListAll', calls.branchListAll({ merchantCode }), true),

  listMerchantListConfig: ({
    merchantCode,
    type = 'chain',
    code,
  }: OfMerchant & { type?: string; code?: string }) =>
    dataOf('configValueList', calls.configValueList({ merchantCode, type, ...(code && { code }) })),

  pageBranchStoreList: ({
    merchantCode,
    index = 1,
    limit = 100,
    districtType,
    districtCode = '',
    filter = '',
  }: OfMerchant & {
    index?: number
    limit?: number
    districtType?: 'gdProvince' | 'gdCity'
    districtCode?: string
    filter?: string
  }) =>
    dataOf(
      'branchPage',
      calls.branchPage({ merchantCode, index, limit, districtType, districtCode, filter }),
    ),
}

/** What a head store allows its branch: the value "0" means no goods of its own. */
export const branchStoreApi = {
  allBrachStoreList: ({
    merchantCode,
    type = 'branchStore',
    code = 'branch.store.self',
  }: OfMerchant & { type?: string; code?: string }) =>
    dataOf('configValue', calls.configValue({ merchantCode, type, code })),

  check365AllowPushEvent: ({ storeCode = d.user?.merchantCode }: { storeCode?: string } = {}) =>
    dataOf('allowPushEvent', calls.allowPushEvent({ storeCode })),
}
