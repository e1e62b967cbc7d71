import { interfaceGlobals } from '../../core/interfaceGlobals'
import { radarCollect } from '../../core/radar'
import { d } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import type { Referral } from './referral'

/** A visitor who comes from a card is credited to it, whatever led to the goods in between. */
const sceneOf = ({ scene, sceneDT }: Referral) => {
  const { RadarJumpRoutingRecord: kind, RadarJumpRoutingRecordCuId: id } = interfaceGlobals
  return kind === 'clerk' && id ? { scene: 'clerk', sceneDT: id } : { scene, sceneDT }
}

/** Tells the selling enterprise, as long as the page is open, who looks at its goods. */
export const followVisit = (event: GoodsEvent, referral: Referral, higherLevelCode = ''): void => {
  if (!event.code || !d.user?.id) return
  const merchantCode = event.merchant?.code ?? ''
  const { scene, sceneDT } = sceneOf(referral)
  const now = Date.now()
  const record = {
    eventCode: event.code,
    productCode: event.productCode ?? '',
    merchantCode,
    scene: (scene || 'APP') + merchantCode,
    sceneDT,
    visitor: `app${now}abc`,
    pageDescribe: '商品详情',
    progress: 1,
    higherLevelCode,
  }
  radarCollect.getOfCurrentRadar('goods', record, now)
}

export const endVisit = (): void => {
  radarCollect.cancelRadarCollect()
  radarCollect.routingRecordRemove()
}
