import { Model } from '../hooks/Model'
import { startOpening } from './startOpening'

/** Milliseconds after which a user who waits for a screen reads that it loads. */
export const SILENCE = 400

/** The screen that takes longer than that: `giveUp` ends the wait. */
export const slowOpening = new Model<{ giveUp: (() => void) | null }>({ giveUp: null })

/** Awaits what the platform has to answer before a screen opens. `isWanted` is that of `startOpening`. */
export const withSign = async <T>(
  answer: Promise<T>,
  isWanted: (success: boolean) => boolean,
): Promise<T> => {
  const end = () => slowOpening.state.giveUp === giveUp && slowOpening.set({ giveUp: null })
  const giveUp = () => {
    startOpening(null)
    end()
  }
  const timer = setTimeout(() => isWanted(false) && slowOpening.set({ giveUp }), SILENCE)
  try {
    return await answer
  } finally {
    clearTimeout(timer)
    end()
  }
}
