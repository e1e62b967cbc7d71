import type { ParamsOf } from '../../app/core/routing/route'
import type { demoWorld } from '../../server/core/testing'

/** The demo world of the running test, and a way to ask its services. */
export type Demo = ReturnType<typeof demoWorld>

export interface Visitor {
  /** The id of the demo person who is signed in; null for a guest. */
  user: string | null
  mode: 'SHOPPING' | 'BUSINESS'
}

export interface Sample<P> extends Partial<Visitor> {
  /** Plain data and dates. A function among them is replaced by one that does nothing. */
  params?: P | ((demo: Demo) => P | Promise<P>)
  /** For a screen that hands over to another at once: the route that is open afterwards. */
  leadsTo?: string
}

type NeedingParams<Table> = { [K in keyof Table]: object extends ParamsOf<Table[K]> ? never : K }[keyof Table]

/**
 * The default export of a `routes.samples.ts`: who opens the routes of the `routes.ts` beside it, and with
 * what. A route needs a row only if it has required parameters or another visitor.
 */
export interface Samples<Table> extends Visitor {
  routes: { [K in keyof Table]?: Sample<ParamsOf<Table[K]>> } & {
    [K in NeedingParams<Table>]: { params: unknown }
  }
}
