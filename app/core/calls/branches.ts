import { get, givesList, givesOrNull, givesPage, ORDER_URL, params, REMOTE_URL } from '../call'
import type { Enterprise } from '../types/enterprise'

/**
 * One setting of an enterprise; some values are JSON text. By `type` and `code`:
 *
 * - `merchantIndexCard`, `merchant.index.card`: "1" puts the posts before the goods, "0" the goods first. Without it the
 *   enterprise's home lists no goods, so each needs it from the beginning.
 * - `clerkProductName`, `clerk.product.name` and `clerkNewsName`, `clerk.news.name`: the titles of the two lists.
 * - `branchStore`, `branch.store.self`: "0" forbids a branch to sell goods of its own.
 * - `merchant`, `merchant.video.time`: how many seconds a video may last.
 * - `clerk`, `clerk.position.edit`: "0" forbids staff to change the position on their cards.
 * - `chain`, `chain.amap.geo`: where a main store lies, as JSON text like `amapGeo` of a branch, with `provincedata`.
 */
export interface ConfigValue {
  type: string
  code: string
  value: string
}

/** `amapGeo` is JSON text: `provincedata` or `citydata` with `name`, `adcode` and `center` {`lat`, `lng`}. */
export interface BranchStore extends Enterprise {
  amapGeo: string
}

export interface BranchStatistics {
  branchCount: number
  provinceCount: number
  cityCount: number
  /** Figures of the whole chain: staff, orders, sales in fen, and customers. */
  partnerNumber: number
  volumeNumber: number
  countNumber: number
  clerkNumber: number
}

export const branchCalls = {
  branchData: get(
    `${REMOTE_URL}/biz/user/merchant/branch/data/show`,
    params<{ merchantCode: string }>,
    givesOrNull<BranchStatistics>,
  ),
  branchList: get(
    `${REMOTE_URL}/biz/user/merchant/branch/list`,
    params<{ merchantCode: string }>,
    givesList<BranchStore>,
  ),
  branchListAll: get(
    `${REMOTE_URL}/biz/user/merchant/branch/list/all`,
    params<{ merchantCode: string }>,
    givesList<BranchStore>,
  ),
  branchPage: get(
    `${REMOTE_URL}/biz/user/merchant/branch/page`,
    params<{
      merchantCode: string
      index: number
      limit: number
      /** `gdProvince` or `gdCity`, with the area's code. */
      districtType?: string
      districtCode: string
      filter: string
    }>,
    givesPage<BranchStore>,
  ),
  configValueList: get(
    `${REMOTE_URL}/biz/merchant/config/value/list`,
    params<{ merchantCode: string; type: string; code?: string }>,
    givesList<ConfigValue>,
  ),
  configValue: get(
    `${REMOTE_URL}/biz/merchant/config/value/get`,
    params<{ merchantCode: string; type: string; code: string }>,
    givesOrNull<ConfigValue>,
  ),
  /** Whether the store may publish goods now. */
  allowPushEvent: get(
    `${ORDER_URL}/fastevent/check365AllowPushEvent`,
    params<{ storeCode?: string }>,
    givesOrNull<boolean>,
  ),
}
