import { setBadge } from './badge'
import { hostModule } from './hostModule'

export interface AppUtils {
  setBadgeCount?(text: string, count: number): void
  checkVersion(version: string, download: string, silent: boolean): void
}

export const AppUtils = hostModule<AppUtils>('AppUtils', {
  setBadgeCount: (_, count) => setBadge(count),
  // Stores update an app that has no host; the version page tells which one runs.
  checkVersion: () => undefined,
})
