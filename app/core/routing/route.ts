import type { ComponentType } from 'react'

/** One screen that can be opened by name: the types of its parameters and its answer, and where its code lies. */
export interface Route<P = any, Answer = any> {
  load: () => Promise<{ default: ComponentType<any> }>
  /** The first screen of all comes with the client itself. */
  screen?: ComponentType<any>
  /** Never called: it carries the type of the parameters. */
  params?: () => P
  answer?: () => Answer
}

/**
 * `Login: route<{ notClose?: boolean }>(() => import('../../shell/Login'))`. The second type is what the screen answers to
 * `openFor`.
 */
export const route = <P extends object = object, Answer = never>(
  load: () => Promise<{ default: ComponentType<P> }>,
): Route<P, Answer> => ({ load })

/** The route of the first screen, whose code comes with the client itself. */
export const firstRoute = (screen: ComponentType<any>): Route => ({
  load: async () => ({ default: screen }),
  screen,
})

export type ParamsOf<R> = R extends Route<infer P, any> ? P : never
export type AnswerOf<R> = R extends Route<any, infer Answer> ? Answer : never
