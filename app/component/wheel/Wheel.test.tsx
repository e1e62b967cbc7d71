import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Wheel } from './Wheel'

const entries = Array.from({ length: 30 }, (_, i) => `${i}年`)
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** Nothing later than 10 may be chosen. */
function Capped() {
  const [{ chosen }, set] = useState({ chosen: 10 })
  return (
    <Wheel
      entries={entries}
      chosen={chosen}
      onChoose={i => set({ chosen: Math.min(i, 10) })}
      rowHeight={30}
      loops
    />
  )
}
const turn = (actionName: string) => {
  fireEvent(screen.UNSAFE_getAllByProps({ role: 'slider' })[0], 'accessibilityAction', {
    nativeEvent: { actionName },
  })
  pass(3000)
}

test('a wheel turns back from an entry that is refused', () => {
  render(<Capped />)
  const rows = () => screen.getAllByText(/年/).map(row => row.props.children)
  const before = rows()
  turn('increment')
  expect(rows()).toEqual(before)
  turn('decrement')
  turn('decrement')
  expect(rows()[4]).toBe('8年')
  turn('increment')
  turn('increment')
  turn('increment')
  expect(rows()).toEqual(before)
})
