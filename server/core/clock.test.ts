import { DAY } from '../../app/core/utils/dates'
import { demoWorld } from './testing'

test('work runs once when the clock is moved past it, and not before', () => {
  const { world, control } = demoWorld()
  const work = jest.fn()
  world.after(DAY, work)
  control('clock', { milliseconds: DAY - 60_000 })
  expect(work).not.toHaveBeenCalled()
  control('clock', { milliseconds: 60_000 })
  expect(work).toHaveBeenCalledTimes(1)
  control('clock', { milliseconds: DAY })
  expect(work).toHaveBeenCalledTimes(1)
})

test('work runs by itself, and distant work does not run with it', async () => {
  const { world } = demoWorld()
  const distant = jest.fn()
  world.after(365 * DAY, distant)
  await new Promise<void>(done => world.after(5, done))
  expect(distant).not.toHaveBeenCalled()
})

test('one move runs work in order, each at its own time, past work that fails', () => {
  const { world } = demoWorld()
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {})
  const begin = world.now()
  const days: number[] = []
  const note = () => days.push(Math.round((world.now() - begin) / DAY))
  world.after(3 * DAY, note)
  world.after(DAY, () => world.after(DAY, note))
  world.after(DAY, () => JSON.parse('{'))
  world.clock.advance(10 * DAY)
  expect(days).toEqual([2, 3])
  expect(logged).toHaveBeenCalledTimes(1)
  logged.mockRestore()
})

test('cancelled work never runs, nor does work from before a reset', () => {
  const { world, control } = demoWorld()
  const work = jest.fn()
  world.after(DAY, work)
  control('reset')
  world.after(DAY, work)()
  world.clock.advance(2 * DAY)
  expect(work).not.toHaveBeenCalled()
})

test.each([
  [{ kind: 'audit' }, ['review', 'lapse']],
  [{}, ['lapse']],
])('a hold of %j lets only %j run until it ends', (hold, running) => {
  const { world, control } = demoWorld()
  const ran: string[] = []
  for (const kind of ['audit', 'review']) world.after(DAY, () => ran.push(kind), kind)
  world.after(DAY, () => ran.push('lapse'))
  control('hold', hold)
  world.clock.advance(2 * DAY)
  expect(ran).toEqual(running)
  control('hold', { ...hold, held: false })
  expect(ran).toHaveLength(3)
})
