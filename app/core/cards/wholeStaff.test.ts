import { loadGroupMembers } from '../messenger/groupMembers'
import type { ImGroup } from '../types/groups'
import { wholeStaff } from './wholeStaff'

/** The platform's staff, which it answers on the first page. */
let staff: (object | null)[]
let version: number
/** Runs after the platform has read the staff, and before the answer arrives. */
let whileOnTheWay: () => void

const answerTo = (url: string) => {
  if (url.includes('im/list')) return url.includes('skip=0') ? [...staff] : []
  if (url.includes('version')) return version
  return url.includes('memberIds') ? ['1', '2'] : { list: [] }
}

beforeEach(() => {
  version = 1
  whileOnTheWay = () => {}
  global.fetch = (async (url: string) => {
    const data = answerTo(url)
    if (url.includes('im/list')) whileOnTheWay()
    return new Response(JSON.stringify({ data }))
  }) as typeof fetch
})

test('a staff that could not be read is asked for again', async () => {
  staff = [null]
  await expect(wholeStaff('M1')).rejects.toThrow()
  staff = [{ id: '7' }]
  expect((await wholeStaff('M1')).data).toEqual([{ id: '7' }])
})

test('a partner who joins while the staff loads for its portraits has his name in the group', async () => {
  staff = [{ userId: '1', name: '甲' }]
  const members = new Promise(done => {
    whileOnTheWay = () => {
      whileOnTheWay = () => {}
      staff.push({ userId: '2', name: '乙' })
      version = 2
      done(loadGroupMembers({ groupId: 'G1', type: 1, merchantCode: 'M1' } as ImGroup))
    }
  })
  await wholeStaff('M1')
  expect(await members).toMatchObject([{ name: '甲' }, { name: '乙' }])
})
