import type { Permissions } from './types'

/** A browser asks by itself at the moment when something is used. */
export const permissions: Permissions = {
  ask: async () => [],
  openSettings: () => undefined,
}
