import { wxMinAppIdTLYJ } from '../../../core/appConstants'
import { interfaceGlobals } from '../../../core/interfaceGlobals'
import { ownMiniProgram } from '../../../core/share/ownMiniProgram'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { allRowsOf, api } from '../api'
import type { DailyPosterTemplate } from '../calls'

export const getDaliyPosterList = async () => allRowsOf(await api.getDailyListTemplate())

/** Lets the platform put the card that was shown last on a poster. Answers its address, or null after a toast. */
export const getDaliyPosterDetail = async ({
  code = '',
}: Partial<DailyPosterTemplate>): Promise<string | null> => {
  const { currentMerchantCodeInClerk: merchantCode, currentClerkId: workId } = interfaceGlobals
  const { appId } = await ownMiniProgram(merchantCode)
  const opens = appId
    ? { appId, page: 'pages/index/index', key: 'merchantHome' }
    : { appId: wxMinAppIdTLYJ, page: 'pages/transfer/index', key: 'businessCardDetail' }
  const answer = await api.getDailyDetailImage({ ...opens, code, userId: d.user?.id, merchantCode, workId })
  if (!answer.success) toast(answer.message)
  return answer.success ? answer.data.url : null
}
