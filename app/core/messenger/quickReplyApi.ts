import { dataOf } from '../answer'
import { templateCalls } from '../calls/templates'
import { service } from '../service'
import { d } from '../state'

const api = service(templateCalls)

/** The message templates of cards. Each call resolves with its data, or rejects with the platform's message. */
export const quickReplyApi = {
  getLastSignContext: (clerkId: string) => dataOf(api.getLastSignContext(clerkId)),
  updateModifiedTimeSignContextSort: (id: number, clerkId: string) =>
    dataOf(api.updateModifiedTimeSignContextSort({ id, clerkId })),
  pageClerkListByClerkId: () => dataOf(api.pageClerkListByClerkId(d.user?.id ?? '')),
}
