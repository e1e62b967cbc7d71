import type { LocationRecord } from '../../../../core/types/places'
import { isEmojiCharacter } from '../../../../core/utils/texts'

/** Until a pick on the map brings the id of a city, `id` says whether there is an address at all. */
export const NO_ADDRESS = -2
export const CITY_UNCHANGED = 1

/** Only a pick on the map has a `name`. */
export type WorkingLocation = Pick<LocationRecord, 'id' | 'name' | 'addr' | 'lng' | 'lat' | 'city'>

/** The name under which the platform knows a city. */
export const lookupName = (city: string): string => (city.length > 2 ? city.replace('市', '') : city)

/** Why an address cannot be saved; "" when it can. */
export const addressProblem = ({ id, lng, lat, addr }: WorkingLocation): string => {
  if (id <= 0) return '请选择定位城市'
  if (lng <= 0 && lat <= 0) return '获取定位坐标失败，请重新选择'
  if (!addr) return '地址为空'
  return isEmojiCharacter(addr) ? '地址不能包含表情符' : ''
}
