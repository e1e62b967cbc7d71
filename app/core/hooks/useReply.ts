import { NavigationRouteContext } from '@react-navigation/native'
import { useContext, useRef } from 'react'
import { answerOpener } from '../routing/openFor'
import type { RouteAnswers } from '../types/navigation'
import { useScreen } from './useScreen'

/** For a screen that is opened with `openFor`: answers the opener, and closes the screen. Only the first answer counts. */
export const useReply = <K extends keyof RouteAnswers>(): ((answer: RouteAnswers[K]) => void) => {
  const params = useContext(NavigationRouteContext)?.params as { question?: number } | undefined
  const { exitView } = useScreen()
  const hasReplied = useRef(false)
  return answer => {
    if (hasReplied.current) return
    hasReplied.current = true
    answerOpener(params?.question, answer)
    exitView()
  }
}
