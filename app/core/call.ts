/**
 * A service call is one row of a feature's table: verb, path, how the caller's arguments become
 * parameters, and what comes back. The client makes its service members from the rows (`service`),
 * the local platform answers the same rows (`answers`), and one set of types checks both.
 *
 *   export const cardCalls = {
 *     clerk_info: get('/cloud/clerk/info', (id: string) => ({ id }), gives<ClerkCard>),
 *   }
 *
 * This file and the tables stay free of React Native: the local platform loads them too.
 */
export type Verb = 'GET' | 'POST'

/** What a row sends: flat, texts and numbers; lists and records go as JSON text. */
export type Params = Record<string, string | number | boolean | null | undefined>

export interface Call<Args extends any[] = any[], In = any, Out = any> {
  verb: Verb
  /** Below the context path, for example `/remote/personal/info`. */
  path: string
  pack: (...args: Args) => In
  /** Carries the type of the payload. Called, it returns null if null is an answer. */
  answer: () => Out
}

export type CallTable = Record<string, Call>

/** Names the payload's type in a row: `gives<Order>`. A success without a payload reaches callers as a failure. */
export const gives = <Out extends {}>(): Out => undefined as never

/** For rows where null is an answer: "there is none". */
export const givesOrNull = <Out>(): Out | null => null

/** For rows that only succeed or fail. */
export const givesNothing = (): null => null

/** For rows whose callers hand over the whole record of parameters. */
export const params = <In>(record: In): In => record

/** `pack` must not use default values: its number of arguments tells where the callbacks begin. */
export const get = <Args extends any[], In, Out>(
  path: string,
  pack: (...args: Args) => In,
  answer: () => Out,
): Call<Args, In, Out> => ({ verb: 'GET', path, pack, answer })

export const post = <Args extends any[], In, Out>(
  path: string,
  pack: (...args: Args) => In,
  answer: () => Out,
): Call<Args, In, Out> => ({ verb: 'POST', path, pack, answer })

export type InOf<C> = C extends Call<any, infer In, any> ? In : never
export type OutOf<C> = C extends Call<any, any, infer Out> ? Out : never

/** A page of a paged call. Callers keep loading while `index` < `page`. */
export interface Page<T> {
  list: T[]
  index: number
  limit: number
  /** How many pages there are. */
  page: number
  count: number
}

/** The four values of every answer, as one record. */
export type Answer<Out> =
  | { success: true; status: number; resultCode: string; message: string; data: Out }
  | { success: false; status: number; resultCode: string; message: string; data: any }

export type Success<Out> = (status: number, resultCode: string, message: string, data: Out) => void
export type Failure = (status: number, resultCode: string, message: string, data: any) => void
