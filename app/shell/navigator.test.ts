import { d } from '../core/state'
import { mirrorStack, stack } from './navigator'

const shows = (...keys: string[]) =>
  jest
    .spyOn(stack, 'getRootState')
    .mockReturnValue({ routes: keys.map(key => ({ key, name: key })) } as never)

test('a tab that is drawn ahead leaves the open screens as they are, and another screen does not', () => {
  shows('Main', 'form')
  expect(mirrorStack()).toBe(true)
  const { scenes } = d
  expect(mirrorStack()).toBe(false)
  expect(d.scenes).toBe(scenes)
  shows('Main', 'other form')
  expect(mirrorStack()).toBe(true)
  expect(d.scenes.map(({ key }) => key)).toEqual(['Main', 'other form'])
})
