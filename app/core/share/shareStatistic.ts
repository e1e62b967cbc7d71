import type { Share, ShareCollectRecord, ShareCollectType, ShareContentType } from '../types/share'

const kinds: Partial<Record<ShareContentType, ShareCollectType>> = {
  clerk: 'clerk',
  estate: 'merchant',
  merchant: 'merchant',
  pullLive: 'live',
  pushLive: 'live',
  shopProduct: 'goods',
  estateProject: 'goods',
  layout: 'goods',
  dynamic: 'news',
}

const facts: Record<ShareCollectType, (props: Share['props']) => Partial<ShareCollectRecord>> = {
  clerk: ({ extraData }) => ({
    clerkId: extraData?.id,
    merchantCode: extraData?.codeString ?? '',
    extendId: extraData?.extendId ?? '',
  }),
  merchant: ({ merchantCode }) => ({ merchantCode }),
  live: ({ extraData }) => ({ merchantCode: extraData?.merchantCode }),
  goods: ({ eventCode, data }) => ({
    eventCode,
    productCode: data?.product?.code ?? null,
    merchantCode: data?.merchant?.code ?? data?.storeCode ?? null,
  }),
  news: ({ extraData, data }) => ({ merchantCode: extraData?.merchantCode, newsId: data?.id }),
}

/** What the statistics learn of a share; null for what they do not count. */
export const shareStatistic = ({ props, userCode, sharer }: Share): ShareCollectRecord | null => {
  const shareType = kinds[props.type]
  if (!shareType) return null
  const { batchShare, higherLevelCode } = sharer
  return { shareType, ...facts[shareType](props), higherLevelCode, clerkUserCode: userCode, batchShare }
}
