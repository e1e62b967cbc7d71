import { type ReactNode, useEffect, useReducer } from 'react'
import { View } from 'react-native'
import Login from '../../account/login/Login'
import { listen } from '../../core/events'
import { d } from '../../core/state'

interface Props {
  /** Draws what only a signed-in user sees. */
  view?: () => ReactNode
  /** The screen is a main tab: there is no way back from the login. */
  isInnerView?: boolean
}

/** Shows the login in place of its content while nobody is signed in. */
export function LoginGate({ view, isInnerView = false }: Props) {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  useEffect(() => listen('user', drawAgain), [])
  if (d.user === null) return <Login isInnerView={isInnerView} />
  return view?.() ?? <View />
}
