import type { Answer } from '../../core/call'
import type { MerchantListRecord, Scope } from '../../core/types/directory'
import { Pager } from '../../large_list/Pager'
import { merchantPages, type Widening } from './merchantPages'

/** Scopes that hold the enterprises 0 to n - 1, the nearest first. */
const listing = (sizes: Record<Scope, number>, widening: Widening, failing: string[] = []) => {
  const asked: string[] = []
  const pages = merchantPages(
    async ({ scope, skip, limit }) => {
      asked.push(`${scope} ${skip}`)
      const success = failing[0] !== asked.at(-1)
      if (!success) failing.shift()
      const data = Array.from({ length: sizes[scope] }, (_, id) => ({ id })).slice(skip, skip + limit)
      return { success, data } as Answer<MerchantListRecord[]>
    },
    { limit: 20, scope: 'local', widening },
  )
  const pager = new Pager(pages, () => {})
  const readAll = async () => {
    await pager.refresh()
    for (let turn = 0; turn < 10; turn++) await pager.more()
    return pager.paging.items.map(({ id }) => id)
  }
  return { asked, readAll }
}

test.each<[Widening, number, number, number, number, string]>([
  ['always', 7, 25, 65, 65, 'local 0,province 0,province 20,county 0,county 20,county 40,county 60'],
  ['always', 0, 7, 20, 20, 'local 0,province 0,county 0,county 20'],
  ['always', 20, 20, 21, 21, 'local 0,local 20,province 0,province 20,county 0,county 20'],
  ['whenEmpty', 0, 5, 65, 5, 'local 0,province 0'],
  ['whenEmpty', 20, 25, 65, 20, 'local 0,local 20'],
  ['never', 7, 25, 65, 7, 'local 0'],
])(
  'widening %s with %i, %i and %i shows %i, each once',
  async (widening, local, province, county, shown, calls) => {
    const { asked, readAll } = listing({ local, province, county }, widening)
    expect(await readAll()).toEqual([...Array(shown).keys()])
    expect(asked.join()).toBe(calls)
  },
)

test('a failed request is made again, and a refresh starts in the scope that was reached', async () => {
  const { asked, readAll } = listing({ local: 7, province: 25, county: 30 }, 'always', [
    'province 0',
    'county 20',
  ])
  expect(await readAll()).toEqual([...Array(30).keys()])
  asked.length = 0
  expect(await readAll()).toHaveLength(30)
  expect(asked).toEqual(['county 0', 'county 20'])
})
