import { Dimensions } from 'react-native'
import type { CountField } from '../core/data'
import { hostScreen, restartClient } from '../core/native/hostScreen'
import { isTooNarrow } from '../core/native/screenSize'
import { load, save } from '../core/state'

/** After so many restarts in a row the client stays as it is, or it might restart for ever. */
const MOST_RESTARTS = 5

const restart = async (counterKey: CountField) => {
  const restarts = (await load(counterKey)) ?? 0
  if (restarts > MOST_RESTARTS) await save(counterKey, 0)
  else if (!(await save(counterKey, restarts + 1))) restartClient()
}

/** Restarts the client when a width differs from the one of the last run: its sizes are fixed at start. */
const checkWidth = async (value: number | undefined, widthKey: CountField, counterKey: CountField) => {
  const width = Math.floor(value ?? 0)
  const before = await load(widthKey)
  if (!width || !before || before === width) {
    if (width) await save(widthKey, width)
    await save(counterKey, 0)
    return
  }
  if (!(await save(widthKey, width))) await restart(counterKey)
}

export const checkDisplay = (): void =>
  hostScreen.getDefaultDisplayDensity(({ widthPixels, widthScreen }) => {
    checkWidth(widthPixels, 'disPlayWidth', 'restartTime')
    checkWidth(widthScreen, 'displayScreen', 'restartScreenTime')
  })

/** Restarts the client also while it runs, once its sizes no longer fit on the display. Answers how to end that. */
export const followDisplay = (): (() => void) => {
  const changes = Dimensions.addEventListener('change', () => {
    if (!isTooNarrow()) return
    changes.remove()
    // The widths are kept first, or the check after the restart would restart once more.
    hostScreen.getDefaultDisplayDensity(async ({ widthPixels, widthScreen }) => {
      await save('disPlayWidth', Math.floor(widthPixels ?? 0))
      await save('displayScreen', Math.floor(widthScreen ?? 0))
      await restart('restartTime')
    })
  })
  return () => changes.remove()
}
