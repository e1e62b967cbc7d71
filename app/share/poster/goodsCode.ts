import { wxMinAppIdTLYJ } from '../../core/appConstants'
import { miniProgramCode } from '../../core/share/miniProgramCode'
import { miniProgramUrls } from '../../core/share/miniProgramUrls'
import { ownMiniProgram } from '../../core/share/ownMiniProgram'
import { ownCode, sharerParams } from '../../core/share/sharer'
import { d } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'

const NONE = { image: '', message: '' }

/** The code that opens goods and credits their sharer, the user himself unless another is named. */
export const goodsCode = async (event: Partial<GoodsEvent>, clerk_code?: string): Promise<typeof NONE> => {
  const { code, typeCode, storeCode, merchant } = event
  const sharer = clerk_code || ownCode()
  const merchantCode = storeCode || merchant?.code
  if (!d.user || !sharer || !code || !typeCode || !merchantCode) return NONE
  const { appId } = await ownMiniProgram(merchant?.code)
  return miniProgramCode({
    appId: appId || wxMinAppIdTLYJ,
    page: miniProgramUrls.MINI_PROGRAMMER_URL.shopProduct!,
    merchantCode,
    scene: `${sharer}$${code}`,
    record: {
      ...sharerParams(),
      clerk_code: sharer,
      ...(storeCode && { clerkCode: sharer }),
      code,
      activityType: typeCode,
      key: 'goodsDetail',
    },
  })
}
