/** The whole client as on an Android phone, beside a strict host application and a platform of its own. */
import './nativeFakes'
import { format } from 'node:util'
import { type RenderResult, render } from '@testing-library/react-native/pure'
import { Profiler } from 'react'
import { logout } from '../../app/core/account/logout'
import { login } from '../../app/core/account/register'
import { PROJECT } from '../../app/core/config'
import { emit, listen } from '../../app/core/events'
import { d, save } from '../../app/core/state'
import { mainMineApi } from '../../app/pages/mainMine/calls'
import { AppRoot } from '../../app/shell/AppRoot'
import { startPlatform } from '../../server/core/platform'
import { people } from '../../server/people/people'
import { bareTexts, layOut, missingInCaptures } from './drawnViews'
import { host } from './fakeHost'
import { connectTo } from './phoneNetwork'
import type { Visitor } from './samples'
import { trackTimers } from './timers'

/** Milliseconds that one step may take on a busy machine. Only a failing test waits that long. */
const PATIENCE = 90_000

/** The workbench, which loads behind any screen, asks for it on behalf of staff too. Only owners get an answer. */
const TURNOVER = PROJECT + mainMineApi.getMainStoreSas.path

/** The fault of a screen that did not stay open. */
export const CLOSED_ITSELF = 'it closed itself'

const nextTurn = () => new Promise(done => setTimeout(done))

/** All that went wrong since they were last cleared: what the client logged, what the host refused. */
const { faults } = host

const until = async (isReached: () => unknown, what: string): Promise<void> => {
  for (const end = Date.now() + PATIENCE; !isReached() && !faults.size; await nextTurn()) {
    if (Date.now() > end) faults.add(`waited in vain until ${what}`)
  }
}

/** Starts the platform. `onCommit` runs whenever something was drawn. */
export const androidClient = async (onCommit?: (client: RenderResult) => void) => {
  // The client runs as on a phone, by its own timers and answers, not step by step inside act().
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  const stopTimers = trackTimers()
  const platform = await startPlatform({ port: 0, client: 'public' })
  const network = connectTo(platform.address, (path, status) => {
    if (status === 200 || !path.startsWith(PROJECT) || path.startsWith(TURNOVER)) return
    // A refused call leaves the screen in its error state, so that the sample would show nothing.
    faults.add(`the platform answered ${path} with ${status}`)
  })
  // Lists catch what their loaders throw, and only warn.
  jest.spyOn(console, 'warn').mockImplementation((...parts) => {
    if (/TypeError|ReferenceError/.test(format(...parts))) faults.add(format(...parts))
  })
  jest.spyOn(console, 'error').mockImplementation((...parts) => void faults.add(format(...parts)))

  let client: RenderResult | null = null
  let commits = 0

  /** Runs after every commit, so that a text which shows only while a screen loads is found too. */
  const inspect = () => {
    commits++
    if (client) onCommit?.(client)
    for (const text of client ? bareTexts(client.UNSAFE_root) : [])
      faults.add(`text outside a Text: "${text}"`)
  }

  const answered = async () => {
    do await nextTurn()
    while (network.underWay)
  }

  /** Waits until all calls are answered and nothing is drawn any more. A screen that animates for ever ends it too. */
  const settle = async () => {
    for (let calm = 0, turns = 0; calm < 3 && turns < 30 && !faults.size; turns++) {
      const before = commits
      layOut(client!.UNSAFE_root)
      await nextTurn()
      if (network.underWay) turns = 0
      calm = commits === before && !network.underWay ? calm + 1 : 0
      await until(() => !network.underWay, 'the platform has answered')
    }
  }

  const stop = () => {
    client?.unmount()
    client = null
  }

  const isOpen = (name: string) => d.scenes.some(scene => scene.routeName === name)

  return {
    platform,
    network,
    settle,
    stop,
    isOpen,

    /** What is drawn. */
    get drawn() {
      return client!
    },

    /** Starts the client anew for somebody. `whileStarting` runs as soon as its root stands. */
    async start(visitor: Visitor, whileStarting?: () => void) {
      stop()
      await answered()
      if (d.user && d.user.id !== visitor.user) await logout()
      if (visitor.user && !d.user) await login(people(platform.world).get(visitor.user)!.phone!, '123456')
      await answered()
      faults.clear()
      expect(d.user?.id ?? null).toBe(visitor.user)
      await save('switchMode', visitor.mode)
      await save('guideEnded', true)
      let isStarted = false
      const release = listen('MainLoadFinish', () => {
        isStarted = true
      })
      client = render(
        <Profiler id="client" onRender={inspect}>
          <AppRoot />
        </Profiler>,
      )
      whileStarting?.()
      await until(() => isStarted, 'the client has started')
      release()
      await settle()
    },

    /** Opens a route, or the one to which it leads on. */
    async open(name: string, options?: object, leadsTo = name) {
      emit('NavView', { func: 'navigateAuto', name, options } as never)
      await until(() => isOpen(leadsTo), `${leadsTo} is open`)
      await settle()
      if (!isOpen(leadsTo)) faults.add(CLOSED_ITSELF)
      for (const view of missingInCaptures(client!.UNSAFE_root)) faults.add(`drawn in no capture: ${view}`)
    },

    async closeAll() {
      if (d.scenes.length > 1) emit('NavView', { func: 'popToTop' })
      await until(() => d.scenes.length === 1, 'it is closed')
      await settle()
    },

    async end() {
      stop()
      // The messenger of somebody signed in would look for the platform again.
      if (d.user) await logout()
      await answered()
      await platform.close()
      stopTimers()
    },
  }
}

export { faults, until }
