import { act, fireEvent, screen } from '@testing-library/react-native'
import { failed, succeeded } from '../../../core/answer'
import { emit, listen } from '../../../core/events'
import { renderScreen } from '../../../core/hooks/renderScreen'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import type { OccasionMember } from '../../../core/types/occasion'
import { Pager } from '../../../large_list/Pager'
import { api } from '../api'
import { JOIN_REPEAT } from '../calls'
import MerchantClerkOccasionDetail from './MerchantClerkOccasionDetail'
import MerchantClerkOccasionJoin from './MerchantClerkOccasionJoin'
import { ownCardPages } from './ownCardPages'

const card = (id: string, merchantCode = 'M1') =>
  ({ id, name: `名片${id}`, merchantCode, status: 1 }) as ClerkCard
const later = () => act(async () => {})

beforeEach(() => {
  d.user = { id: 'me' } as never
  jest.spyOn(api, 'getOccasionInfo').mockResolvedValue(failed(200, '', ''))
})
afterEach(() => jest.restoreAllMocks())

const join = async () => {
  await act(async () => fireEvent.press(screen.getAllByText('加入场合').at(-1)!))
  // A second tap within a second counts as the same one.
  const now = performance.now() + 10_000
  jest.spyOn(performance, 'now').mockReturnValue(now)
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10_000)
}

test.each([
  ['the one that joins', card('2', 'temporary'), ['2']],
  // The new card stands on a later page then.
  ['not taken for another that shows for the first time', card('3'), []],
])('a temporary card that is made to join an occasion is %s', async (_, shown, ids) => {
  const owned = jest.spyOn(api, 'clerk_mine_list').mockResolvedValue(succeeded([card('1')], '', ''))
  const joined = jest.spyOn(api, 'addClerkToOccasion').mockResolvedValue(succeeded(null, '', ''))
  renderScreen(<MerchantClerkOccasionJoin id="7" />)
  await later()
  owned.mockResolvedValue(succeeded([card('1'), shown], '', ''))
  await act(async () => {
    emit('ClerkListReload')
    emit('MerchantClerkEdit')
  })
  await join()
  expect(joined.mock.calls.map(([fields]) => fields.clerkId)).toEqual(ids)
})

test.each([
  ['was lost', 500, 1],
  ['was a refusal', 400, 0],
])('whoever has joined already gets in where the answer to his last try %s', async (_, status, times) => {
  jest.spyOn(api, 'clerk_mine_list').mockResolvedValue(succeeded([card('1')], '', ''))
  jest
    .spyOn(api, 'addClerkToOccasion')
    .mockResolvedValueOnce(failed(status, status === 500 ? 'http.error' : '', ''))
    .mockResolvedValue(failed(400, JOIN_REPEAT, ''))
  const done = jest.fn()
  const stop = listen('MerchantOccasionReLoad', done)
  renderScreen(<MerchantClerkOccasionJoin id="7" />)
  await later()
  await join()
  await join()
  stop()
  expect(done).toHaveBeenCalledTimes(times)
})

test("the pages of one's cards follow each other, also where a load took several", async () => {
  const all = Array.from({ length: 27 }, (_, place) => card(String(place)))
  jest
    .spyOn(api, 'clerk_mine_list')
    .mockImplementation(async (skip, limit) => succeeded(all.slice(skip, skip + limit), '', ''))
  const pager = new Pager(
    ownCardPages(2, () => true),
    () => {},
  )
  await pager.refresh()
  while (!pager.paging.ended) await pager.more()
  expect(pager.paging.items.map(({ id }) => id)).toEqual(all.map(({ id }) => id))
})

const occasion = { id: '7', groupName: '茶叙' }
test.each([
  ['an occasion without a creator', occasion],
  ['an entry of a list', { id: 'e1', situation: { ...occasion, userId: 'me' } }],
  [
    'an entry that also names its member',
    { id: 'e1', userId: 'me', situation: { ...occasion, userId: 'me' } },
  ],
])('%s opens the occasion', async (_, data) => {
  const asked = jest.spyOn(api, 'clerk_situation_page_list').mockResolvedValue(succeeded([], '', ''))
  renderScreen(<MerchantClerkOccasionDetail data={data as never} />)
  await later()
  expect([asked.mock.calls[0][0].groupId, Boolean(screen.getByText('茶叙'))]).toEqual(['7', true])
})

test('cards that were marked in several categories are collected together', async () => {
  const member = (id: string) =>
    ({ clerkId: id, merchantCode: 'M1', userId: id, clerk: card(id) }) as OccasionMember
  jest
    .spyOn(api, 'clerk_situation_page_list')
    .mockImplementation(async ({ tagCode }) => succeeded([member(tagCode ? '2' : '1')], '', ''))
  jest
    .spyOn(api, 'getOccasionInfo')
    .mockResolvedValue(
      succeeded({ situation: occasion as never, tags: [{ code: 'tea', name: '茶叶' }] }, '', ''),
    )
  const collected = jest.spyOn(api, 'clerk_situation_add_foreach').mockResolvedValue(succeeded(null, '', ''))
  renderScreen(<MerchantClerkOccasionDetail groupId="7" />)
  await later()
  const tap = (text: string) => act(async () => fireEvent.press(screen.getByText(text)))
  for (const text of ['批量收藏', '名片1', '茶叶', '名片2', '存入名片夹']) await tap(text)
  expect(collected.mock.calls[0][0].map(({ clerkId }) => clerkId)).toEqual(['1', '2'])
})

test('全选 leaves out a card whose enterprise has expired, and a tap on it says why', async () => {
  const member = (id: string, merchantStatus: 1 | 3) =>
    ({
      clerkId: id,
      merchantCode: 'M1',
      userId: id,
      clerk: { ...card(id), merchantStatus },
    }) as OccasionMember
  jest
    .spyOn(api, 'clerk_situation_page_list')
    .mockResolvedValue(succeeded([member('1', 3), member('2', 1)], '', ''))
  const collected = jest.spyOn(api, 'clerk_situation_add_foreach').mockResolvedValue(succeeded(null, '', ''))
  const said = jest.fn()
  const stop = listen('toast', said)
  renderScreen(<MerchantClerkOccasionDetail groupId="7" />)
  await later()
  for (const text of ['批量收藏', '名片1', '全选', '存入名片夹'])
    await act(async () => fireEvent.press(screen.getByText(text)))
  stop()
  expect(JSON.stringify(said.mock.calls[0])).toContain('所属企业已失效')
  expect(collected.mock.calls[0][0].map(({ clerkId }) => clerkId)).toEqual(['2'])
})
