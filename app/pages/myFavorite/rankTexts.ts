import { d } from '../../core/state'
import type { Scope } from '../../core/types/directory'
import type { Enterprise } from '../../core/types/enterprise'
import { distance } from '../../core/utils/places'

export type RankScope = Scope | 'country'

/** The places of an enterprise by heat and within its industry. */
export const rankTexts = (one: Enterprise, scope: RankScope): string[] => {
  switch (scope) {
    case 'local':
      return [`本地排名${one.hotRankLocal ?? ''}`, `本地行业排名${one.tagRankLocal ?? ''}`]
    case 'province':
      return [`本省排名${one.hotRankProvince ?? ''}`, `本省行业排名${one.tagRankProvince ?? ''}`]
    default:
      return [`全国排名${one.hotRankCountry ?? ''}`, `全国行业排名${one.tagRankCountry ?? ''}`]
  }
}

/** How far away it is: as the platform measured, else from where the phone is. */
export const distanceOf = ({ distance: measured, lng, lat }: Enterprise): string => {
  const metres = Number(measured)
  if (metres) return metres < 1000 ? `${metres.toFixed(2)}m` : `${(metres / 1000).toFixed(2)}km`
  return lng ? distance(lng, lat, d.lng, d.lat) : ''
}
