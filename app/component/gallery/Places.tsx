/*
 * Shows the choosing of cities and places and the display of addresses and maps. The choosers are
 * opened with openFor, whose promise brings the answer back to the caller, while openView opens a
 * screen without waiting for one. The address and map samples share the office record, changed
 * slightly where a sample needs it.
 */
import { useState } from 'react'
import { openView } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { toast } from '../../core/toast'
import type { PlaceResult } from '../../core/types/places'
import { ListCell } from '../lists/ListCell'
import { AddressLocationInput } from '../places/AddressLocationInput'
import { LocationMapView } from '../places/LocationMapView'
import { w1 } from '../screenScale'
import { Sample } from './Sample'

/**
 * The addr contains a space and a line break on purpose of layout: the map screen gets it as it
 * is, while the address input gets it with all whitespace removed.
 */
const office = { lng: 120.149873, lat: 30.272484, addr: '浙江省杭州市拱墅区 凤起路\n344号', name: '云集大厦' }

/**
 * Line breaks in a template literal are part of the text, so this address has three lines.
 * Indenting the later ones would put the spaces into it.
 */
const directions = `浙江省杭州市拱墅区凤起路344号云集大厦
地铁2号线武林门站C口出，沿凤起路向东步行300米。
开车请从环城北路进地下车库，停好后乘2号电梯到大堂，前台登记后上楼。`

export function Places() {
  // Null both before a choice and after a chooser that returned nothing. The description is then
  // undefined.
  const [picked, setPicked] = useState<PlaceResult | null>(null)
  // The samples cover the shapes a location can take: full, coordinates of 0 without an address,
  // address without coordinates, and a long address of several lines. On the map the target is the
  // office moved by 0.0012 degrees each way, to 120.151073 and 30.271284, so the two markers do
  // not coincide.
  return (
    <>
      <Sample title="选择">
        <ListCell
          title="城市"
          onPress={async () => {
            // Leaving without a choice gives no city, so the toast is guarded. The place entry
            // below has no such guard: it stores whatever comes back, and an empty answer clears
            // the earlier pick.
            const city = await openFor('CitySelect', { answersOnly: true })
            if (city) toast(`已选择：${city.name}`)
          }}
        />
        <ListCell title="全局城市" onPress={() => openView('CitySelect')} />
        <ListCell
          title="地点"
          description={picked?.address}
          onPress={async () => setPicked(await openFor('LocationSelect'))}
        />
      </Sample>
      <Sample title="地址">
        <AddressLocationInput
          data={{ ...office, addr: office.addr.replace(/\s/g, ''), addrAudit: -1 }}
          title="企业地址"
          isRequest
          onPressAudit={item => toast(`审核：${item}`)}
        />
      </Sample>
      <Sample title="尚无地址">
        <AddressLocationInput data={{ lng: 0, lat: 0 }} showPoint />
      </Sample>
      <Sample title="地图">
        <ListCell title="地点导航" onPress={() => openView('LocationFullScreen', { location: office })} />
        <ListCell
          title="只有地址"
          onPress={() =>
            openView('LocationFullScreen', { location: { addr: '成都市锦江云谷', name: '到店地址' } })
          }
        />
        <ListCell
          title="长地址"
          onPress={() => openView('LocationScrollScreen', { location: { ...office, addr: directions } })}
        />
        <LocationMapView
          width={w1(319)}
          height={w1(240)}
          center={{ longitude: office.lng, latitude: office.lat }}
          marker={{ longitude: office.lng, latitude: office.lat, title: '定点位置' }}
          targetLocation={{ longitude: office.lng + 0.0012, latitude: office.lat - 0.0012, title: '目的地' }}
          mineLocation
        />
      </Sample>
    </>
  )
}
