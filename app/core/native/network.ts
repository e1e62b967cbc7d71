import { addNetworkStateListener, getNetworkStateAsync, NetworkStateType } from 'expo-network'

export const isConnected = async (): Promise<boolean> => (await getNetworkStateAsync()).isConnected ?? false

/** Tells whenever the phone enters, changes or loses its network. Answers the function that stops it. */
export const watchNetwork = (changed: (connected: boolean) => void): (() => void) => {
  const watch = addNetworkStateListener(({ type }) => changed(type !== NetworkStateType.NONE))
  return () => watch.remove()
}
