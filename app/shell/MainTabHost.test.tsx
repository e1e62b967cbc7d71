import { render } from '@testing-library/react-native'
import { BUSINESS, SHOPPING } from '../core/config'
import { emit, listen } from '../core/events'
import { d } from '../core/state'
import { MainTabHost } from './MainTabHost'

jest.mock('../switch/MainTabs', () => ({ MainTabs: () => null }))
jest.mock('../switch/ModeSwitchButton', () => ({ ModeSwitchButton: () => null }))
jest.mock('./navigator')

test.each([
  ['the tabs of the business mode', BUSINESS, ['Main'], 'MyBusinessCardList'],
  ['an open form, which stays open', BUSINESS, ['Main', 'AddGood'], 'MessageCenterList'],
  ['the shopping mode', SHOPPING, ['Main'], 'MessageCenterList'],
])('a notice about cards leads from %s to where it is told', (_, mode, scenes, target) => {
  d.user = { id: 'me' } as never
  d.switchMode = mode
  d.scenes = scenes.map(key => ({ key, routeName: key })) as never
  const heard: string[] = []
  const stops = [
    listen('TabJump', ({ tabName }) => heard.push(tabName)),
    listen('NavView', ({ func, name }) => heard.push(func === 'navigateAuto' ? name : func)),
  ]
  render(<MainTabHost />)
  emit('mainTabJumpTo')
  for (const stop of stops) stop()
  expect(heard).toEqual([target])
})
