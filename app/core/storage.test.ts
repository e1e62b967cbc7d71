import AsyncStorage from '@react-native-async-storage/async-storage'

/** The store of a client that has just started, on a phone that holds what it did before. */
const restarted = () => {
  let fresh!: typeof import('./storage')
  jest.isolateModules(() => {
    jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage)
    fresh = require('./storage')
  })
  return fresh.storage
}

/** Android's database hands over no row above this size, and it holds whole characters only. */
const WINDOW = 2 ** 21

beforeAll(() => {
  const fake = jest.mocked(AsyncStorage.multiGet)
  const get = fake.getMockImplementation()!
  fake.mockImplementation(async keys => {
    const rows = await get(keys)
    if (rows.some(([, text]) => Buffer.byteLength(text ?? '') > WINDOW)) throw new Error('Row too big')
    return rows.map(([key, text]) => [key, text && Buffer.from(text).toString()])
  })
})

const save = (key: string, text: string) =>
  new Promise<boolean>(done => restarted().setItem(key, text, failed => done(failed)))

test.each([
  ['a list of partners that is larger than a row may be', `[${'张伟😀'.repeat(400_000)}]`],
  ['a shorter one in its place', '张伟'],
])('after a restart the phone still has %s', async (_, text) => {
  await save('partners', text)
  expect((await restarted().get('partners')) === text).toBe(true)
})

test('what an earlier version has kept as one row is read as it was', async () => {
  const text = '李'.repeat(600_000)
  await AsyncStorage.setItem('partners', text)
  expect((await restarted().get('partners')) === text).toBe(true)
})

test('a long text goes whole, and nothing else with it', async () => {
  await save('partners', '张伟'.repeat(400_000))
  await save('partnersOfMine', '[]')
  await restarted().removeWhere(key => key === 'partners')
  expect(await AsyncStorage.getAllKeys()).toEqual(['partnersOfMine'])
})

test('a long text counts as missing where a full browser has kept a part of it', async () => {
  const fake = jest.mocked(AsyncStorage.multiSet)
  fake.mockImplementationOnce(async rows => {
    await fake(rows.slice(0, -1))
    throw new Error('QuotaExceededError')
  })
  await save('merchant7', '张伟'.repeat(400_000))
  expect(await restarted().get('merchant7')).toBe(null)
})
