import { radarCollect } from '../../core/radar'
import { d } from '../../core/state'

/**
 * Reports, as long as the detail is open, that the user looks at a source for an enterprise. Who has shared it with him
 * earns on what he buys of it.
 */
export const followSourceVisit = (
  productCode: string,
  merchantCode: string,
  eventCode: string,
  sharerCode = d.user?.code,
): void => {
  if (!productCode || !d.user?.id) return
  const now = Date.now()
  const record = {
    eventCode,
    productCode,
    merchantCode,
    scene: `APP${merchantCode}`,
    sceneDT: '0',
    visitor: `app${now}abc`,
    pageDescribe: '货源详情',
    progress: 100,
    higherLevelCode: sharerCode ?? '',
  }
  radarCollect.getOfCurrentRadar('goods', record, now)
}
