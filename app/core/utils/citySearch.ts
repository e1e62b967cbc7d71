import type { City } from '../types/places'
import { pinyin } from './pinyin'

const HANZI = /^[\u4E00-\u9FA5]+$/
const LATIN = /[a-z]/i

/** Where a text begins among the syllables of a name, or -1: "jing" in 南京, but not "nj". */
const syllableOf = (name: string, text: string) => {
  const syllables = pinyin(name)
  return syllables.findIndex((_, i) => syllables.slice(i).join('').startsWith(text))
}

/**
 * Finds cities by a part of their name, in characters or in pinyin. A whole name gives that city alone;
 * names that begin with the text come first, the last one in the list before the others.
 */
export const searchCities = (cities: City[], typed: string): City[] => {
  const text = typed.trim()
  const spelled = !HANZI.test(text)
  if (spelled && !LATIN.test(text)) return []
  const wanted = text.toLowerCase()
  const found: City[] = []
  for (const city of cities) {
    if (city.name === text) return [city]
    const at = spelled ? syllableOf(city.name, wanted) : city.name.indexOf(text)
    if (at === 0) found.unshift(city)
    else if (at > 0) found.push(city)
  }
  return found
}

/** The cities chosen lately, oldest first, after another choice. The city of the phone is never among them. */
export const withRecentCity = (recent: City[], chosen: City, here?: City | null): City[] => {
  if (here?.name === chosen.name || recent.some(city => city.name === chosen.name)) return recent
  return [...recent, chosen].slice(-2)
}
