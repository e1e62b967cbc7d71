import { succeeded } from './answer'
import type { Answer } from './call'

/** Characters that a list may take in the address of a GET. Some servers refuse addresses of 8,000. */
const LONGEST = 4000

const lengthOf = (item: unknown) => encodeURIComponent(JSON.stringify(item)).length + '%2C'.length

/**
 * Asks with a GET about as many things as somebody has: a portion at a time, all at once. Answers the rows of all
 * portions in their order, or the first failure.
 *
 *   inPortions(userIds, json => api.people(json))
 */
export const inPortions = async <Item, Row>(
  items: readonly Item[],
  ask: (json: string) => Promise<Answer<Row[] | null>>,
): Promise<Answer<Row[]>> => {
  const portions: Item[][] = []
  let room = 0
  for (const item of items) {
    const length = lengthOf(item)
    if (length > room) {
      portions.push([])
      room = LONGEST
    }
    portions.at(-1)!.push(item)
    room -= length
  }
  const answers = await Promise.all(portions.map(portion => ask(JSON.stringify(portion))))
  const failure = answers.find(({ success }) => !success)
  return failure?.success === false
    ? failure
    : succeeded(
        answers.flatMap(({ data }) => data ?? []),
        '',
        '',
      )
}
