import { minCode_home, wxMerchantAppId } from '../../core/appConstants'
import { codeTarget, miniProgramCode } from '../../core/share/miniProgramCode'
import { sharerParams } from '../../core/share/sharer'
import { d } from '../../core/state'

const WIDTH = 600
const VERIFICATION = 'expandPackage/pages/waitVerification/waitVerification'

/** What scanners open until the platform has made a code: the enterprise's page. */
export const shopLink = (): string => {
  const { user } = d
  if (!user) return minCode_home
  const code = encodeURIComponent(user.merchantCode ?? '')
  const query = `user=${encodeURIComponent(user.code)}&id=${code}&merchantCode=${code}&key=merchantHome`
  return `${minCode_home}?${query}`
}

/** The code that opens the shop of the user's enterprise; "" without one. */
export const shopCode = async (): Promise<string> => {
  const merchantCode = d.user?.merchantCode ?? null
  const target = await codeTarget(merchantCode, 'home')
  const record = { merchantCode, key: target.isOwn ? 'index' : 'merchantHome', ...sharerParams() }
  return (await miniProgramCode({ ...target, merchantCode, width: WIDTH, record })).image
}

/** The code that shows customers their orders to be written off; "" without one. */
export const verificationCode = async (): Promise<string> => {
  const merchantCode = d.user?.merchantCode ?? null
  const target = await codeTarget(merchantCode, 'waitVerification')
  const what = target.isOwn
    ? { ...target, record: { merchantCode, key: 'waitVerification', ...sharerParams() } }
    : { appId: wxMerchantAppId, page: VERIFICATION, scene: merchantCode ?? '' }
  return (await miniProgramCode({ ...what, merchantCode, width: WIDTH })).image
}
