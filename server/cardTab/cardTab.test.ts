import assert from 'node:assert/strict'
import { cardHolderCalls } from '../../app/core/calls/cardHolder'
import { addressBookCalls as book, occasionCalls } from '../../app/pages/mainClerk/calls'
import { demoWorld } from '../core/testing'

test('an exchange is answered by the person asked only, or expires', async () => {
  const { world, ask, control } = demoWorld()
  const state = async (userId: string) => (await ask(book, 'getClerkBook', {}, userId))?.list[0].status
  control('cardExchange', { clerkId: '7008', hisClerkId: '7002' })
  control('cardExchange', { clerkId: '7010', hisClerkId: '7002' })
  assert.equal(await state('2008'), 2)
  const yes = { apply_clerkId: '7008', clerkId: '7002', status: 1 }
  await assert.rejects(ask(book, 'handleExchangeClerk', yes, '2008'))
  await ask(book, 'handleExchangeClerk', yes, '2002')
  world.clock.advance(8 * 86_400_000)
  assert.deepEqual([await state('2008'), await state('2002'), await state('2010')], [3, 3, 4])

  // Whoever lets a card go keeps his own with the other, who reads that only he has collected one now.
  await ask(cardHolderCalls, 'clerk_situation_delete_ids', { clerkIds: ['7008'] }, '2002')
  assert.equal(await state('2008'), 1)
})

test('only the creator changes an occasion, and one joins with an own valid card', async () => {
  const { ask } = demoWorld()
  await assert.rejects(ask(occasionCalls, 'clerk_situation_eidt', { id: '3', groupName: 'x' }, '1002'))
  await assert.rejects(ask(occasionCalls, 'clerk_situation_delete', { id: '3' }, '1002'))
  await assert.rejects(ask(occasionCalls, 'addClerkToOccasion', { groupId: '1', clerkId: '7003' }, '1002'))
  await ask(occasionCalls, 'clerk_situation_quit', { relationId: '3-1002' }, '1002')
  assert.equal((await ask(occasionCalls, 'getOccasionInfo', { groupId: '3' }, '1002')).count, 24)
})
