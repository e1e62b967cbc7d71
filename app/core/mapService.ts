import { MAP_KEY, MAP_SERVICE } from './config'
import { d } from './state'
import type { AreaNames, MapPlace } from './types/places'

interface Answers {
  '/ws/place/v1/search': { data: MapPlace[] }
  '/ws/geocoder/v1/': { result: { ad_info?: AreaNames; location?: { lng: number; lat: number } } }
}

/** Milliseconds. Android itself waits for ever on a line that has died. */
const PATIENCE = 15_000

/**
 * Asks the map's web service, which is not the platform's: it gets no session. Answers null when it finds
 * nothing; rejects when it cannot be reached.
 */
export const askMap = async <Path extends keyof Answers>(
  path: Path,
  query: Record<string, string | number>,
): Promise<Answers[Path] | null> => {
  const text = Object.entries({ key: MAP_KEY, ...query })
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')
  const response = await fetch(`${MAP_SERVICE}${path}?${text}`, { signal: AbortSignal.timeout(PATIENCE) })
  const answer = await response.json()
  return answer.status === 0 ? answer : null
}

/** Metres around a position in which its place is looked for. */
const RADIUS = 6000

type Found = (place: MapPlace) => void

/** Calls back with the place nearest to a position, if there is one. */
export const locationArea = async (
  callback: Found,
  lat?: number | null,
  lng?: number | null,
): Promise<void> => {
  if (!lat || !lng) return
  const boundary = `nearby(${lat},${lng},${RADIUS})`
  const answer = await askMap('/ws/place/v1/search', { boundary, orderby: '_distance' })
  if (answer?.data?.length) callback(answer.data[0])
}

/** Calls back with the place nearest to the phone, if there is one. */
export const locationPCArea = (callback: Found): Promise<void> => locationArea(callback, d.lat, d.lng)
