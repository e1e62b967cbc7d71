import type { ComponentType } from 'react'

/** One screen that can be opened by name: the type of its parameters, and where its code lies. */
export interface Route<P = any> {
  load: () => Promise<{ default: ComponentType<any> }>
  /** The first screen of all comes with the client itself. */
  screen?: ComponentType<any>
  /** Never called: it carries the type of the parameters. */
  params?: () => P
}

/** `Login: route<{ notClose?: boolean }>(() => import('./Login'))` */
export const route = <P extends object = object>(load: Route['load']): Route<P> => ({ load })

/** For the one screen that everybody sees first. */
export const firstRoute = (screen: ComponentType<any>): Route => ({
  load: async () => ({ default: screen }),
  screen,
})

export type ParamsOf<R> = R extends Route<infer P> ? P : never
