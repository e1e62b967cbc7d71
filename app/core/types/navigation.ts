/**
 * The parameters of every route, by its name. `app/routes.ts` fills it from the features' tables, so that
 * any file can open a screen with checked parameters without importing a feature.
 */
export interface Routes {
  /** The main tabs, at the bottom of the stack. */
  Main: object
}

/** What a screen answers that is opened with `openFor`. Filled from the same tables. */
export interface RouteAnswers {
  Main: never
}

export type RouteName = keyof Routes

type KeysOf<T> = T extends unknown ? keyof T : never

/** Refuses parameters that the screen does not know. TypeScript itself lets them pass in a variable. */
type Known<Given, Params> =
  string extends KeysOf<Given> ? Given : Given & { [K in Exclude<KeysOf<Given>, KeysOf<Params>>]?: never }

/** The argument after a route's name. It may be left out only if no parameter is required. */
export type RouteArgs<K extends RouteName, Given = Routes[K]> = object extends Routes[K]
  ? [options?: Known<Given, Routes[K]> | null]
  : [options: Known<Given, Routes[K]>]

/** A route with its parameters, for tables and functions that choose a screen. */
export type RouteTarget = { [K in RouteName]: [name: K, ...RouteArgs<K>] }[RouteName]

/** The "Auto" forms pass the guard against opening two screens with a double tap. */
export type OpenFunc = 'navigate' | 'navigateAuto' | 'replace' | 'replaceAuto'

type OpenRequest<K extends RouteName> = object extends Routes[K]
  ? { func: OpenFunc; name: K; options?: Routes[K] | null }
  : { func: OpenFunc; name: K; options: Routes[K] }

/** A request to move between screens. The navigation host alone carries it out. */
export type NavView =
  | { [K in RouteName]: OpenRequest<K> }[RouteName]
  | { func: 'pop' | 'popToTop' | 'next'; name?: undefined; options?: undefined }
  /** `name` is the key of the screen that closes with all above it. */
  | { func: 'popFrom'; name: string; options?: undefined }

/** One screen of the stack, as `d.scenes` mirrors it; the last one is on top. */
export interface Scene {
  key: string
  routeName: string
  route: { key: string; routeName: string; params?: any }
}

/** A page named by a shared link or a push. */
export interface SharedPage {
  type?: string
  id?: string | number
  userId?: string
  inviteCode?: string
}
