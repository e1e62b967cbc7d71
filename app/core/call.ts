/**
 * A service call is one row of a feature's table: verb, path, how the caller's arguments become
 * parameters, and what comes back. The client makes its service members from the rows (`service`),
 * the local platform answers the same rows (`answers`), and one set of types checks both.
 *
 *   export const cardCalls = {
 *     clerk_info: get(`${CLOUD_URL}/info`, (id: string) => ({ id }), gives<ClerkCard>),
 *   }
 *
 * This file and the tables stay free of React Native: the local platform loads them too.
 */
export type Verb = 'GET' | 'POST'

/**
 * The roots of the services, with which every path begins. They lie below the platform's context path,
 * unless the build gives one an address of its own.
 */
export const REMOTE_URL = process.env.EXPO_PUBLIC_REMOTE_URL ?? '/remote'
export const ORDER_URL = process.env.EXPO_PUBLIC_ORDER_URL ?? '/order'
/** Business cards. */
export const CLOUD_URL = process.env.EXPO_PUBLIC_CLOUD_URL ?? '/cloud/clerk'
/** Chat, groups and live rooms. */
export const IM_URL = process.env.EXPO_PUBLIC_IM_URL ?? '/im'
/** Member cards and coupons. */
export const VIP_URL = process.env.EXPO_PUBLIC_VIP_URL ?? ''

/** The parameters of a request. Lists and records are sent as JSON text. */
export type Params = Record<string, string | number | boolean | null | undefined>

export interface Call<Args extends any[] = any[], In = any, Out = any> {
  verb: Verb
  /** Begins with one of the roots above. */
  path: string
  pack: (...args: Args) => In
  /** Reads a payload as it came, which may be missing, into what callers get. Undefined fails the call. */
  answer: (payload: any, sent: Params) => Out
  effect: Effect
}

/**
 * After a call that writes, what screens have loaded before may be old: `useReturn` loads it again. A call that
 * only records a visit or marks something as read counts as one that reads.
 */
export type Effect = 'reads' | 'writes'

export type CallTable = Record<string, Call>

/** Names the payload's type in a row: `gives<Order>`. A success without a payload reaches callers as a failure. */
export const gives = <Out extends {}>(payload: Out | null): Out => payload ?? (undefined as never)

/** For rows where null is an answer: "there is none". */
export const givesOrNull = <Out>(payload: Out | null): Out | null => payload ?? null

/** For rows that only succeed or fail. */
export const givesNothing = (): null => null

/** For lists that come whole. Without a payload the list is empty. */
export const givesList = <Item>(payload: Item[] | null): Item[] => payload ?? []

/** For paged lists. Without a payload the page is empty, and the last. A bare list counts as a page too. */
export const givesPage = <Item>(payload: Page<Item> | Item[] | null, sent: Params): Page<Item> => {
  const index = Number(sent.pageIndex ?? sent.index ?? 1)
  const limit = Number(sent.pageLimit ?? sent.limit ?? 20)
  if (payload && !Array.isArray(payload)) return { ...payload, list: payload.list ?? [] }
  const list = payload ?? []
  return { list, index, limit, page: list.length < limit ? index : index + 1, count: list.length }
}

/** For rows whose callers hand over the whole record of parameters. */
export const params = <In>(record: In): In => record

/** Three texts in a row are easily swapped, and no type would notice: such a row takes a record, `params<{ … }>`. */
type Named<Args extends any[]> =
  Required<Args> extends [infer A, infer B, infer C, ...infer More]
    ? [A, B, C] extends (string | null | undefined)[]
      ? { takes: 'a record, because three texts in a row are easily swapped' }
      : Named<[B, C, ...More]>
    : unknown

/**
 * `pack` must not use default values: its number of arguments tells where the callbacks begin. A GET reads and a
 * POST writes, unless the row says otherwise.
 */
export const get = <Args extends any[], In, Out>(
  path: string,
  pack: ((...args: Args) => In) & Named<Args>,
  answer: Call<Args, In, Out>['answer'],
  effect: Effect = 'reads',
): Call<Args, In, Out> => ({ verb: 'GET', path, pack, answer, effect })

export const post = <Args extends any[], In, Out>(
  path: string,
  pack: ((...args: Args) => In) & Named<Args>,
  answer: Call<Args, In, Out>['answer'],
  effect: Effect = 'writes',
): Call<Args, In, Out> => ({ verb: 'POST', path, pack, answer, effect })

export type InOf<C> = C extends Call<any, infer In, any> ? In : never
export type OutOf<C> = C extends Call<any, any, infer Out> ? Out : never

/** A page of a paged call. Callers keep loading while `index` < `page`. */
export interface Page<T> {
  list: T[]
  index: number
  limit: number
  /** How many pages there are. Without it an empty page comes after the last. */
  page?: number
  count: number
}

/** The rows of a payload that the platform may answer as a page or as their bare list. */
export const rowsIn = <T>(payload: Pick<Page<T>, 'list'> | T[]): T[] =>
  Array.isArray(payload) ? payload : payload.list

/** The four values of every answer, as one record. */
export type Answer<Out> =
  | { success: true; status: number; resultCode: string; message: string; data: Out }
  | { success: false; status: number; resultCode: string; message: string; data: any }

export type Success<Out> = (status: number, resultCode: string, message: string, data: Out) => void
export type Failure = (status: number, resultCode: string, message: string, data: any) => void
