import { NavigationRouteContext } from '@react-navigation/native'
import { act, render, renderHook } from '@testing-library/react-native'
import { memo, type ReactNode } from 'react'
import { AppState, type AppStateStatus } from 'react-native'
import { failed } from '../answer'
import type { Answer } from '../call'
import { closeDialog, dialogs } from '../dialog'
import { emit } from '../events'
import { answerOpener, dismissOpener, openFor } from '../routing/openFor'
import { startUpload } from '../runningUploads'
import { d } from '../state'
import type { User } from '../types/user'
import { useAppState, useChange, useListen, useMount, useNewDay, useUnmount } from './lifetime'
import { Model, useModel } from './Model'
import { useAnswer } from './useAnswer'
import { useAskBeforeLeaving } from './useAskBeforeLeaving'
import { useUser } from './useData'
import { Screen, useScreen } from './useScreen'

const mockNetwork = { isConnected: true, watchers: new Set<(connected: boolean) => void>() }
jest.mock('../native/network', () => ({
  isConnected: async () => mockNetwork.isConnected,
  watchNetwork(changed: (connected: boolean) => void) {
    mockNetwork.watchers.add(changed)
    return () => mockNetwork.watchers.delete(changed)
  },
}))

const found = <T,>(data: T): Answer<T> => ({ success: true, status: 200, resultCode: '', message: '', data })

/** A request that the test answers. */
const pending = <T,>() => {
  let answer = (_answer: T) => {}
  const request = new Promise<T>(resolve => {
    answer = resolve
  })
  return { request, answer }
}

test('only the newest answer of a topic counts, and none after the unmount', async () => {
  const { result, unmount } = renderHook(useScreen)
  const { latest } = result.current
  const answers = [
    latest(Promise.resolve('old')),
    latest(Promise.resolve('coupons'), 'coupons'),
    latest(Promise.resolve('new')),
  ]
  expect(await Promise.all(answers)).toEqual([null, 'coupons', 'new'])
  const late = latest(Promise.resolve('late'))
  unmount()
  expect(await late).toBeNull()
})

test('a topic is asked for until its newest request ends, and an older answer that comes later does not count', async () => {
  const { latest, isAsking } = renderHook(useScreen).result.current
  const failing = latest(Promise.reject(new Error('no network')))
  expect([isAsking(), isAsking('coupons')]).toEqual([true, false])
  await expect(failing).rejects.toThrow('no network')
  expect(isAsking()).toBe(false)
  const { request, answer } = pending<string>()
  const late = latest(request)
  expect(await latest(Promise.resolve('new'))).toBe('new')
  answer('old')
  expect([await late, isAsking()]).toEqual([null, false])
})

test('what a component began ends with it, and a left screen closes no other one', () => {
  jest.useFakeTimers()
  const route = { key: 'Cart-1', name: 'Cart' }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationRouteContext value={route}>{children}</NavigationRouteContext>
  )
  d.scenes = [{ key: 'Cart-1', routeName: 'Cart', route: { key: 'Cart-1', routeName: 'Cart' } }]
  const { result, unmount } = renderHook(useScreen, { wrapper })
  const screen = result.current
  expect(screen.isOnTop).toBe(true)
  const work = jest.fn()
  screen.after(100, work)
  unmount()
  jest.runAllTimers()
  expect(work).not.toHaveBeenCalled()
  expect(screen.isOnTop).toBe(false)
  jest.useRealTimers()
})

test.each([
  ['the screen alone', undefined, { func: 'pop' }],
  ['the screen with its opener', 'Orders-1', { func: 'popFrom', name: 'Orders-1' }],
])(
  'an answer that comes while a chat covers the form closes %s, once, as soon as the chat has closed',
  (_, opener, closing) => {
    const show = (...keys: string[]) => {
      d.scenes = keys.map(key => ({ key, routeName: key, route: { key, routeName: key } }))
    }
    const comesBack = new Set<() => void>()
    const addListener = (_event: string, handler: () => void) => {
      comesBack.add(handler)
      return () => comesBack.delete(handler)
    }
    const asked: unknown[] = []
    const { unmount } = renderHook(() =>
      useListen('NavView', request => {
        asked.push(request)
        show('Orders-1')
      }),
    )
    show('Orders-1', 'Form-1', 'Chat-1')
    const form = new Screen('Form-1', 'Form', { addListener } as never)
    form.exitWith(opener)
    form.exitWith(opener)
    expect(asked).toEqual([])
    show('Orders-1', 'Form-1')
    for (const handler of [...comesBack]) handler()
    expect(asked).toEqual([closing])
    unmount()
  },
)

const heard: string[] = []

function Handlers({ name }: { name: string }) {
  useListen('MainHomeToTop', () => heard.push(`event ${name}`))
  useMount(async () => heard.push(`begin ${name}`))
  useChange(name, () => heard.push(`change ${name}`))
  useUnmount(() => heard.push(`end ${name}`))
  return null
}

test.each([
  ['a plain component', Handlers],
  ['a memo component', memo(Handlers)],
])('handlers of %s see the props of the last render, also at the unmount', (_kind, Component) => {
  heard.length = 0
  const { rerender, unmount } = render(<Component name="first" />)
  rerender(<Component name="second" />)
  emit('MainHomeToTop')
  unmount()
  emit('MainHomeToTop')
  expect(heard).toEqual(['begin first', 'change second', 'event second', 'end second'])
})

test('a component hears when the app leaves the foreground, and when it returns', () => {
  const listeners = new Set<(state: AppStateStatus) => void>()
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener)
    return { remove: () => listeners.delete(listener) } as never
  })
  const tell = (state: AppStateStatus) => listeners.forEach(listener => void listener(state))
  const heard: string[] = []
  const { unmount } = renderHook(() => {
    useAppState('active', () => heard.push('back'))
    useAppState('background', () => heard.push('away'))
  })
  tell('background')
  tell('active')
  unmount()
  tell('background')
  expect(heard).toEqual(['away', 'back'])
})

test('a component hears once of each new day, and after a night without a network when that is back', async () => {
  jest.useFakeTimers({ now: new Date('2026-05-01T23:58:30') })
  const begin = jest.fn()
  const { unmount } = renderHook(() => useNewDay(begin))
  await jest.advanceTimersByTimeAsync(60_000)
  expect(begin).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(300_000)
  expect(begin).toHaveBeenCalledTimes(1)
  mockNetwork.isConnected = false
  jest.setSystemTime(new Date('2026-05-02T08:00:00').getTime() + 86_400_000)
  await jest.advanceTimersByTimeAsync(60_000)
  for (const [connected, times] of [
    [false, 1],
    [true, 2],
    [true, 2],
  ] as const) {
    for (const tell of mockNetwork.watchers) tell(connected)
    expect(begin).toHaveBeenCalledTimes(times)
  }
  unmount()
  jest.useRealTimers()
})

describe('an answer', () => {
  test('of another dependency replaces one that comes late', async () => {
    const requests = { apples: pending<Answer<string>>(), pears: pending<Answer<string>>() }
    const { result, rerender } = renderHook(
      ({ name }: { name: 'apples' | 'pears' }) => useAnswer(() => requests[name].request, [name]),
      { initialProps: { name: 'apples' } },
    )
    expect(result.current.status).toBe('init')
    rerender({ name: 'pears' })
    await act(async () => requests.pears.answer(found('six pears')))
    await act(async () => requests.apples.answer(found('two apples')))
    expect(result.current).toMatchObject({ status: 'content', data: 'six pears' })
  })

  test.each([
    ['a failure with a message', async () => failed(500, 'busy', '系统繁忙'), '系统繁忙'],
    ['a failure without one', async () => failed(500, '', ''), ''],
  ])('%s ends the loading, and can be asked again', async (_name, fail, message) => {
    const ask = jest.fn<Promise<Answer<string>>, []>(fail)
    const { result } = renderHook(() => useAnswer(ask))
    await act(async () => {})
    expect(result.current).toMatchObject({ status: 'error', message })
    ask.mockResolvedValue(found('apples'))
    await act(async () => result.current.reload())
    expect(result.current).toMatchObject({ status: 'content', data: 'apples' })
    ask.mockImplementation(fail)
    await act(async () => result.current.refresh())
    expect(result.current).toMatchObject({ status: 'content', data: 'apples' })
  })

  test('that fails after it has overtaken the first one ends the loading', async () => {
    const ask = jest.fn(async (): Promise<Answer<string>> => failed(500, 'busy', '系统繁忙'))
    const { result } = renderHook(() => useAnswer(ask))
    await act(async () => result.current.refresh())
    expect(result.current).toMatchObject({ status: 'error', message: '系统繁忙' })
  })
})

test('a model changes at once, and whoever draws it is drawn again', async () => {
  class Counter extends Model<{ count: number }> {
    add = () => this.set({ count: this.state.count + 1 })
  }
  const counter = new Counter({ count: 0 })
  const { result } = renderHook(() => useModel(counter))
  act(() => {
    counter.add()
    counter.add()
    expect(counter.state.count).toBe(2)
  })
  expect(result.current[0].count).toBe(2)
})

test('a field of the global record is drawn again when it gets another value', () => {
  d.user = null
  const { result } = renderHook(useUser)
  expect(result.current).toBeNull()
  act(() => {
    d.user = { id: '7' } as User
  })
  expect(result.current?.id).toBe('7')
  act(() => {
    d.user = null
  })
})

test('the opener of a screen hears its first answer, also when the user has left meanwhile', async () => {
  jest.useFakeTimers()
  const opened: any[] = []
  const { unmount } = renderHook(() => useListen('NavView', request => opened.push(request)))
  const ask = openFor as (name: string) => Promise<unknown>
  const answers = Promise.all([ask('CityPicker'), ask('CityPicker'), ask('CityPicker')])
  const [city, late, left] = opened.map(({ options }) => options.question)
  answerOpener(city, '杭州')
  for (const question of [city, late, left]) dismissOpener(question)
  answerOpener(city, '宁波')
  answerOpener(late, '温州')
  jest.runAllTimers()
  expect(await answers).toEqual(['杭州', '温州', null])
  jest.useRealTimers()
  unmount()
})

test('the question before leaving saves what has changed while it shows, and goes with its screen', () => {
  const saved: string[] = []
  const { result, rerender, unmount } = renderHook(
    ({ text }: { text: string }) => useAskBeforeLeaving({ isEdited: true, save: () => saved.push(text) }),
    { initialProps: { text: 'half' } },
  )
  result.current()
  rerender({ text: 'whole' })
  dialogs()[0].buttons[1].onPress!()
  expect(saved).toEqual(['whole'])
  unmount()
  expect(dialogs()).toEqual([])
})

test('who leaves during an upload is asked, and saves only once it has ended', () => {
  const save = jest.fn()
  const { result } = renderHook(() => useAskBeforeLeaving({ isEdited: false, save }))
  const endUpload = startUpload()
  const leave = () => {
    result.current()
    const dialog = dialogs().at(-1)!
    closeDialog(dialog)
    return dialog.buttons[1].onPress!
  }
  const saveAll = leave()
  saveAll()
  expect(save).not.toHaveBeenCalled()
  endUpload()
  saveAll()
  expect(save).toHaveBeenCalledTimes(1)
})
