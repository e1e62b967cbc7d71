import { get, givesList, REMOTE_URL } from '../call'

export const searchCalls = {
  /** Words that many search for; the kind is "store". */
  searchHotHistory: get(
    `${REMOTE_URL}/search/hot`,
    (kind: string) => ({ kind }),
    givesList<{ keyword: string }>,
  ),
}
