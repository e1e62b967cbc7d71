import { openView } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { toast } from '../../core/toast'
import type { CartLine } from '../../core/types/cart'
import { lineFault } from './cartLine'

/** Opens the goods of a cart line; those that partners recommend, with the partner who led the buyer there. */
export const openGoodsOfLine = (line: CartLine): void => {
  const { event, vars } = line
  const fault = lineFault(line)
  if (fault) return toast(`该商品${fault}`)
  const { code: eventCode, merchant, typeCode } = event
  const referrer = vars?.find(({ keyName, value }) => keyName === 'ref_user_code' && value)?.value
  if (typeCode === 'inreward' && !referrer) return
  const opening = typeCode === 'inreward' ? { eventCode, clerk_code: referrer } : { eventCode }
  if (merchant) touchRouterWechat(merchant.code, 'event', opening)
  else openView('MerchantProduct', opening)
}
