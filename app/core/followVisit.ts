import type { ViewRecord } from './calls/radar'
import { interfaceGlobals } from './interfaceGlobals'
import { radarCollect } from './radar'
import { d } from './state'
import type { GoodsEvent } from './types/goods'

/** What led the visitor to a page. */
export interface VisitOrigin {
  scene?: string
  sceneDT?: string
}

/** A visitor who comes from a card is credited to it, whatever led to the page in between. */
const originOf = ({ scene, sceneDT = '0' }: VisitOrigin) => {
  const { RadarJumpRoutingRecord: kind, RadarJumpRoutingRecordCuId: id } = interfaceGlobals
  return kind === 'clerk' && id ? { scene: 'clerk', sceneDT: id } : { scene, sceneDT }
}

/** Tells an enterprise, as long as the page is open, who looks at its home, its goods or its live room. */
export const followVisit = (
  kind: 'goods' | 'merchant' | 'live',
  origin: VisitOrigin,
  record: ViewRecord & { merchantCode: string },
): void => {
  if (!d.user?.id) return
  const { scene, sceneDT } = originOf(origin)
  const now = Date.now()
  const visit = { ...record, scene: (scene || 'APP') + record.merchantCode, sceneDT, visitor: `app${now}abc` }
  radarCollect.getOfCurrentRadar(kind, visit, now)
}

export const goodsVisit = ({ code, productCode, merchant, userCode }: GoodsEvent, sharerCode = userCode) => ({
  eventCode: code,
  productCode: productCode ?? '',
  merchantCode: merchant?.code ?? '',
  pageDescribe: '商品详情',
  progress: 1,
  higherLevelCode: sharerCode ?? '',
})

export const homeVisit = (merchantCode: string, higherLevelCode = '') => ({
  merchantCode,
  userId: d.user?.id,
  pageDescribe: '商家主页',
  progress: 100,
  higherLevelCode,
})

export const endVisit = (): void => {
  radarCollect.cancelRadarCollect()
  radarCollect.routingRecordRemove()
}
