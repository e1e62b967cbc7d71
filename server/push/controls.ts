import type { Control } from '../core/control'

export const pushControls: Record<string, Control> = {
  /** {userId, type, data?, opened?}: delivers a push; with `opened` as if the user had tapped it. */
  push({ userId, type, data, opened }, world) {
    const actionIdentifier = opened ? 'opened' : undefined
    return world.line.push(userId, { type: 'notification', extras: { type, data }, actionIdentifier })
  },
  /** {userId}: the account signs in on another device. */
  loginElsewhere({ userId }, world) {
    const data = { ssdid: 'another-device', time: { time: world.now() + 1 } }
    return world.line.push(userId, { type: 'notification', extras: { type: 'loginOther', data } })
  },
  /** {silent?, split?, join?}: how the push line misbehaves. */
  line: (weather, world) => world.line.setWeather(weather),
}
