// Days and deadlines travel as local times without a zone, as the real platform and its users share one. The
// local platform may run in a container or on a machine in UTC, so it takes over the zone of the browser.
import type { IncomingMessage } from 'node:http'

/** Goes into the client's page. From then on every request of that browser names its offset from UTC. */
export const TELL_TIME_ZONE = `<script>document.cookie='utcOffset='+-new Date().getTimezoneOffset()+';path=/'</script>`

/** Moves this process into the zone that a request names, if that lies whole hours from UTC. */
export const followTimeZone = (request: IncomingMessage): void => {
  const minutes = Number(request.headers.cookie?.match(/\butcOffset=(-?\d+)/)?.[1])
  const hours = minutes / 60
  if (minutes === -new Date().getTimezoneOffset()) return
  // The names of these zones have the opposite sign: China is Etc/GMT-8.
  if (Number.isInteger(hours) && hours >= -12 && hours <= 14)
    process.env.TZ = `Etc/GMT${hours > 0 ? '-' : '+'}${Math.abs(hours)}`
}
