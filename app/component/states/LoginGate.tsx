import { type ComponentType, createContext, type ReactNode, useContext } from 'react'
import { View } from 'react-native'
import { useUser } from '../../core/hooks/useData'

/** The login screen. The root provides it, because the kit cannot import a feature. */
export const LoginContext = createContext<ComponentType<{ isInnerView: boolean }>>(() => null)

interface Props {
  /** Renders the content for signed-in users. */
  view?: () => ReactNode
  /** The screen is a main tab: there is no way back from the login. */
  isInnerView?: boolean
}

/** A screen for signed-in users: a guest sees the login in its place, and a logout ends it. */
export const gated = <P extends object>(Screen: ComponentType<P>): ComponentType<P> =>
  function GatedScreen(props: P) {
    return <LoginGate view={() => <Screen {...props} />} />
  }

/** Shows the login in place of its content while nobody is signed in. */
export function LoginGate({ view, isInnerView = false }: Props) {
  const Login = useContext(LoginContext)
  const user = useUser()
  if (user === null) return <Login isInnerView={isInnerView} />
  return view?.() ?? <View />
}
