import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState,
  NetworkStateType,
} from 'expo-network'

export const isConnected = async (): Promise<boolean> => (await getNetworkStateAsync()).isConnected ?? false

/** Milliseconds after which a lost network is asked for again. */
const RECHECK = 5000
/** Milliseconds in which the same state is not told again. */
const PAUSE = 60_000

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
  if (isLost) setTimeout(() => getNetworkStateAsync().then(follow), RECHECK)
}

/** Tells whenever the phone enters, changes or loses its network. Answers the function that stops it. */
export const watchNetwork = (changed: (connected: boolean) => void): (() => void) => {
  if (!isListening) addNetworkStateListener(follow)
  isListening = true
  watchers.add(changed)
  return () => void watchers.delete(changed)
}
