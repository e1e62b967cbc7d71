import type { Scope } from '../../../../core/types/directory'

/** The part of the country that a list shows. */
export interface Region {
  type: Scope
  /** The id of the province or the city. */
  id?: number
  name: string
}

export const WHOLE_COUNTRY: Region = { type: 'county', name: '全国' }

const AUTONOMOUS = new Map([
  ['广西', '广西壮族自治区'],
  ['内蒙古', '内蒙古自治区'],
  ['西藏', '西藏自治区'],
  ['新疆', '新疆维吾尔自治区'],
  ['宁夏', '宁夏回族自治区'],
])
const MUNICIPALITIES = ['北京', '上海', '重庆', '天津']

/** The entry that stands for a whole province. A municipality has none. */
export const wholeProvinceLabel = (name?: string): string | null => {
  if (!name) return '全省'
  return MUNICIPALITIES.includes(name) ? null : (AUTONOMOUS.get(name) ?? `${name}省`)
}

export const regionParams = ({ type, id }: Region) => ({
  type,
  provinceId: type === 'province' ? id : undefined,
  merchantCityId: type === 'local' ? id : undefined,
})
