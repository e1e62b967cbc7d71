import { createContext, useContext } from 'react'
import { screenSize } from '../../core/native/screenSize'

/** The size and orientation of a live room. */
export interface Stage {
  winWidth: number
  winHeight: number
  isLandscape: boolean
  /** The phone's screen cannot turn, so the room is drawn rotated by 90 degrees. */
  isTurned: boolean
}

export const uprightStage = (): Stage => {
  const { width, height } = screenSize()
  return { winWidth: width, winHeight: height, isLandscape: false, isTurned: false }
}

export const StageContext = createContext<Stage | null>(null)

export const useStage = (): Stage => useContext(StageContext) ?? uprightStage()
