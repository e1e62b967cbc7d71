import { radarCalls } from '../../app/core/calls/radar'
import { mainMineApi } from '../../app/pages/mainMine/calls'
import { demoWorld } from '../core/testing'
import { findEnterprise } from '../enterprises/enterprises'
import { messagesOf } from '../messages/store'

test('a view is counted once for each visitor, thing and opening of its page, and not for the owner', async () => {
  const { ask } = demoWorld()
  const merchantCode = 'M1001'
  const views = async () => (await ask(mainMineApi, 'getOverview', { merchantCode }, '1002'))!.views
  const before = await views()
  const pings = [
    ['1001', 'E10001', 1, 1],
    ['1001', 'E10001', 1, 1],
    ['1001', 'E10001', 2, 2],
    ['1001', 'E10002', 2, 3],
    ['1004', 'E10002', 2, 4],
    ['1002', 'E10002', 3, 4],
  ] as const
  for (const [userId, eventCode, h5Once, counted] of pings) {
    await ask(radarCalls, 'collect_pingGoodView', { merchantCode, eventCode, h5Once }, userId)
    expect(await views()).toBe(before + counted)
  }
  await ask(radarCalls, 'collect_collectLiveSpeak', { merchantCode }, '1001')
  expect(await views()).toBe(before + 4)
})

test('an enterprise without a short name is told of visits to its page under its full name', async () => {
  const { world, ask } = demoWorld()
  Object.assign(findEnterprise(world, 'M1001'), { name: '朝露花房', shortName: '' })
  const views = async () => (await ask(mainMineApi, 'getOverview', { merchantCode: 'M1001' }, '1002'))!.views
  const before = await views()
  await ask(radarCalls, 'collect_pingMerchantView', { merchantCode: 'M1001', h5Once: 1 }, '1001')
  expect(await views()).toBe(before + 1)
  expect(messagesOf(world, '1002', 'visitor')[0].json).toContain('「朝露花房」')
})
