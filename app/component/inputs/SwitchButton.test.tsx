import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Profiler, useState } from 'react'
import { Animated } from 'react-native'
import { SwitchButton } from './SwitchButton'

const turn = () => act(async () => fireEvent.press(screen.getByRole('switch')))

function Holder() {
  const [state, setState] = useState(0)
  return <SwitchButton state={state} onCheckChangeListener={isOn => setState(isOn ? 1 : 0)} />
}

test('a switch turns back when its holder has refused the change, also where nothing renders it again', async () => {
  let refuse = () => {}
  const changed = jest.fn(
    () =>
      new Promise<void>(done => {
        refuse = done
      }),
  )
  render(<SwitchButton state={0} onCheckChangeListener={changed} />)
  await turn()
  expect(changed).toHaveBeenCalledWith(true)
  expect(screen.getByRole('switch')).toBeChecked()
  await act(async () => refuse())
  expect(screen.getByRole('switch')).not.toBeChecked()
  await turn()
  screen.rerender(<SwitchButton state={0} onCheckChangeListener={changed} />)
  expect(screen.getByRole('switch')).not.toBeChecked()
  expect(changed).toHaveBeenCalledTimes(2)
})

test('a switch never shows the old state on its way to an accepted one', async () => {
  const shown: boolean[] = []
  let look = () => {}
  render(
    <Profiler id="switch" onRender={() => look()}>
      <Holder />
    </Profiler>,
  )
  look = () => shown.push(screen.getByRole('switch').props.accessibilityState.checked)
  await turn()
  expect(shown).toContain(true)
  expect(shown).not.toContain(false)
})

test('a locked switch follows its holder only', async () => {
  const changed = jest.fn()
  render(<SwitchButton lock state={1} onCheckChangeListener={changed} />)
  await turn()
  expect(screen.getByRole('switch')).toBeChecked()
  screen.rerender(<SwitchButton lock state={0} onCheckChangeListener={changed} />)
  expect(screen.getByRole('switch')).not.toBeChecked()
  expect(changed).not.toHaveBeenCalled()
})

/** A finger that moves sideways point by point, as Android reports it. */
const slip = (points: number, end: 'onResponderRelease' | 'onResponderTerminate' = 'onResponderRelease') => {
  const toggle = screen.getByRole('switch')
  let area = toggle.parent
  while (area && !area.props.onMoveShouldSetResponderCapture) area = area.parent
  const touch = { touchActive: true, startPageX: 0, previousPageX: 0, currentPageX: 0, currentTimeStamp: 0 }
  const touchHistory = { touchBank: [touch], numberActiveTouches: 1, indexOfSingleActiveTouch: 0 }
  const event = () => ({
    nativeEvent: { touches: [touch] },
    touchHistory: { ...touchHistory, mostRecentTimeStamp: touch.currentTimeStamp },
  })
  const { props } = area!
  props.onStartShouldSetResponderCapture(event())
  let isDrag = false
  while (touch.currentPageX !== points) {
    touch.previousPageX = touch.currentPageX
    touch.currentPageX += Math.sign(points)
    touch.currentTimeStamp += 16
    if (isDrag) props.onResponderMove(event())
    else {
      props.onMoveShouldSetResponderCapture(event())
      isDrag = props.onMoveShouldSetResponder(event())
      if (isDrag) props.onResponderGrant(event())
    }
  }
  if (isDrag) props[end](event())
  else fireEvent.press(toggle)
}

test.each([
  [3, true],
  [-3, true],
  [6, true],
  [-8, true],
  [12, true],
  [-12, false],
])('an off switch after a touch that has moved by %i points: on is %s', async (points, isOn) => {
  render(<Holder />)
  await act(async () => slip(points))
  expect(screen.queryByRole('switch', { checked: isOn })).toBeTruthy()
})

test('the thumb goes back when the page takes the finger to scroll', async () => {
  const moved = jest.spyOn(Animated, 'timing')
  render(<Holder />)
  await act(async () => slip(20, 'onResponderTerminate'))
  expect(moved).toHaveBeenLastCalledWith(expect.anything(), expect.objectContaining({ toValue: 0 }))
  expect(screen.getByRole('switch')).not.toBeChecked()
})
