import { cities as all } from './areas'

const city = (name: string) => {
  const found = all.find(one => one.name === name)
  if (!found) throw new Error(`no city ${name}`)
  return found
}

/** The cities in which the demo world plays. */
export const cities = { 杭州: city('杭州'), 成都: city('成都'), 广州: city('广州') }

export type CityName = keyof typeof cities
