import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network'
import { AppState, type AppStateStatus } from 'react-native'

export const isConnected = async (): Promise<boolean> => (await getNetworkStateAsync()).isConnected ?? false

/** Milliseconds after which a lost network is asked for again. */
const RECHECK = 5000
/** Milliseconds in which the same state is not told again. */
const PAUSE = 60_000
/** Milliseconds until requests get through again, once the network or the app has come back. */
const RETURN = 1000

const watchers = new Set<(connected: boolean) => void>()
let last = { state: '', time: 0 }
let isListening = false

/**
 * Android also reports each change of the signal's strength, which may come every few seconds. Now and then it serves
 * to load again what a weak signal has spoilt.
 */
const follow = ({ type, isInternetReachable }: NetworkState) => {
  const state = `${type} ${isInternetReachable}`
  if (state === last.state && Date.now() < last.time + PAUSE) return
  last = { state, time: Date.now() }
  const isLost = type === NetworkStateType.NONE
  for (const changed of [...watchers]) changed(!isLost)
  // To an app that was frozen Android reports the loss of the old network after the arrival of the new one.
  if (isLost) setTimeout(look, RECHECK)
}

const look = () => getNetworkStateAsync().then(follow)

/**
 * While the screen is dark Android takes the network from an app, and reports neither that nor its return. What has
 * failed meanwhile is to load again at once.
 */
const tellAfterReturn = (state: AppStateStatus) => {
  if (state !== 'active') return
  setTimeout(() => {
    last.time = 0
    look()
  }, RETURN)
}

/** Tells whenever the phone enters, changes or loses its network. Answers the function that stops it. */
export const watchNetwork = (changed: (connected: boolean) => void): (() => void) => {
  if (!isListening) {
    addNetworkStateListener(follow)
    AppState.addEventListener('change', tellAfterReturn)
  }
  isListening = true
  watchers.add(changed)
  return () => void watchers.delete(changed)
}

/** Ends once the phone has a network, and requests get through. */
export const networkBack = async (): Promise<void> => {
  if (await isConnected().catch(() => true)) return
  await new Promise<void>(done => {
    const stop = watchNetwork(connected => {
      if (!connected) return
      stop()
      setTimeout(done, RETURN)
    })
  })
}
