import { openSound } from '../../core/native/sound'

/** Milliseconds after which a sound that has not started counts as broken. */
const LOADING_LIMIT = 8000

let stopCurrent: (() => void) | undefined

export const stopSound = (): void => stopCurrent?.()

/** Plays one sound at a time. `onEnd` runs once, however it ends. */
export const playSound = (source: string | number, onEnd?: () => void): void => {
  stopSound()
  const stop = () => {
    if (stopCurrent !== stop) return
    stopCurrent = undefined
    clearTimeout(loading)
    sound.release()
    onEnd?.()
  }
  const loading = setTimeout(stop, LOADING_LIMIT)
  const sound = openSound(source, {
    onStatus({ currentTime, didJustFinish, error }) {
      if (currentTime > 0) clearTimeout(loading)
      if (didJustFinish || error) stop()
    },
  })
  stopCurrent = stop
  sound.play()
}
