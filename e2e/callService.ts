import type { Page } from 'playwright-core'
import type { Answer, Call } from '../app/core/call'

/** Sends one row of a call table with the page's session, to set something up or to read it back. */
export const callService = <Args extends any[], Out>(
  page: Page,
  { verb, path, pack }: Call<Args, any, Out>,
  ...args: Args
): Promise<Answer<Out>> =>
  page.evaluate(
    async ({ params, ...address }) => (await (globalThis as any).globalData()).send(address, params),
    { verb, path, params: pack(...args) },
  )
