import type { Locator } from './types'

/** A position of the last minute is good enough. */
const OPTIONS = { enableHighAccuracy: true, maximumAge: 60_000, timeout: 10_000 }

const locate = () =>
  new Promise<GeolocationPosition>((done, fail) => {
    navigator.geolocation.getCurrentPosition(done, fail, OPTIONS)
  })

export const locator: Locator = {
  /** A browser asks when the position is used, and only then tells of a refusal. */
  allowed: () =>
    locate().then(
      () => true,
      error => error.code !== GeolocationPositionError.PERMISSION_DENIED,
    ),
  async position() {
    const { coords } = await locate()
    return { longitude: coords.longitude, latitude: coords.latitude }
  },
}
