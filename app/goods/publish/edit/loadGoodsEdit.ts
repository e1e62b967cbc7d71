import type { Answer } from '../../../core/call'
import { goodsCalls } from '../../../core/calls/goods'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { FreightTemplate } from '../../../core/types/freight'
import type { GoodsEvent } from '../../../core/types/goods'
import type { ProductSpecGroup } from '../../../core/types/sku'

const api = service(goodsCalls)

export interface LoadedGoods {
  record: GoodsEvent
  productSpecList: ProductSpecGroup[]
  template: FreightTemplate | null
}

/**
 * What the form that edits goods starts from. It opens without specifications if these fail, and with the freight
 * template as it stands in the record if that has no newer answer.
 */
export const loadGoodsEdit = async (eventCode: string): Promise<Answer<LoadedGoods>> => {
  const answer = await api.getEventProductInfo(eventCode)
  if (!answer.success) return answer
  const { code, orderLogisticsTemple } = answer.data.product
  const [groups, details] = await Promise.all([
    api.productSpecList(code),
    orderLogisticsTemple && api.logisics_detail_info(orderLogisticsTemple.code),
  ])
  if (details && !details.success) toast('获取运费模板失败')
  return {
    ...answer,
    data: {
      record: answer.data,
      productSpecList: groups.success ? groups.data : [],
      template: (details?.success ? details.data : orderLogisticsTemple) ?? null,
    },
  }
}
