import { d } from '../state'

/** A browser has no id of its own, so that of the installation serves. */
export const deviceId = (): string => d.uniqueId
