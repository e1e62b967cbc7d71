import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native'
import { Animated } from 'react-native'
import { d } from '../../core/state'
import { useEnvelopeOpening } from './EnvelopeOpening'
import { RedEnvelopePopup } from './RedEnvelopePopup'

const mockStatus = jest.fn()
const mockClaim = jest.fn()
jest.mock('../../core/service', () => ({
  service: () => ({
    group_pay_income_status: () => mockStatus(),
    group_pay_callIncome: () => mockClaim(),
  }),
}))

test('the claim goes out once, after the first pulse of the button', async () => {
  d.user = { id: 'me' } as never
  mockStatus.mockResolvedValue({ success: true, data: { status: 1 } })
  mockClaim.mockReturnValue(new Promise(() => {}))
  const pulses: Animated.EndCallback[] = []
  const pulse = { start: (end: Animated.EndCallback) => pulses.push(end) }
  jest.spyOn(Animated, 'spring').mockReturnValue(pulse as never)
  const { result } = renderHook(() => useEnvelopeOpening(() => {}))
  render(<RedEnvelopePopup opening={result.current} />)
  act(() => void result.current.open({ type: 'redEnvelope', relationCode: 'R1' }))
  fireEvent.press(await screen.findByLabelText('开红包'))
  fireEvent.press(screen.getByLabelText('开红包'))
  expect(mockClaim).not.toHaveBeenCalled()
  for (const _ of [1, 2]) act(() => pulses.pop()?.({ finished: true }))
  expect([mockClaim.mock.calls.length, pulses.length]).toEqual([1, 1])
})

test('the answer to a claim leaves an envelope alone that was opened meanwhile', async () => {
  d.user = { id: 'me' } as never
  mockStatus.mockResolvedValue({ success: true, data: { status: 1 } })
  let answer = (_claim: object) => {}
  mockClaim.mockReturnValue(
    new Promise(done => {
      answer = done
    }),
  )
  const { result } = renderHook(() => useEnvelopeOpening(() => {}))
  const opening = result.current
  const open = async (relationCode: string) => {
    await act(() => opening.open({ type: 'redEnvelope', relationCode }))
    await waitFor(() => expect(opening.state.phase).toBe('envelope'))
  }
  await open('R1')
  const claimed = opening.claim()
  opening.close()
  await open('R2')
  mockStatus.mockResolvedValue({ success: true, data: { status: 2, data: { amount: 100 } } })
  await act(async () => {
    answer({ success: true, data: { amount: 100 } })
    await claimed
  })
  expect(opening.state).toMatchObject({ phase: 'envelope', message: { relationCode: 'R2' } })
})
