import { touchRouterWechat } from '../../core/routing/wechatRoute'
import type { GoodsEvent } from '../../core/types/goods'
import { openGoods } from './openGoods'

jest.mock('../../core/routing/wechatRoute')

test("goods of a room credit its sharer in the enterprise's own mini program too", () => {
  const goods = { code: 'E1', product: { typeCode: 'logistics' }, merchant: { code: 'M1' } } as GoodsEvent
  openGoods(goods, { sceneDT: 'M1', clerk_node: 'U1', liveWH: { winWidth: 375, winHeight: 812 } })
  expect(touchRouterWechat).toHaveBeenCalledWith('M1', 'event', expect.objectContaining({ clerk_code: 'U1' }))
})
