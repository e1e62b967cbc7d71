import { Pager } from './Pager'
import { addPage, byLength, isLastPage, type Loaded, type Paging, quietPage } from './paging'

const LIMIT = 2

/** A list whose pages arrive when the test says so. */
const list = () => {
  const asked: { page: number; answer: (rows: string[] | null) => Promise<void> }[] = []
  const pager: Pager<string> = new Pager(
    (page, isFirst) =>
      new Promise((done, refuse) => {
        const answer = async (rows: string[] | null) => {
          rows ? done(byLength(rows, isFirst, LIMIT)) : refuse(new Error('offline'))
          await new Promise(process.nextTick)
        }
        asked.push({ page, answer })
      }),
    () => {},
  )
  return { pager, asked }
}

/**
 * Steps of a list: `first`, `clear`, `again`, `follow`, `changed` and `more` start a load, `end` pulls beyond the end;
 * `0: a b` answers the load number 0 with rows, `0: -` fails it, and `= a` puts other rows in place of those that show.
 */
const play = async (steps: string[]) => {
  const { pager, asked } = list()
  for (const step of steps) {
    const [, load, rows] = /^(\d+): ?(.*)$/.exec(step) ?? []
    if (load) await asked[Number(load)].answer(rows === '-' ? null : rows.split(' ').filter(Boolean))
    else if (step.startsWith('= ')) pager.setItems(step.slice(2).split(' '))
    else if (step === 'first') pager.refresh()
    else if (step === 'clear') pager.refresh(true)
    else if (step === 'again') pager.reload()
    else if (step === 'follow') pager.follow()
    else if (step === 'changed') pager.renew()
    else pager.more(step === 'end')
  }
  return { pages: asked.map(({ page }) => page).join(' '), ...pager.paging }
}

const cases: [
  string,
  string[],
  { pages: string; items: string } & Partial<Pick<Paging<string>, 'failed' | 'ended' | 'answered'>>,
][] = [
  ['appends page after page', ['first', '0: a b', 'more', '1: c d'], { pages: '1 2', items: 'a b c d' }],
  [
    'shows a row once that new ones have pushed to the next page',
    ['first', '0: a b', 'more', '1: b c', 'again', '2: x a', '3: a b'],
    { pages: '1 2 1 2', items: 'x a b' },
  ],
  [
    'asks for a failed page again',
    ['first', '0: a b', 'more', '1: -', 'more', '2: c d'],
    { pages: '1 2 2', items: 'a b c d', failed: false },
  ],
  [
    'keeps its place when it asks again after a failed reload',
    ['first', '0: a b', 'more', '1: c d', 'again', '2: -', 'more', '3: a b', '4: c d'],
    { pages: '1 2 1 1 2', items: 'a b c d' },
  ],
  [
    'goes on as before when it could not follow a change',
    ['first', '0: a b', 'more', '1: c', 'follow', '2: -', 'more'],
    { pages: '1 2 1', items: 'a b c', failed: false, ended: true },
  ],
  [
    'follows a change after the load for which the user waits',
    ['first', 'follow', '0: a b', '1: b c'],
    { pages: '1 1', items: 'b c' },
  ],
  [
    'follows a change once more when the user has gone on meanwhile',
    ['first', '0: a b', 'follow', 'more', '2: c', '1: b c', '3: b c', '4: d'],
    { pages: '1 1 2 1 2', items: 'b c d' },
  ],
  [
    'keeps what the user has changed while it follows',
    ['first', '0: a b', 'follow', '= b', '1: a b', '2: b'],
    { pages: '1 1 1', items: 'b' },
  ],
  [
    'goes on with the latest change alone when two come at once',
    ['first', '0: a b', 'more', '1: c d', 'follow', 'follow', '2: a b', '3: x y', '4: z w'],
    { pages: '1 2 1 1 2', items: 'x y z w' },
  ],
  [
    'follows no change of which a later load knows',
    ['first', '0: a b', 'follow', 'clear', '2: x y', '1: a b'],
    { pages: '1 1 1', items: 'x y' },
  ],
  [
    'shows no rows that have changed when they cannot be loaded again',
    ['first', '0: a b', 'changed', '1: -'],
    { pages: '1 1', items: '', failed: true, answered: false },
  ],
  [
    'keeps its place when it asks again after a failed refresh',
    ['first', '0: a b', 'more', '1: c d', 'first', '2: -', 'more', '3: a b', '4: c d'],
    { pages: '1 2 1 1 2', items: 'a b c d' },
  ],
  [
    'drops a late answer of the earlier query',
    ['first', 'clear', '1: x y', '0: a b'],
    { pages: '1 1', items: 'x y' },
  ],
  [
    'drops a late next page after a refresh',
    ['first', '0: a b', 'more', 'first', '1: c d', '2: x y', 'more', '3: z'],
    { pages: '1 2 1 2', items: 'x y z' },
  ],
  [
    'never mixes queries when the new first page fails',
    ['first', '0: a b', 'first', '1: -', 'more', '2: x y'],
    { pages: '1 1 1', items: 'x y' },
  ],
  [
    'a late failure does not hide the newer rows',
    ['first', 'first', '1: x y', '0: -'],
    { pages: '1 1', items: 'x y', failed: false },
  ],
  ['loads one page at a time', ['first', 'more', '0: a b', 'more', 'more'], { pages: '1 2', items: 'a b' }],
  [
    'a short first page may have a next',
    ['first', '0: a', 'more'],
    { pages: '1 2', items: 'a', ended: false },
  ],
  [
    'a short later page is the last, until a refresh',
    ['first', '0: a b', 'more', '1: ', 'more', 'first', '2: a b', 'more'],
    { pages: '1 2 1 2', items: 'a b' },
  ],
  [
    'goes on beyond the end when told to',
    ['first', '0: a b', 'more', '1: c', 'end', '2: ', 'end'],
    { pages: '1 2 3 4', items: 'a b c' },
  ],
  [
    'keeps its rows until all of them have come again',
    ['first', '0: a b', 'more', '1: c d', 'again', '2: x y'],
    { pages: '1 2 1 2', items: 'a b c d' },
  ],
  [
    'goes on after the rows that have come again',
    ['first', '0: a b', 'more', '1: c d', 'again', '2: x y', '3: z w', 'more'],
    { pages: '1 2 1 2 3', items: 'x y z w' },
  ],
  [
    'an empty list has no end line',
    ['first', '0: ', 'more', '1: '],
    { pages: '1 2', items: '', ended: false },
  ],
]

test.each(cases)('%s', async (_, steps, { items, ...expected }) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  const result = await play(steps)
  expect(result).toMatchObject(expected)
  expect(result.items.join(' ')).toBe(items)
  warn.mockRestore()
})

test.each([
  [0, [0, 1, 2]],
  [1, [0, 2, 3]],
])(
  'where the first page is asked for as 0 and answered as %i, the pages %j follow',
  async (base, expected) => {
    const asked: number[] = []
    const pager = new Pager<string>(
      async (page, isFirst) => {
        asked.push(isFirst ? 0 : page)
        const index = Math.max(base, asked.at(-1)!)
        const data = { list: [`row ${index - base}`], index, limit: 1, count: 9 }
        return quietPage({ success: true, status: 200, resultCode: '', message: '', data })
      },
      () => {},
    )
    await pager.refresh()
    await pager.more()
    await pager.more()
    await pager.reload()
    expect(asked).toEqual([...expected, ...expected])
    expect(pager.paging.items).toEqual(['row 0', 'row 1', 'row 2'])
  },
)

test.each([
  [{ list: [], index: 2, page: 3 }, false],
  [{ list: [], index: 3, page: 3 }, true],
  [{ list: [], index: 2 }, true],
  [{ list: ['a'], index: 2 }, false],
])('whether the page %j is the last: %s', (page, isLast) => expect(isLastPage(page)).toBe(isLast))

test('an answer without data neither fails a list nor empties it', async () => {
  const silent = quietPage<string>({ success: true, status: 200, resultCode: '', message: '', data: null })
  const pages: (Loaded<string> | null)[] = [silent, { rows: ['a'], last: true }, silent]
  const pager = new Pager<string>(
    async () => pages.shift() ?? null,
    () => {},
  )
  const seen = []
  for (const _ of [...pages]) {
    await pager.refresh()
    const { items, answered, failed } = pager.paging
    seen.push([items.join(), answered, failed])
  }
  expect(seen).toEqual([
    ['', true, false],
    ['a', true, false],
    ['a', true, false],
  ])
})

test('a record is known by its number, also when it has changed, and others by all that they say', () => {
  const post = { id: 7, createdTime: 1, visits: 1 }
  const again = { ...post, visits: 2 }
  const others = [{ ...post, createdTime: 2 }, { id: 8 }, { name: '甲', sum: 2 }]
  expect(addPage([post, { name: '甲', sum: 1 }], [again, ...others, { name: '甲', sum: 1 }])).toEqual([
    post,
    { name: '甲', sum: 1 },
    ...others,
  ])
})
