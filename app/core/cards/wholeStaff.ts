import type { Answer } from '../call'
import { cardCalls } from '../calls/cards'
import { service } from '../service'
import { sessionNumber } from '../session'
import type { ClerkCard } from '../types/card'
import { wholeList } from '../wholeList'

const { im_clerk_list } = service(cardCalls)

const running = new Map<string, Promise<Answer<ClerkCard[]>>>()

/** The cards of an enterprise's whole staff, which can be thousands. Whoever asks meanwhile gets the same list. */
export const wholeStaff = (merchantCode: string): Promise<Answer<ClerkCard[]>> => {
  const key = `${sessionNumber()} ${merchantCode}`
  const asked = running.get(key)
  if (asked) return asked
  const staff = wholeList(skip => im_clerk_list(skip, 100_000, '', merchantCode))
  running.set(key, staff)
  const end = () => running.delete(key)
  staff.then(end, end)
  return staff
}
