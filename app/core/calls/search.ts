import { get, gives } from '../call'

export const searchCalls = {
  /** Words that many search for; the kind is "store". */
  searchHotHistory: get('/remote/search/hot', (kind: string) => ({ kind }), gives<{ keyword: string }[]>),
}
