import type { Answer } from '../call'
import { cardCalls } from '../calls/cards'
import { groupCalls } from '../calls/groups'
import { service } from '../service'
import { sessionNumber } from '../session'
import type { ClerkCard } from '../types/card'
import { wholeList } from '../wholeList'

const { im_clerk_list, redis_version } = service({
  im_clerk_list: cardCalls.im_clerk_list,
  redis_version: groupCalls.redis_version,
})

/** `version` is from before the list was read, so partners who have joined since may be missing. */
type Staff = Answer<ClerkCard[]> & { version: number }

const running = new Map<string, Promise<Staff>>()

/** Rises with each change of an enterprise's staff. */
export const staffVersion = (merchantCode: string): Promise<Answer<number>> =>
  redis_version(`cache:version:clerk:merber:${merchantCode}`)

const load = async (merchantCode: string): Promise<Staff> => {
  const version = await staffVersion(merchantCode)
  const staff = await wholeList(skip => im_clerk_list(skip, 100_000, '', merchantCode))
  return { ...staff, version: version.success ? version.data : 0 }
}

/** The cards of an enterprise's whole staff, which can be thousands. Whoever asks meanwhile gets the same list. */
export const wholeStaff = (merchantCode: string): Promise<Staff> => {
  const key = `${sessionNumber()} ${merchantCode}`
  const asked = running.get(key)
  if (asked) return asked
  const staff = load(merchantCode)
  running.set(key, staff)
  const end = () => running.delete(key)
  staff.then(end, end)
  return staff
}
