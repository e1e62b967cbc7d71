import { openView } from '../core/routing/open'
import type { EstateAttachment, HouseType, SellingPriceType } from '../core/types/estate'
import type { GoodsEvent } from '../core/types/goods'
import { goodsMedia } from '../core/utils/goodsMedia'
import { jsonParse } from '../core/utils/json'

/** The categories in a text like "[交通,餐饮]". */
export const arrayByFillerString = (text: string): string[] =>
  text.replace('[', '').replace(']', '').split(',')

export const videoAndPictures = (fileJson?: string | null) => {
  const { video = '', illustration } = goodsMedia(fileJson)
  return { videoUrl: video, imgSwiperList: illustration }
}

export const categoriesAround = (attach?: EstateAttachment | null): string[] => {
  const title = attach?.estateSurroundingInfos?.[0]?.title
  return title ? arrayByFillerString(title) : []
}

export const saleStateOf = ({ estateStatus }: EstateAttachment): string => {
  if (!estateStatus) return '暂未定'
  return estateStatus === 1 ? '在售' : '待售'
}

export const priceKindOf = (kind?: SellingPriceType): string =>
  ({ 1: '具体价格', 2: '首付' })[Number(kind)] ?? '面议'

/** The price of a house type in yuan, as the platform sends it; null for one on request, or that is missing. */
export const housePrice = ({ sellingPriceType, price }: HouseType): string | null =>
  price !== undefined && [1, 2].includes(Number(sellingPriceType)) ? `¥${price}起` : null

/** What the lists of projects show. Null for goods whose pictures or attachment cannot be read. */
export const summaryOf = ({ title, fileJson, code, typeCode, orderRealEstateAttach: attach }: GoodsEvent) => {
  const pictures = jsonParse(fileJson)?.illustration
  if (!Array.isArray(pictures) || !attach?.estateExpandModules) return null
  const entry = attach.estateExpandModules[0]?.entry ?? []
  return {
    name: title ?? '',
    minProPrice: attach.price,
    sellingPriceType: attach.sellingPriceType,
    address: attach.address || '暂无',
    type: entry[1]?.details ?? '',
    area: attach.buildingArea || 0,
    preType: attach.type || '住宅',
    preUnitDesc: attach.unitDesc || '暂无',
    roomArea: entry[2]?.details ?? '',
    url: pictures[0] as string | undefined,
    id: attach.id,
    aroundId: attach.estateSurroundingInfos?.[0]?.id ?? '',
    lat: attach.lat,
    lng: attach.lng,
    typeCode,
    eventCode: code,
    entry,
    estateStatus: saleStateOf(attach),
  }
}

export type EstateProjectSummary = NonNullable<ReturnType<typeof summaryOf>>

/** The summaries of projects; none at all when one of them cannot be read. */
export const fillerProjectArray = (list: readonly GoodsEvent[]): EstateProjectSummary[] => {
  const summaries = list.map(summaryOf)
  return summaries.every(one => one !== null) ? summaries : []
}

/** Each project's title with the first picture of its enterprise. */
export const fillterProjectData = (list: readonly GoodsEvent[]) =>
  list.map(({ title, merchant }) => ({ title, url: merchant?.bgUrls?.[0] ?? '' }))

/** Shows a project on the full map. */
export const openProjectMap = ({
  lng,
  lat,
  address = '',
}: {
  lng?: string | number
  lat?: string | number
  address?: string
}): void => {
  if (Number(lng) && Number(lat))
    openView('LocationFullScreen', {
      location: { lng: Number(lng), lat: Number(lat), addr: address, name: address },
    })
}
