import { BaseScreen } from './BaseScreen'

test('only the newest answer of a topic counts, and none after the screen has gone', async () => {
  const screen = new BaseScreen({})
  const answers = [
    screen.latest(Promise.resolve('old')),
    screen.latest(Promise.resolve('coupons'), 'coupons'),
    screen.latest(Promise.resolve('new')),
  ]
  expect(await Promise.all(answers)).toEqual([null, 'coupons', 'new'])
  const late = screen.latest(Promise.resolve('late'))
  screen.componentWillUnmount?.()
  expect(await late).toBeNull()
})
