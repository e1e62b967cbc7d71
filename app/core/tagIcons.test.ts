import { succeeded } from './answer'
import { httpClient } from './httpClient'
import { d } from './state'
import { loadTagIcons, loadTreeIcons } from './tagIcons'

const tag = (name: string, url?: string, subs: object[] = []) => ({
  name,
  subs,
  icons: [{ type: 'cover', url: 'x' }, ...(url ? [{ type: 'icon', url }] : [])],
})

const answerWith = (data: unknown) =>
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(data, '', '') as any)

test('icons are noted by name: of the tags asked for, of the third level of a tree', async () => {
  answerWith([tag('水果', 'fruit.png'), tag('无图')])
  const done = jest.fn()
  await loadTagIcons('food', done)
  answerWith(tag('', '', [tag('食品', 'food.png', [tag('茶叶', 'tea.png')])]))
  await loadTreeIcons('merchant')
  expect(d.tagMap).toEqual({ 水果: 'fruit.png', 茶叶: 'tea.png' })
  expect(done.mock.lastCall![3][0].icon).toBe('fruit.png')
})
