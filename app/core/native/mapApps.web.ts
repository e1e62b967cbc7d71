import type { MapApps } from './types'

/** A browser has no apps; the same maps lead the way on their web pages. */
export const mapApps: MapApps = {
  find: async () => [
    { title: '高德地图', url: 'https://uri.amap.com/navigation?to={lng},{lat},{name}&mode=car' },
    {
      title: '百度地图',
      url: 'https://api.map.baidu.com/direction?destination=latlng:{lat},{lng}|name:{name}&coord_type=gcj02&mode=driving&output=html',
    },
    {
      title: '腾讯地图',
      url: 'https://apis.map.qq.com/uri/v1/routeplan?type=drive&tocoord={lat},{lng}&to={name}',
    },
  ],
}
