import type { OrderItem } from '../../core/types/order'
import { getTypeCodeType } from '../../core/utils/productLabels'

const VIRTUAL = ['双方协商一致退款', '后悔不想要了', '截止时间过长/未发货', '其它原因']
const PHYSICAL = ['尺寸规格与商品描述不符', '商品残破/超过保质期/缺少部件', '发货时间过长/未发货', '其它']

/** Why a buyer can want the money back. */
export const reasonsFor = ({ typeCode }: OrderItem): string[] =>
  getTypeCodeType(typeCode) === 'VirtualProduct' ? VIRTUAL : PHYSICAL
