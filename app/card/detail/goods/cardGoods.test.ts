import { act, renderHook } from '@testing-library/react-native'
import type { ClerkCard } from '../../../core/types/card'
import { useCardGoods } from './cardGoods'

jest.mock('../cardApi', () => ({
  cardApi: { listInrewardPage: async () => ({ list: [{ code: 'peach' }], index: 1, page: 3 }) },
}))

const IN_REVIEW = { merchantCode: 'M1', status: 2 }

test.each([
  ['a card in review', IN_REVIEW, {}, 1],
  ['a card in review whose screen waits for it', IN_REVIEW, { awaitsReview: true }, 0],
  ['a card that names no state', { merchantCode: 'M1' }, {}, 1],
  ['a temporary card', { merchantCode: 'temporary', status: 1 }, {}, 0],
])('%s has goods or none', async (_, card, options, count) => {
  const { result } = renderHook(() => useCardGoods(card as ClerkCard, options))
  await act(async () => {})
  expect(result.current.paging.items).toHaveLength(count)
})

const useGoodsOnceApproved = (card: object) => useCardGoods(card as ClerkCard, { awaitsReview: true })

test('goods come with the approval of the card', async () => {
  const { result, rerender } = renderHook(useGoodsOnceApproved, { initialProps: IN_REVIEW })
  await act(async () => {})
  rerender({ ...IN_REVIEW, status: 1 })
  await act(async () => {})
  expect(result.current.paging.items).toHaveLength(1)
})
