import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { succeeded } from '../answer'
import { get, givesNothing, post } from '../call'
import { httpClient } from '../httpClient'
import { service } from '../service'
import { useReturn } from './useReturn'

const api = service({
  save: post('/save', () => ({}), givesNothing),
  visit: post('/visit', () => ({}), givesNothing, 'reads'),
  list: get('/list', () => ({}), givesNothing),
  signIn: get('/signIn', () => ({}), givesNothing, 'writes'),
})

/** A screen that other screens cover and uncover. */
const screenThatReturns = () => {
  const listeners = new Map<string, () => void>()
  const addListener = (event: string, listener: () => void) => {
    listeners.set(event, listener)
    return () => listeners.delete(event)
  }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={{ addListener } as never}>{children}</NavigationContext>
  )
  const refresh = jest.fn()
  renderHook(() => useReturn(refresh), { wrapper })
  const hear = (event: 'focus' | 'blur') => act(async () => void listeners.get(event)?.())
  return { refresh, hear }
}

test.each([
  ['save', 1],
  ['signIn', 1],
  ['visit', 0],
  ['list', 0],
] as const)('after %s on another screen this one loads again %i times', async (name, times) => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(null, '', ''))
  jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(null, '', ''))
  const { refresh, hear } = screenThatReturns()
  await hear('focus')
  await hear('blur')
  await api[name]()
  await hear('focus')
  expect(refresh).toHaveBeenCalledTimes(times)
  await hear('blur')
  await hear('focus')
  expect(refresh).toHaveBeenCalledTimes(times)
})

test('whoever comes back before a change was answered sees it nevertheless', async () => {
  let answer = () => {}
  jest.spyOn(httpClient, 'post').mockReturnValue(
    new Promise(resolve => {
      answer = () => resolve(succeeded(null, '', ''))
    }),
  )
  const { refresh, hear } = screenThatReturns()
  await hear('blur')
  api.save()
  await hear('focus')
  expect(refresh).not.toHaveBeenCalled()
  await act(async () => answer())
  expect(refresh).toHaveBeenCalledTimes(1)
})
