import type { EstateAttachment, HouseType } from '../core/types/estate'
import { videoAndPictures } from './realEstateUtils'

export interface EstateMedia {
  imageData: string[]
  videoUrl?: string
  panoramicUrl?: string | null
  /** The picture that opens the panorama. */
  cover?: string
}

export type MediaTab = 'VR看房' | '视频' | '图片'

export const mediaTabs = ({ imageData, videoUrl, panoramicUrl }: EstateMedia): MediaTab[] => {
  const tabs: MediaTab[] = []
  if (panoramicUrl) tabs.push('VR看房')
  if (videoUrl) tabs.push('视频')
  if (imageData.length) tabs.push('图片')
  return tabs
}

export const projectMedia = (fileJson?: string, attach?: EstateAttachment | null): EstateMedia => {
  const { videoUrl, imgSwiperList } = videoAndPictures(fileJson)
  return {
    imageData: imgSwiperList,
    videoUrl,
    panoramicUrl: attach?.panoramicUrl,
    cover: attach?.coverImg || imgSwiperList[0],
  }
}

export const houseMedia = ({ medias, coverImg, panoramicUrl }: HouseType): EstateMedia => {
  const urls = (kind: string) => (medias ?? []).filter(one => one.type === kind).map(({ url }) => url)
  const imageData = urls('image')
  return { imageData, videoUrl: urls('video').at(-1), panoramicUrl, cover: coverImg || imageData[0] }
}

/** The picture of a house type's tile. */
export const tilePicture = ({ medias, coverImg }: HouseType): string => {
  if (!medias?.length) return coverImg ?? ''
  return medias[0].type === 'image' ? medias[0].url : (medias[1]?.url ?? '')
}
