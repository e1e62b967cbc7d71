import { esignCalls } from './calls/esign'
import { merchantPayCalls } from './calls/merchantPay'
import { merchantCalls } from './calls/merchants'
import { sessionCalls } from './calls/session'
import { service } from './service'

const members = service({ ...merchantPayCalls, ...esignCalls })
const { merchantInfo, personalInfo } = service({
  merchantInfo: merchantCalls.merchantInfo,
  personalInfo: sessionCalls.personalInfo,
})

export const personalInfoAsync = ({ userId }: { userId: string }) => personalInfo(userId)

/** The services of the paid membership and of e-signing. Every member answers a promise that never rejects. */
export const merchantPayApi = {
  ...members,
  merchantPayServiceListAsync: members.merchantPayServiceList,
  merchantHavePayServiceListAsync: members.merchantHavePayServiceList,
  merchantRenewFeeListAsync: members.merchantRenewFeeList,
  getMerchantInfoAsync: ({ merchantCode }: { merchantCode: string }) => merchantInfo(merchantCode),
  personInfoAsync: personalInfoAsync,
}
