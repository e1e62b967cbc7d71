import { Model } from '../hooks/Model'
import { startOpening } from './startOpening'

/** Milliseconds after which a user who waits for a screen reads that it loads. */
export const SILENCE = 400

/** The screen that takes longer than that: `giveUp` ends the wait. */
export const slowOpening = new Model<{ giveUp: (() => void) | null }>({ giveUp: null })

/** Shows the sign if the user still waits for the screen after that time. The returned function takes it away. */
export const signLater = (giveUp: () => void, isWanted = () => true): (() => void) => {
  const timer = setTimeout(() => isWanted() && slowOpening.set({ giveUp }), SILENCE)
  return () => {
    clearTimeout(timer)
    if (slowOpening.state.giveUp === giveUp) slowOpening.set({ giveUp: null })
  }
}

/** Awaits what the platform has to answer before a screen opens. `isWanted` is that of `startOpening`. */
export const withSign = async <T>(
  answer: Promise<T>,
  isWanted: (success: boolean) => boolean,
): Promise<T> => {
  const giveUp = () => {
    startOpening(null)
    end()
  }
  const end = signLater(giveUp, () => isWanted(false))
  try {
    return await answer
  } finally {
    end()
  }
}
