import { wholeStaff } from './wholeStaff'

test('a staff that could not be read is asked for again', async () => {
  const rows: unknown[][] = [[null], [{ id: '7' }], [{ id: '7' }]]
  global.fetch = (async () => new Response(JSON.stringify({ data: rows.shift() }))) as typeof fetch
  await expect(wholeStaff('M1')).rejects.toThrow()
  expect((await wholeStaff('M1')).data).toEqual([{ id: '7' }])
})
