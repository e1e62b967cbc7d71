import type { Area, City } from '../../app/core/types/places'
import { areaCode, COUNTRY } from './codes'
import { CITIES, DISTRICTS } from './nation'

const area = (digits: string, name: string): Area => {
  const adcode = digits.padEnd(6, '0')
  const parent = areaCode(digits.slice(0, -2).padEnd(6, '0'))
  return { id: Number(adcode), code: areaCode(adcode), name, pcodeStr: parent, txCode: adcode }
}

const lines = (text: string) => text.trim().split('\n')

const citiesOf = (line: string): City[] => {
  const [, digits, province] = /^(\d\d)(\S+)/.exec(line)!
  return [...line.matchAll(/ (\d\d)(\S+) ([\d.]+),([\d.]+)/g)].map(([, own, name, lng, lat]) => ({
    ...area(digits + own, name),
    province,
    pcode: areaCode(`${digits}0000`),
    lng: Number(lng),
    lat: Number(lat),
  }))
}

export const provinces = lines(CITIES).map(line => area(line.slice(0, 2), /^\d\d(\S+)/.exec(line)![1]))
export const cities = lines(CITIES).flatMap(citiesOf)

const listed = lines(DISTRICTS).flatMap(line =>
  [...line.matchAll(/ (\d\d)(\S+)/g)].map(([, own, name]) => area(line.slice(0, 4) + own, name)),
)

/** Cities that are not divided into districts. */
const UNDIVIDED = ['东莞', '中山', '儋州', '嘉峪关']

/** Lets people of other cities without a list of districts complete an address; the map does not know it. */
const otherDistrict = (city: City): Area => ({
  ...area(`${String(city.id).slice(0, 4)}99`, '其它区'),
  txCode: '',
})

export const districts = [
  ...listed,
  ...cities
    .filter(({ code, name }) => !UNDIVIDED.includes(name) && !listed.some(one => one.pcodeStr === code))
    .map(otherDistrict),
].map(one => ({ ...one, cityCode: one.pcodeStr }))

/** The areas directly below a code. */
export const childrenOf = (code: string): Area[] => {
  if (code === COUNTRY) return provinces
  return [...cities, ...districts].filter(one => one.pcodeStr === code)
}

/** Finds a province by its short name: 内蒙古, 广西. */
export const province = (name: string): Area => {
  const found = provinces.find(one => one.name === name)
  if (!found) throw new Error(`no province ${name}`)
  return found
}
