import { jsonParse } from '../../core/utils/json'
import type { StaffingAd } from './calls'

/** The pictures of an advert, in order; none when its content cannot be read. */
export const advertPictures = (advert?: Pick<StaffingAd, 'jsonUrl'>): string[] => {
  const parts = jsonParse(advert?.jsonUrl)
  if (!Array.isArray(parts)) return []
  return parts
    .filter(part => part?.type === 'image' && part.value && typeof part.value === 'string')
    .map(part => part.value)
}
