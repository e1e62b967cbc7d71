import { Linking } from 'react-native'
import { mapApps } from './native/mapApps'
import type { MapApp } from './native/types'
import { toast } from './toast'

/** The bridge to the phone's navigation apps. */
export const calendarEvents = {
  /** Calls back with the apps that can lead to a point; none gives an empty list. */
  findEvents(_lng: string, _lat: string, _addr: string, callback: (apps: MapApp[]) => void): void {
    mapApps.find().then(callback)
  },

  /** Hands a point and its address to one of the found apps. */
  addEvent(title: string, url: string, lng: string, lat: string, addr: string): void {
    const values: Record<string, string> = { lng, lat, name: addr }
    const address = url.replace(/\{(\w+)\}/g, (_, name) => encodeURIComponent(values[name]))
    Linking.openURL(address).catch(() => toast(`无法打开${title}`))
  },
}
