import type { Answer, Failure, Success } from './call'
import { favouriteCalls } from './calls/favourites'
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

/** The user's favourites: goods, enterprises and news. */
export const collectApi = {
  addToMyCollect: told(calls.addToMyCollect),
  cancelCollect: told(calls.cancelCollect),
  getMyCollectList: told(calls.getMyCollectList),
  delMyCollect: told(calls.delMyCollect),
}
