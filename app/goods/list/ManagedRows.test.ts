import { Screen } from '../../core/hooks/useScreen'
import type { Category } from '../../core/types/category'
import { ManagedRows } from './ManagedRows'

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
