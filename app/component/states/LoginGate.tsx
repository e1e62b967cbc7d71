import { type ComponentType, createContext, type ReactNode, useContext, useEffect, useReducer } from 'react'
import { View } from 'react-native'
import { listen } from '../../core/events'
import { d } from '../../core/state'

/** The login screen. The root provides it, because the kit cannot import a feature. */
export const LoginContext = createContext<ComponentType<{ isInnerView: boolean }>>(() => null)

interface Props {
  /** Draws what only a signed-in user sees. */
  view?: () => ReactNode
  /** The screen is a main tab: there is no way back from the login. */
  isInnerView?: boolean
}

/** Shows the login in place of its content while nobody is signed in. */
export function LoginGate({ view, isInnerView = false }: Props) {
  const Login = useContext(LoginContext)
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  useEffect(() => listen('user', drawAgain), [])
  if (d.user === null) return <Login isInnerView={isInnerView} />
  return view?.() ?? <View />
}
