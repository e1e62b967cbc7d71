import { Linking } from 'react-native'
import { AlertDialog } from './utils/alerts'

/** Each version is offered once while the client runs. */
let offered = ''

const isNewer = (one: string, other: string): boolean => {
  const [ones, others] = [one, other].map(version => version.split('.').map(Number))
  return (ones.map((number, place) => number - (others[place] ?? 0)).find(Boolean) ?? 0) > 0
}

/** Offers the download page when the version published there is newer. Installs nothing by itself. */
export const offerNewerVersion = async (running: string, download: string): Promise<void> => {
  const published = await fetch(`${download}/version.json`)
    .then(response => response.json())
    .catch(() => null)
  const version = published?.version
  if (typeof version !== 'string' || version === offered || !isNewer(version, running)) return
  offered = version
  const go = () => Linking.openURL(download).catch(() => undefined)
  AlertDialog('发现新版本', `新版本 ${version} 已发布，是否前往下载？`, go, null, '前往下载')
}
