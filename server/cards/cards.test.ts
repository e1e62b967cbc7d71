import { cardEditCalls, cardHolderCalls, EXCHANGE_REPEAT } from '../../app/core/calls/cardHolder'
import { cardCalls } from '../../app/core/calls/cards'
import { paperCardCalls } from '../../app/core/calls/paperCards'
import { demoWorld } from '../core/testing'
import { findEnterprise } from '../enterprises/enterprises'
import { memberOf } from '../groups/contacts'
import { findGroup } from '../groups/store'
import { countersOf } from '../messages/counters'
import { findCard, showCard } from './cards'
import { demoCards } from './demo'
import { holds } from './holder'

test('hidden contacts reach only the owner and who manages the cards, and a void card is no deleted one', async () => {
  const { ask, control, world } = demoWorld()
  const info = (id: string, viewer?: string) => ask(cardCalls, 'clerk_info', { id }, viewer)
  for (const viewer of [undefined, '1001'])
    expect(await info(demoCards.hidden, viewer)).toMatchObject({ phone: '', wx: '' })
  const { merchantCode } = findCard(world, demoCards.hidden)
  control('delegate', { userId: '1001', merchantCode, rights: ['cards'] })
  for (const viewer of ['1001', '2009'])
    expect(await info(demoCards.hidden, viewer)).toMatchObject({ phone: '13900000009' })
  expect(await info(demoCards.void)).toMatchObject({ status: -1 })
})

test('what has changed of an enterprise stands at once on its cards, in searches and beside group members', async () => {
  const { ask, world } = demoWorld()
  const card = showCard(world, findCard(world, demoCards.business))
  const group = findGroup(world, card.groupId!)
  await ask(cardHolderCalls, 'clerk_situation_add_clerk', { clerkId: card.id }, '1001')
  const facts = { addr: '新街1号', tagCode: 'newTag', tagName: '新行业' }
  Object.assign(findEnterprise(world, card.merchantCode), { ...facts, name: '改名果园' })
  const shown = { id: card.id, company: '改名果园', ...facts }
  expect(await ask(cardCalls, 'clerk_info', { id: card.id })).toMatchObject(shown)
  const search = { search: '改名果园', kind: 'clerk' }
  expect(
    await ask(cardHolderCalls, 'clerk_clerksituation_getClerkSituationSearch', search, '1001'),
  ).toMatchObject([shown])
  expect(memberOf(world, group, card.userId).merchantName).toBe('改名果园')
})

test("a template above the tier, and another's card or paper card, are refused", async () => {
  const { ask } = demoWorld()
  await expect(
    ask(cardEditCalls, 'clerk_mine_info', { merchantCode: 'M1003', styleId: 'card_yellow' }, '2003'),
  ).rejects.toThrow('品牌')
  await expect(ask(cardEditCalls, 'clerk_apply_merchant_del', { id: '7001' }, '1001')).rejects.toThrow(
    '自己的名片',
  )
  await expect(ask(paperCardCalls, 'edit', { id: '1', operatorUserId: '1002' }, '1001')).rejects.toThrow(
    '不存在',
  )
  expect((await ask(paperCardCalls, 'queryAllByLimit', { userId: '1002' }, '1001'))?.list).toEqual([])
})

test('only its owner learns who has looked at a card', async () => {
  const { ask } = demoWorld()
  await ask(cardHolderCalls, 'setClerkCollect', { targetId: '7003' }, '1001')
  const visitors = (viewer?: string) => ask(cardHolderCalls, 'clerk_brow_records', { id: '7003' }, viewer)
  expect((await visitors('2003'))[0]).toMatchObject({ userId: '1001' })
  for (const viewer of [undefined, '1001', '2002']) expect(await visitors(viewer)).toEqual([])
})

test('an exchange counts once, and completes when the other holds the card', async () => {
  const { ask, world } = demoWorld()
  const offer = () =>
    ask(cardHolderCalls, 'exchangeClerkApply', { clerkId: '7019', hisClerkId: '7009' }, '2019')
  await offer()
  await offer()
  expect(countersOf(world, '2009').exchangeClerkApplyCount).toBe(1)
  await ask(cardHolderCalls, 'clerk_situation_add_clerk', { clerkId: '7019' }, '2009')
  await expect(offer()).rejects.toMatchObject({ resultCode: EXCHANGE_REPEAT })
})

test.each([0, 3] as const)('a card whose enterprise has ended is not exchanged: status %d', async status => {
  const { ask, world } = demoWorld()
  const offered = async () =>
    (await ask(cardHolderCalls, 'ListExchangeClerks', { index: 1 }, '2019')).map(card => card.id)
  expect(await offered()).toContain('7019')
  findEnterprise(world, findCard(world, '7019').merchantCode).status = status
  expect(await offered()).not.toContain('7019')
  const exchange = { clerkId: '7019', hisClerkId: '7009' }
  await expect(ask(cardHolderCalls, 'exchangeClerkApply', exchange, '2019')).rejects.toThrow('已失效')
  expect(holds(world, '2019', '7009')).toBe(false)
})
