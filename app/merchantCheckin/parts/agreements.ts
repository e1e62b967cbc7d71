import type { AgreementLink } from '../../component/form/rows'
import { link_merchantEnter, link_services } from '../../core/appConstants'
import type { MerchantFeeInfo } from '../../core/types/fees'

const titled = (name: string, url: string): AgreementLink => ({ name, url, title: name })

export const TOOLKIT_AGREEMENT = titled('汀岚云集工具包服务协议', link_services)
export const CHECKIN_AGREEMENT = titled('企业入驻协议', link_merchantEnter)

/** The purchase contract of a fee, where it has one. */
export const contractLinks = (fee: MerchantFeeInfo | null): AgreementLink[] =>
  fee?.protocol ? [{ name: '购买合同协议', url: fee.protocol }] : []

/** "同意《…》、《…》后方可购买". */
export const agreementNotice = (links: AgreementLink[], action: string): string =>
  `同意${links.map(({ name }) => `《${name}》`).join('、')}后方可${action}`
