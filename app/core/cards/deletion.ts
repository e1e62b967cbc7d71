import { succeeded } from '../answer'
import type { Answer } from '../call'
import { cardCalls } from '../calls/cards'
import { service } from '../service'

const { clerk_info } = service(cardCalls)

/** The answer to the deletion of a card. One that arrived although its answer was lost counts as done. */
export const deletionOf = async (id: string, request: Promise<Answer<null>>): Promise<Answer<null>> => {
  const answer = await request
  if (answer.success || !id) return answer
  const card = await clerk_info(id)
  return card.success && card.data === '-1' ? succeeded(null, '', '') : answer
}
