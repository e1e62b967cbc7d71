import AsyncStorage from '@react-native-async-storage/async-storage'
import { loadPagedCache, pagedCache } from './pagedCache'
import { storage } from './storage'

const REFUSED = { status: 0, data: null, message: '数据异常' }
const numbers = Array.from({ length: 45 }, (_, i) => i)

test('a list comes in pages of 20; past its end nothing comes', async () => {
  const written = await pagedCache.set('通讯录类别', numbers)
  expect(written).toMatchObject({ status: 1, message: '数据存储成功' })
  await loadPagedCache()
  const page = (pageIndex?: number) => pagedCache.get({ key: '通讯录类别', pageIndex })
  expect(await page()).toEqual(numbers.slice(0, 20))
  expect([(await page(2)).length, await page(3)]).toEqual([5, []])
  await pagedCache.set('通讯录类别', [])
  await loadPagedCache()
  await expect(page()).rejects.toEqual(REFUSED)
})

test('what was stored for one id never shows for another, nor does what has none', async () => {
  await pagedCache.set('名片详情', { name: 'mine' })
  await pagedCache.set('名片详情', { name: 'seven' }, 7)
  await pagedCache.set('名片动态菜单', ['mine'])
  await pagedCache.set('名片动态菜单', ['seven'], 7)
  await loadPagedCache()
  const card = (id?: number) => pagedCache.get({ key: '名片详情', callBackType: 'obj', id })
  expect([await card(), await card(7)]).toEqual([{ name: 'mine' }, { name: 'seven' }])
  expect(await pagedCache.get({ key: '名片动态菜单', id: 7 })).toEqual(['seven'])
  await expect(card(8)).rejects.toEqual(REFUSED)
})

test('null takes a value away', async () => {
  const own = () => pagedCache.get({ key: '自己的企业名片', callBackType: 'obj' })
  await pagedCache.set('自己的企业名片', { name: 'a' })
  await loadPagedCache()
  expect(await own()).toEqual({ name: 'a' })
  await pagedCache.set('自己的企业名片', null)
  await loadPagedCache()
  expect(await own()).toBeNull()
})

test('what has left the store leaves the mirror', async () => {
  await pagedCache.set('通讯录类别', numbers)
  await loadPagedCache()
  await storage.removeWhere(() => true)
  await loadPagedCache()
  await expect(pagedCache.get({ key: '通讯录类别' })).rejects.toEqual(REFUSED)
})

test('a key that is not listed stores nothing', async () => {
  expect(pagedCache.set('other' as any, 1)).toBeUndefined()
  expect(await AsyncStorage.getItem('other')).toBeNull()
  await expect(pagedCache.get({ key: 'other' as any })).rejects.toEqual(REFUSED)
})
