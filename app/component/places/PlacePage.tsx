import Navigation from 'lucide-react-native/icons/navigation'
import { type ReactNode, useState } from 'react'
import { Dimensions, StyleSheet, View } from 'react-native'
import { calendarEvents } from '../../core/calendarEvents'
import { useMount } from '../../core/hooks/lifetime'
import { COUNTRY } from '../../core/mapKit'
import type { MapApp } from '../../core/native/types'
import { toast } from '../../core/toast'
import { toSource } from '../../core/utils/mediaAddress'
import { BackButton } from '../bars/BackButton'
import { BarButton } from '../bars/BarButton'
import { NavBar } from '../bars/NavBar'
import { ActionSheet } from '../dialogs/ActionSheet'
import { BottomPopup } from '../dialogs/BottomPopup'
import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { addr, LocationMapView } from './LocationMapView'
import type { MapPoint } from './PlaceMap'

export interface ShownPlace {
  lng?: number | null
  lat?: number | null
  addr?: string | null
  name?: string
  /** A picture of the place. */
  url?: string | null
}

interface Props {
  location?: ShownPlace
  /** As navigation apps take it. */
  address: string
  title: ReactNode
  children: (renderMap: (height: number) => ReactNode) => ReactNode
}

/** The frame of the screens that show one place: its picture, and 导航, which hands it to a navigation app. */
export function PlacePage({ location = {}, address, title, children }: Props) {
  const { lng, lat, name, url } = location
  /** Null while it is unknown. */
  const [point, setPoint] = useState<MapPoint | null>(
    lng && lat ? { longitude: Number(lng), latitude: Number(lat) } : null,
  )
  const [apps, setApps] = useState<MapApp[]>([])
  const [isChoosing, setChoosing] = useState(false)
  const target = [String(point?.longitude ?? ''), String(point?.latitude ?? ''), address] as const

  useMount(() => {
    calendarEvents.findEvents(...target, setApps)
    if (point) return
    addr(COUNTRY, address).then(
      ({ longitude, latitude }) => setPoint({ longitude, latitude }),
      () => toast('定位失败！'),
    )
  })

  const navigate = () => {
    if (apps.length) setChoosing(true)
    else toast('未检测到您手机安装有高德、百度、腾讯等地图软件')
  }

  const choose = (index: number) => {
    const app = apps[index]
    if (app) calendarEvents.addEvent(app.title, app.url, ...target)
    setChoosing(false)
  }

  const { width } = Dimensions.get('window')
  return (
    <View style={styles.screen}>
      <NavBar
        leftView={<BackButton />}
        titleView={title}
        rightView={
          <BarButton onPress={navigate}>
            <View style={styles.navigate}>
              <Navigation size={w1(16)} color={colors.main} />
              <AppText style={styles.link}>导航</AppText>
            </View>
          </BarButton>
        }
      />
      {Boolean(url) && <NetImage source={toSource(url)} width={width} height={width / 2} />}
      {children(height => (
        <LocationMapView height={height} center={point} marker={point && { ...point, title: name }} />
      ))}
      <BottomPopup visible={isChoosing} onClose={() => setChoosing(false)} backgroundColor={colors.maskLight}>
        <ActionSheet mText={apps.map(app => app.title)} callback={choose} timeOut={300} />
      </BottomPopup>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  navigate: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  link: { ...type.body, color: colors.main },
})
