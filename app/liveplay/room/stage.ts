import { createContext, useContext } from 'react'
import { screenSize } from '../../core/native/screenSize'

/** The area of a room, as its content sees it. */
export interface Stage {
  winWidth: number
  winHeight: number
  isLandscape: boolean
  /** The screen cannot turn, so the room lies on its side. */
  isTurned: boolean
}

export const uprightStage = (): Stage => {
  const { width, height } = screenSize()
  return { winWidth: width, winHeight: height, isLandscape: false, isTurned: false }
}

export const StageContext = createContext<Stage | null>(null)

export const useStage = (): Stage => useContext(StageContext) ?? uprightStage()
