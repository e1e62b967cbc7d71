import { Screen } from '../../core/hooks/useScreen'
import type { Category } from '../../core/types/category'
import type { CYListHandle } from '../../large_list/CYList'
import { TagPages } from '../../large_list/TagPages'
import { type ListQuery, ManagedRows, menuKey } from './ManagedRows'

const TABS = [{ name: '已发布' }, { name: '已下架' }]

/** Rows whose categories have the letters of the given words as their codes, one word for each tab. */
const listOf = (keepsCategory: boolean, chips: Record<string, string>) => {
  const loadCategories = async ({ name }: { name: string }): Promise<Category[]> =>
    [...chips[name]].map(code => ({ code, name: code }))
  const source = { tabs: TABS, keepsCategory, loadCategories, loadPage: async () => [], heightOf: () => 1 }
  return new ManagedRows(new Screen(), { current: source })
}

test.each([
  ['its own chips', false, 'C', null],
  ['the chips that all tabs share', true, 'AB', 'A'],
])('a tab that has %s keeps them after a change of its rows', async (_, keepsCategory, shown, chosen) => {
  const rows = listOf(keepsCategory, { 已发布: 'AB', 已下架: 'C' })
  await rows.loadCategories()
  rows.chooseCategory('A')
  rows.selectTab(1)
  await rows.loadCategories()
  expect(rows.state.categories.map(({ code }) => code).join('')).toBe(shown)
  expect(rows.state.categoryCode).toBe(chosen)
})

test('a chosen category ends with its chip, and stays if it never had one', async () => {
  const chips = { 已发布: 'AB', 已下架: '' }
  const rows = listOf(true, chips)
  await rows.loadCategories()
  rows.chooseCategory('X')
  await rows.loadCategories()
  expect(rows.state.categoryCode).toBe('X')
  rows.chooseCategory('B')
  chips.已发布 = 'A'
  await rows.loadCategories()
  expect(rows.state.categoryCode).toBeNull()
})

test('a push leaves the search and the open menu alone, unless its row has another state', async () => {
  let goods = [
    { code: 'A', status: 1 },
    { code: 'B', status: 1 },
  ]
  const asked: (string | null)[] = []
  const loadPage = async ({ keyword }: ListQuery<unknown>, pageIndex: number) => {
    asked.push(keyword)
    return goods.slice(pageIndex - 1, pageIndex)
  }
  const source = { tabs: TABS, loadCategories: async () => [], loadPage, heightOf: () => 1 }
  const rows = new ManagedRows(new Screen(), { current: source })
  const pages = new TagPages({ requestNetworkData: rows.loadPage, pageLimit: 1 })
  const list = { follow: () => pages.follow(), getData: () => pages.items }
  rows.list.current = list as CYListHandle
  await pages.refresh()
  await pages.more()

  const open = menuKey(goods[1])
  rows.setOpenMenu(open)
  rows.changeText('half')
  await rows.follow()
  expect([rows.state.openMenu, ...asked]).toEqual([open, null, null, null, null])

  goods = [goods[0], { code: 'B', status: 2 }]
  await rows.follow()
  expect(rows.state.openMenu).toBeNull()

  rows.setOpenMenu(open)
  await pages.refresh()
  expect([rows.state.openMenu, asked.at(-1)]).toEqual([null, 'half'])
})

test.each([
  ['follows its only row to the next tab', ['A'], 1],
  ['stays where another row waits', ['A', 'B'], 0],
])('the list %s', (_, rows, tabIndex) => {
  const list = listOf(false, { 已发布: '', 已下架: '' })
  const ignore = () => {}
  const shown = { getData: () => rows, initRequestNetworkData: ignore, scrollToTop: ignore }
  list.list.current = shown as unknown as CYListHandle<any>
  list.followOnlyRow(1)
  expect(list.state.tabIndex).toBe(tabIndex)
})
