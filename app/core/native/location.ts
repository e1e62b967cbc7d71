import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  PermissionStatus,
  requestForegroundPermissionsAsync,
} from 'expo-location'
import { askInTurn } from './askInTurn'
import { hostModule } from './hostModule'
import type { Locator } from './types'

type Point = Awaited<ReturnType<Locator['position']>>

/** Milliseconds. Indoors a phone may look for its position without an end. */
const LONGEST_SEARCH = 15_000

/** A position of the last minute is good enough. */
const RECENT = { maxAge: 60_000 }

const locate = async (): Promise<Point> => {
  const { coords } = (await getLastKnownPositionAsync(RECENT)) ?? (await getCurrentPositionAsync())
  return { longitude: coords.longitude, latitude: coords.latitude }
}

/** `expo-location` needs Google's services. On phones without them only the host application finds the position. */
const PhoneLocation = hostModule('PhoneLocation', {
  getPosition(success: (point: Point) => void, failure: (error?: unknown) => void): void {
    locate().then(success, failure)
  },
})

const isExact = async () => {
  const { granted, android } = await getForegroundPermissionsAsync()
  return granted && android?.accuracy !== 'coarse'
}

let question: Promise<unknown> | undefined

/** Whoever wants the position while the question waits or shows shares it. */
const ask = () => {
  question ??= askInTurn(requestForegroundPermissionsAsync)
    .catch(() => undefined)
    .finally(() => {
      question = undefined
    })
  return question
}

export const locator: Locator = {
  async allowed() {
    if (!(await isExact())) await ask()
    return isExact()
  },
  async position() {
    const { status } = await getForegroundPermissionsAsync()
    // Whoever has refused is not asked again by a map that looks for him every few seconds.
    if (status === PermissionStatus.UNDETERMINED) await ask()
    return new Promise<Point>((done, fail) => {
      const limit = setTimeout(() => fail(new Error('no position in time')), LONGEST_SEARCH)
      new Promise<Point>((...ends) => PhoneLocation.getPosition(...ends))
        .then(done, fail)
        .finally(() => clearTimeout(limit))
    })
  },
}
