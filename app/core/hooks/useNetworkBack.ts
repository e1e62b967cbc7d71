import { useEffect } from 'react'
import { watchNetwork } from '../native/network'
import { useEffectEvent } from './useEffectEvent'

/** Runs when the network comes back, while something waits for it. */
export const useNetworkBack = (isWaiting: boolean, work: () => void): void => {
  const run = useEffectEvent(work)
  useEffect(() => (isWaiting ? watchNetwork(connected => connected && run()) : undefined), [isWaiting])
}
