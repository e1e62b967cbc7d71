/*
 * Checks that the user record follows cards, enterprises and the clock. Each test gets its demo
 * world from `start`, changes one of these sources and asks for the record again. The changes come
 * through `control`, a direct write to the world, or the moving of its clock.
 */
import { cardCalls } from '../../app/core/calls/cards'
import { groupCalls } from '../../app/core/calls/groups'
import { profileCalls } from '../../app/core/calls/profile'
import { sessionCalls } from '../../app/core/calls/session'
import { dayDate } from '../../app/core/utils/dates'
import { mainMineApi } from '../../app/pages/mainMine/calls'
import { livingCards } from '../cards/cards'
import { demoWorld } from '../core/testing'
import { findEnterprise } from '../enterprises/enterprises'

const SHOP = 'M1001'
const OWNER = '1002'
const MANAGER = '1006'

const start = () => {
  const { world, ask, control } = demoWorld()
  const profile = (userId: string) => ask(sessionCalls, 'personalInfoDetail', {}, userId)
  // Only living cards are searched, and the demo data must hold one in the shop for each person
  // asked about.
  const cardOf = (userId: string) =>
    livingCards(world).find(card => card.userId === userId && card.merchantCode === SHOP)!
  return { world, ask, control, profile, cardOf }
}

test('a removed card ends the workplace, its rights and its groups, and the team counts one less', async () => {
  const { ask, control, profile, cardOf } = start()
  const team = () => ask(mainMineApi, 'getManagementSas', { merchantCode: SHOP }, OWNER)
  const groupIds = async () =>
    (await ask(groupCalls, 'huanXinImGroupJoinedgroups', {}, MANAGER)).map(group => group.groupId)
  const workplaces = async () => (await profile(MANAGER)).merchants!.map(({ code }) => code)
  // Read before the removal, because `cardOf` would no longer find the card afterwards.
  const { id, groupId } = cardOf(MANAGER)
  const before = await team()
  // Without these two checks the negative ones below would also pass for a manager who had never
  // belonged to the shop.
  expect(await workplaces()).toContain(SHOP)
  expect(await groupIds()).toContain(groupId)

  control('removeCard', { id })
  expect(await workplaces()).not.toContain(SHOP)
  expect(await groupIds()).not.toContain(groupId)
  // Compared with the count taken before, so the test does not depend on how many people the demo
  // shop has.
  expect((await team()).role_1_count).toBe(before.role_1_count - 1)
  expect(await ask(cardCalls, 'clerk_info', { id })).toBe('-1')
  await expect(ask(mainMineApi, 'getStatistics', { storeCode: SHOP }, MANAGER)).rejects.toThrow('权限')
})

test('the owner stays without his card, and his record follows his enterprise', async () => {
  const { world, control, profile, cardOf } = start()
  control('removeCard', { id: cardOf(OWNER).id })
  // Written straight into the stored enterprise. The owner's card is already gone, so what the
  // record says next can only come from the enterprise.
  Object.assign(findEnterprise(world, SHOP), { merchantType: 'channel', status: 3 })
  const user = await profile(OWNER)
  expect(user).toMatchObject({ merchantType: 'channel', merchantTypeStatus: 3 })
  // Index 0 also checks the order, as a person's own enterprise comes first.
  expect(user.merchants![0]).toMatchObject({ code: SHOP, role: 'merchant_owner', merchantType: 'channel' })
})

test('the age follows the birthday, and changes on it', async () => {
  const { world, ask, profile } = start()
  const { age } = await profile(MANAGER)
  expect(age).toBeGreaterThan(0)
  await ask(profileCalls, 'profileEdit', { birthday: '2004-05-01' }, MANAGER)
  const ageOn = async (day: string) => {
    // The clock moves by the distance to the wanted day, so that day must lie ahead of the world's
    // present time.
    world.clock.advance(dayDate(day).getTime() - world.now())
    return (await profile(MANAGER)).age
  }
  // Born on 2004-05-01, he has completed 29 years on 30 April 2034 and 30 on the next day. The
  // array is evaluated from left to right, so the clock goes forward both times.
  expect([await ageOn('2034-04-30'), await ageOn('2034-05-01')]).toEqual([29, 30])
})
