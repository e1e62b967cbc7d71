import { NavigationRouteContext } from '@react-navigation/native'
import { useContext } from 'react'
import { answerOpener } from '../routing/openFor'
import type { RouteAnswers } from '../types/navigation'
import { useScreen } from './useScreen'

/** For a screen that is opened with `openFor`: answers the opener, and closes the screen. */
export const useReply = <K extends keyof RouteAnswers>(): ((answer: RouteAnswers[K]) => void) => {
  const params = useContext(NavigationRouteContext)?.params as { question?: number } | undefined
  const { exitView } = useScreen()
  return answer => {
    answerOpener(params?.question, answer)
    exitView()
  }
}
