import type { EnterpriseType } from '../../app/core/types/enterprise'
import type { User } from '../../app/core/types/user'
import type { StoreFunction, WorkbenchGrants } from '../../app/core/types/workbench'
import { isOfficial } from '../catalogue/industries'
import { words } from '../core/table'

const SHOP = 'live goods order clerk news info template'
const BRAND = `${SHOP} product agent file`

/** What the owner of an enterprise can do in it. */
const functions: Record<EnterpriseType, string> = {
  '365': 'goods order news info',
  '365store': 'live goods order news info template',
  official: 'clerk news info',
  merchant: `${SHOP} product`,
  channel: BRAND,
  channelPro: BRAND,
  ultimate: BRAND,
  mainStore: BRAND,
  branchStore: SHOP,
}

const granted = <Name extends string>(names: string[]) =>
  Object.fromEntries(names.map(name => [name, true])) as Record<Name, boolean>

/** What a person's workbench offers. */
export const grantsOf = ({
  merchantType,
  merchantTagCode,
  merchantTypeStatus,
  myMerchant,
  promoter,
}: User): WorkbenchGrants => {
  const isOwner = Boolean(merchantType && Number(merchantTypeStatus) > 0)
  const isInForce = isOwner && merchantTypeStatus === 1
  return {
    official: isOfficial(merchantTagCode ?? ''),
    myIncome: true,
    myMerchant: isOwner
      ? { ...myMerchant, ...granted<StoreFunction>(words(functions[merchantType as EnterpriseType])) }
      : {},
    myHelp: granted(words(isOwner ? 'renew service search protocal ticket checkout' : 'service search')),
    mySquare: granted(words(isInForce ? 'product staffing recommend' : 'staffing recommend')),
    mySolution: isOwner,
    myBranchStore: merchantType === 'mainStore',
    myPromoter: promoter === 1,
  }
}
