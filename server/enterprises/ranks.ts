import type { Enterprise } from '../../app/core/types/enterprise'

/** Whether lists and rankings show it: in force, and not taken down. */
export const isListed = ({ status, hidden }: Enterprise): boolean => status === 1 && !hidden

/** Most visitors first. No two share a place: the older record comes first. */
export const byHeat = (one: Enterprise, other: Enterprise): number =>
  other.hot - one.hot || one.id - other.id || one.code.localeCompare(other.code)

/** An enterprise's places among the listed ones, overall and within its industry. */
export const ranksOf = (one: Enterprise, all: Iterable<Enterprise>) => {
  const country = [...all].filter(other => isListed(other) && byHeat(other, one) < 0)
  const province = country.filter(other => other.provinceId === one.provinceId)
  const city = province.filter(other => other.merchantCityId === one.merchantCityId)
  const inIndustry = (before: Enterprise[]) =>
    before.filter(other => other.tagCode === one.tagCode).length + 1
  return {
    hotRankLocal: city.length + 1,
    hotRankProvince: province.length + 1,
    hotRankCountry: country.length + 1,
    tagRankLocal: inIndustry(city),
    tagRankProvince: inIndustry(province),
    tagRankCountry: inIndustry(country),
  }
}

/** The same place in all rankings, as for an enterprise that nobody has visited yet. */
export const rankedAt = (place: number): ReturnType<typeof ranksOf> => ({
  hotRankLocal: place,
  hotRankProvince: place,
  hotRankCountry: place,
  tagRankLocal: place,
  tagRankProvince: place,
  tagRankCountry: place,
})
