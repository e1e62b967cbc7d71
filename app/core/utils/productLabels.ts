const PLAY_NAMES: Record<string, string> = {
  original: '原价商品',
  universalRebate: '全民赚佣',
  inreward: '名片商城',
  discount: '优惠商品',
  reward: '奖励商品',
}

const KIND_NAMES: Record<string, string> = {
  logistics: '物流商品',
  service: '到店商品',
  fresh: '生鲜商品',
  virtual: '虚拟商品',
  deposit: '定金商品',
  estate: '定金商品',
}

const SOURCE_STATES: Record<number, string> = {
  [-1]: '该货源已删除',
  0: '该货源无效',
  1: '该货源已上架',
  2: '该货源已下架',
  3: '该货源已过期',
  4: '该货源已被强制下架',
}

const DELIVERED = ['logistics', 'service', 'fresh']

/** Goods kind with how it is handed over. */
export const getEventTypeName = (typeCode?: string, addressType?: string | null): string => {
  if (typeCode !== 'logistics') return KIND_NAMES[typeCode ?? ''] ?? ''
  if (addressType === 'user') return '物流商品'
  return addressType === 'merchant' ? '到店商品' : ''
}

/** Only a number is a status: a quoted one counts as normal. */
export const getSourProductStatusString = (status: unknown): string =>
  (typeof status === 'number' && SOURCE_STATES[status]) || '状态正常'

export const getTypeCodeType = (typeCode?: string): 'EntityProduct' | 'VirtualProduct' =>
  DELIVERED.includes(typeCode ?? '') ? 'EntityProduct' : 'VirtualProduct'

export const getEventTypeCodeName = (playType?: string): string => PLAY_NAMES[playType ?? ''] ?? ''
export const getProductTypeCodeName = (typeCode?: string): string => KIND_NAMES[typeCode ?? ''] ?? '商品'

/** Whether only the deposit on goods of this kind is paid here. */
export const isDepositKind = (typeCode?: string): boolean => typeCode === 'deposit' || typeCode === 'estate'

/** Which page shows goods of a kind. */
export const judgeIsEstate = (typeCode?: string): 'RealEstateGoodDetail' | 'MerchantProduct' =>
  typeCode === 'estate' ? 'RealEstateGoodDetail' : 'MerchantProduct'
