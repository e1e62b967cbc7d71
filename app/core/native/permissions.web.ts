import { release } from './cameraStream.web'
import type { Permissions } from './types'

/** A browser asks by itself at the moment when something is used. */
export const permissions: Permissions = {
  ask: async () => [],
  /** A browser tells only by an attempt. */
  async mayUseCamera() {
    try {
      release(await navigator.mediaDevices.getUserMedia({ video: true }))
      return true
    } catch {
      return false
    }
  },
  openSettings: () => undefined,
}
