import { d } from '../core/state'
import { mirrorStack, navigate, stack } from './navigator'

jest.mock('./screens', () => ({ loadScreen: async () => {} }))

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

test.each([
  ['the system messages open them once', 'MessageCenterList', { permission: 0 }, 1],
  ['messages of two kinds open both', 'MessageCenterList', { permission: 1 }, 2],
  ['goods open a screen each', 'EventDetail', { permission: 0 }, 2],
] as const)('two notices about %s', async (_, name, options, times) => {
  const routes: object[] = [{ key: 'Main', name: 'Main' }]
  jest.spyOn(stack, 'getRootState').mockImplementation(() => ({ routes: [...routes] }) as never)
  jest.spyOn(stack, 'isReady').mockReturnValue(true)
  jest.spyOn(stack, 'dispatch').mockImplementation((action: any) => {
    routes.push({ key: `${routes.length}`, ...action.payload })
  })
  mirrorStack()
  navigate({ func: 'navigateAuto', name: name as never, options: { permission: 0 } as never })
  navigate({ func: 'navigateAuto', name: name as never, options: options as never })
  await new Promise(done => setTimeout(done))
  expect(routes).toHaveLength(1 + times)
})
