import { codeTarget, miniProgramCode } from '../../core/share/miniProgramCode'
import { ownCode, sharerParams } from '../../core/share/sharer'
import type { ClerkCard } from '../../core/types/card'

/** The code that opens a business card; "" without one. Its sharer is credited. */
export const cardCode = async ({
  id,
  merchantCode,
}: Pick<ClerkCard, 'id' | 'merchantCode'>): Promise<string> => {
  const code = ownCode()
  if (!code || !merchantCode) return ''
  const record = {
    ...sharerParams(),
    user: code,
    clerk_code: code,
    clerkCode: code,
    workerId: id,
    workId: id,
    merchantCode,
    customMessage: '请惠存',
    key: 'businessCardDetail',
  }
  const target = await codeTarget(merchantCode, 'clerk')
  return (await miniProgramCode({ ...target, merchantCode, record })).image
}
