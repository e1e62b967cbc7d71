import { offerNewerVersion } from '../newerVersion'
import { setBadge } from './badge'
import { hostModule } from './hostModule'

export interface AppUtils {
  setBadgeCount?(text: string, count: number): void
  checkVersion(version: string, download: string, silent: boolean): void
}

export const AppUtils = hostModule<AppUtils>('AppUtils', {
  setBadgeCount: (_, count) => setBadge(count),
  checkVersion: offerNewerVersion,
})
