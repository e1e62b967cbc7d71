import { placeCalls } from './calls/places'
import { service } from './service'
import { d, load, saveOrHold } from './state'
import type { AreaTree } from './types/places'
import { areaTree } from './utils/places'
import { whenIdle } from './whenIdle'

const calls = service(placeCalls)

export const places = {
  ...calls,

  /** Loads the cities into `d.cityList`. Resolves to false when that fails. */
  async cityList(): Promise<boolean> {
    const { success, data } = await calls.cityList()
    if (success) d.cityList = data
    return success
  },
}

/** All that a tree says. Its index holds the same nodes again, with all below them: most of the text that is kept. */
const gist = ({ shipAddress, txMapAddress }: AreaTree) =>
  JSON.stringify([shipAddress, Object.entries(txMapAddress).map(([code, { value }]) => code + value)])

/**
 * Loads the platform's areas, and keeps them as a tree. A failure leaves the earlier tree. To write it holds up a slow
 * phone, so it is done only when the areas have changed.
 */
export const addressProvinceCityArea = async (): Promise<void> => {
  const answer = await calls.citylistChildren()
  if (!answer.success || !answer.data) return
  await new Promise<void>(whenIdle)
  const tree = areaTree(answer.data)
  const held = d.shippingAddress01
  if (!held || gist(tree) !== gist(held)) await saveOrHold('shippingAddress01', tree)
}

/** The areas that the client holds or has kept; fresh ones where there are none. Null when those fail too. */
export const loadAreas = async (): Promise<AreaTree | null> => {
  const held = d.shippingAddress01 ?? (await load('shippingAddress01'))
  if (held?.shipAddress?.length) return held
  await addressProvinceCityArea()
  return d.shippingAddress01
}
