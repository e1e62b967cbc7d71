import { succeeded, tell } from './answer'
import type { Answer, Failure, Success } from './call'
import { type FavouriteKey, favouriteCalls } from './calls/favourites'
import { emit } from './events'
import { service } from './service'
import { toast } from './toast'

const calls = service(favouriteCalls)

/** Shows the message of a failure that its caller does not handle. */
const told =
  <In, Out>(
    member: (record: In, success?: Success<Out> | null, failure?: Failure | null) => Promise<Answer<Out>>,
  ) =>
  (record: In, success?: Success<Out> | null, failure?: Failure | null) =>
    member(record, success, failure ?? ((_status, _resultCode, message) => toast(message)))

/** What is a favourite already was added here with a lost answer, or on another phone: the user has what he wants. */
const addToMyCollect: typeof calls.addToMyCollect = async (key, success, failure) => {
  const answer = await calls.addToMyCollect(key)
  const isThere = answer.resultCode === 'duplicate_error'
  return tell(isThere ? succeeded(null, '', '') : answer, success, failure)
}

/** Removes a favourite or a follow, and tells the open lists. */
const cancelCollect = async (key: FavouriteKey, success?: Success<null> | null, failure?: Failure | null) => {
  const answer = await calls.cancelCollect(key, success, failure)
  if (answer.success) emit(key.type === 'company' ? 'cancelFocus' : 'cancelCollection')
  return answer
}

/** The user's favourites: goods, enterprises and news. */
export const collectApi = {
  addToMyCollect: told(addToMyCollect),
  cancelCollect: told(cancelCollect),
  getMyCollectList: told(calls.getMyCollectList),
  delMyCollect: told(calls.delMyCollect),
}
