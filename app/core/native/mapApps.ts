import { Linking } from 'react-native'
import type { MapApps } from './types'

/** The manifest must name the schemes too (scripts/appQueries.cjs), or the phone denies that they exist. */
const apps = [
  { title: '高德地图', url: 'androidamap://route/plan/?dlat={lat}&dlon={lng}&dname={name}&dev=0&t=0' },
  {
    title: '百度地图',
    url: 'baidumap://map/direction?destination=latlng:{lat},{lng}|name:{name}&coord_type=gcj02&mode=driving',
  },
  { title: '腾讯地图', url: 'qqmap://map/routeplan?type=drive&tocoord={lat},{lng}&to={name}' },
]

export const mapApps: MapApps = {
  async find() {
    const installed = await Promise.all(apps.map(({ url }) => Linking.canOpenURL(url).catch(() => false)))
    return apps.filter((_, i) => installed[i])
  },
}
