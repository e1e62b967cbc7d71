import AsyncStorage from '@react-native-async-storage/async-storage'
import { listen } from './events'
import { d, load, save, saves } from './state'

afterEach(() => jest.restoreAllMocks())

test('a failed write ends the saving and changes nothing', async () => {
  const write = jest.spyOn(AsyncStorage, 'setItem')
  const full = new Error('full')
  write.mockResolvedValueOnce().mockRejectedValueOnce(full).mockRejectedValueOnce(full)
  const told: boolean[] = []
  await saves(
    [
      ['search', 'a'],
      ['videoTime', 7],
      ['selfMerchantName', 'b'],
    ],
    failed => told.push(failed),
  )
  expect(told).toEqual([true])
  expect(write).toHaveBeenCalledTimes(3)
  expect([d.search, d.videoTime, d.selfMerchantName]).toEqual([null, 0, ''])
})

test('in a full store, copies of what the platform has make room for an unsent message', async () => {
  await saves([
    ['groupId1', [{ userId: '7' }]],
    ['merchantTagBankListT1', []],
    ['loginTime', 7],
  ])
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('full'))
  expect(await save('unsentMessages8_7', [])).toBe(false)
  const fields = ['unsentMessages8_7', 'groupId1', 'merchantTagBankListT1', 'loginTime'] as const
  expect(await Promise.all(fields.map(field => load(field)))).toEqual([[], null, null, 7])
})

test('saving the user tells the client once, after the field is set and before the callback', async () => {
  const order: string[] = []
  const stops = (['user', 'messageRefresh', 'taskRefresh'] as const).map(event =>
    listen(event, () => order.push(`${event} ${d.user?.id}`)),
  )
  const user = { id: '7' } as any
  await saves(
    [
      ['user', null],
      ['user', user],
    ],
    () => order.push('callback'),
  )
  for (const stop of stops) stop()
  expect(order).toEqual(['user 7', 'messageRefresh 7', 'taskRefresh 7', 'callback'])
})

test('a field that was never kept reads as null and stays as it is', async () => {
  d.searchRecords = ['a']
  expect(await load('searchRecords')).toBeNull()
  expect(d.searchRecords).toEqual(['a'])
  await save('searchRecords', null)
  expect(await load('searchRecords')).toBeNull()
  expect(d.searchRecords).toBeNull()
})
