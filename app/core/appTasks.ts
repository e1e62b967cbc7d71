import { emit } from './events'
import { location as locate } from './mapKit'
import { locator } from './native/location'
import { openSetting } from './permissionPrompt'
import { places } from './places'
import { isCurrent, sessionNumber } from './session'
import { d, save, saveOrHold } from './state'
import type { CustomerDots, StoreDots } from './types/orderDots'
import type { City, Position } from './types/places'
import { AlertDialog } from './utils/alerts'
import { customerDots, storeDots } from './utils/orderDots'
import { shortCityName } from './utils/places'

type Located = (city?: City) => void

const announce = async (dots: Partial<StoreDots & CustomerDots>, session: number) => {
  for (const [name, value] of Object.entries(dots) as [keyof (StoreDots & CustomerDots), number][]) {
    if (!isCurrent(session)) return
    await save(name, value)
    emit(name, value)
  }
}

const keepCity = async (city: City, { longitude, latitude, city: name, district }: Position) => {
  if (d.user && city.id) places.personalSetLocation(city.id, longitude, latitude, name, district)
  const changed = Boolean(d.locationCity && d.locationCity.id !== city.id)
  if (!d.city) await saveOrHold('city', city)
  await saveOrHold('locationCity', city)
  return changed
}

let isRefusalKnown = false

/** Jobs that several features start: the red dots of orders, and the phone's location. */
export const appTasks = {
  /** Brings the red dots of orders up to date. */
  async merchantRedDot(): Promise<void> {
    if (!d.user) return
    const session = sessionNumber()
    const { success, data } = await places.customerorder_unread_map()
    if (!success || !data) return
    if (data.store) await announce(storeDots(data.store), session)
    if (data.customer) await announce(customerDots(data.customer), session)
  },

  /** Locates the phone and its city. A failed position request ends without an answer. */
  async location(callback?: Located): Promise<void> {
    if (!(await locator.allowed())) {
      // A screen that could do without the position does not bring the refusal up again and again.
      if (isRefusalKnown && !callback) return
      isRefusalKnown = true
      return AlertDialog(
        '定位权限被禁止',
        '请在-应用设置-权限-中，开启定位权限，否则无法完整使用该功能',
        openSetting,
        () => callback?.(),
      )
    }
    const found = await locate().catch(() => null)
    if (!found) return
    const { result, data } = found
    if (!result) return callback?.()
    d.lng = data.longitude
    d.lat = data.latitude
    d.location = data
    emit('locationChange')
    const answer = data.city ? await places.city(shortCityName(data.city)) : null
    if (!answer?.success || !answer.data) return callback?.()
    const changed = await keepCity(answer.data, data)
    if (!callback) return
    callback(answer.data)
    if (changed) emit('locationCityChange')
  },

  message: (): void => undefined,
  task: (): void => undefined,
}
