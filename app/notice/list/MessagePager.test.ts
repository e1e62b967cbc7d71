import { pageFromZero, pageOf } from '../../../server/core/paging'
import { filterQuery, MessagePager } from './MessagePager'

const ids = (count: number) => Array.from({ length: count }, (_, i) => String(i))

const listOf = (count: number, paged: typeof pageFromZero = pageOf) => {
  const platform = { ids: ids(count) }
  const messages = new MessagePager(
    async ({ pageIndex, pageLimit }) => {
      const data = paged(
        platform.ids,
        { pageIndex: String(pageIndex), pageLimit: String(pageLimit) },
        id => ({ id }),
      )
      return { success: true, status: 200, resultCode: '', message: '', data }
    },
    () => {},
  )
  const remove = (going: string[]) => {
    platform.ids = platform.ids.filter(id => !going.includes(id))
    messages.remove(going)
  }
  const listedAtEnd = async () => {
    while (!messages.pager.paging.ended) await messages.pager.more()
    return messages.pager.paging.items.map(({ id }) => id)
  }
  return { pager: messages.pager, platform, remove, listedAtEnd, takeNew: () => messages.takeNew() }
}

test.each([
  [45, 1, 2, pageOf],
  [21, 1, 2, pageOf],
  [90, 2, 25, pageOf],
  [90, 2, 25, pageFromZero],
])(
  'of %d messages none is lost or doubled when, with %d pages loaded, %d are deleted',
  async (count, pages, deleted, paged) => {
    const { pager, platform, remove, listedAtEnd } = listOf(count, paged)
    await pager.refresh()
    if (pages > 1) await pager.more()
    remove(ids(deleted))
    expect(await listedAtEnd()).toEqual(platform.ids)
  },
)

test('a message that arrives between two pages doubles no other', async () => {
  const { pager, platform, listedAtEnd } = listOf(30)
  await pager.refresh()
  platform.ids.unshift('new')
  expect(await listedAtEnd()).toEqual(ids(30))
})

test.each([
  [30, 3, []],
  [30, 25, []],
  [0, 1, []],
  [30, 1, ['4']],
])('of %d messages, %d more are listed above the others as they arrive', async (count, arriving, deleted) => {
  const { pager, platform, remove, takeNew, listedAtEnd } = listOf(count)
  await pager.refresh()
  remove(deleted)
  platform.ids.unshift(...ids(arriving).map(id => `new ${id}`))
  await takeNew()
  expect(pager.paging.items[0].id).toBe('new 0')
  expect(await listedAtEnd()).toEqual(platform.ids)
})

test('a filter adds only what is set, and takes in the whole last day', () => {
  expect(Object.keys(filterQuery({ type: '', startTime: null }))).toEqual([])
  expect(filterQuery({ role: 'owner', endTime: 1000 })).toEqual({ roles: '["owner"]', endDT: 86_400_999 })
})
