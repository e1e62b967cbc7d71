import Navigation from 'lucide-react-native/icons/navigation'
import type { ReactNode } from 'react'
import { Dimensions, StyleSheet, View } from 'react-native'
import { calendarEvents } from '../../core/calendarEvents'
import { COUNTRY } from '../../core/mapKit'
import type { MapApp } from '../../core/native/types'
import { toast } from '../../core/toast'
import { toSource } from '../../core/utils/mediaAddress'
import { BaseScreen } from '../../shell/BaseScreen'
import { NavBar } from '../bars/NavBar'
import { ActionSheet } from '../dialogs/ActionSheet'
import { BottomPopup } from '../dialogs/BottomPopup'
import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { addr, LocationMapView } from './LocationMapView'
import type { MapPoint } from './PlaceMap'

export interface LocationFullScreenParams {
  location: {
    lng?: number | null
    lat?: number | null
    addr?: string | null
    name?: string
    /** A picture of the place. */
    url?: string | null
  }
}

interface State {
  /** Null while it is unknown. */
  point: MapPoint | null
  apps: MapApp[]
  choosing: boolean
  mapHeight: number
}

/** Shows one place on the map, and hands it to the navigation apps of the phone. */
export default class LocationFullScreen extends BaseScreen<LocationFullScreenParams, State> {
  protected location = this.params.location ?? {}
  protected address = this.textOf(this.location.addr ?? '')

  state: State = {
    point:
      this.location.lng && this.location.lat
        ? { longitude: Number(this.location.lng), latitude: Number(this.location.lat) }
        : null,
    apps: [],
    choosing: false,
    mapHeight: 0,
  }

  componentDidMount() {
    calendarEvents.findEvents(...this.target(), apps => this.setState({ apps }))
    if (this.state.point) return
    addr(COUNTRY, this.address).then(
      ({ longitude, latitude }) => this.setState({ point: { longitude, latitude } }),
      () => toast('定位失败！'),
    )
  }

  /** Addresses come with blanks and line breaks that navigation apps take badly. */
  protected textOf(address: string): string {
    return address.replace(/\s/g, '')
  }

  private target(): [lng: string, lat: string, addr: string] {
    const { point } = this.state
    return [String(point?.longitude ?? ''), String(point?.latitude ?? ''), this.address]
  }

  private navigate = () => {
    if (this.state.apps.length) this.setState({ choosing: true })
    else toast('未检测到您手机安装有高德，百度，腾讯等地图软件')
  }

  private choose = (index: number) => {
    const app = this.state.apps[index]
    if (app) calendarEvents.addEvent(app.title, app.url, ...this.target())
    this.setState({ choosing: false })
  }

  protected renderTitle(): ReactNode {
    return (
      <AppText numberOfLines={1} style={styles.title}>
        {this.location.name}
      </AppText>
    )
  }

  protected renderMap(height: number): ReactNode {
    const { point } = this.state
    const title = this.location.name
    return <LocationMapView height={height} center={point} marker={point && { ...point, title }} />
  }

  protected renderPlace(): ReactNode {
    const { mapHeight } = this.state
    return (
      <>
        <View
          style={styles.map}
          onLayout={event => this.setState({ mapHeight: event.nativeEvent.layout.height })}
        >
          {mapHeight > 0 && this.renderMap(mapHeight)}
        </View>
        <View style={styles.address}>
          <AppText numberOfLines={2} style={type.body}>
            {this.address}
          </AppText>
        </View>
      </>
    )
  }

  renderContentView() {
    const { width } = Dimensions.get('window')
    const { url } = this.location
    const { apps, choosing } = this.state
    return (
      <View style={styles.screen}>
        <NavBar
          leftView={this.getBackView()}
          titleView={this.renderTitle()}
          rightView={this.getPressView(
            <View style={styles.navigate}>
              <Navigation size={w1(16)} color={colors.main} />
              <AppText style={styles.link}>导航</AppText>
            </View>,
            this.navigate,
          )}
        />
        {Boolean(url) && <NetImage source={toSource(url)} width={width} height={width / 2} />}
        {this.renderPlace()}
        <BottomPopup
          visible={choosing}
          onClose={() => this.setState({ choosing: false })}
          backgroundColor="#40404030"
        >
          <ActionSheet mText={apps.map(({ title }) => title)} callback={this.choose} timeOut={300} />
        </BottomPopup>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  title: { width: w1(230), fontSize: 20, textAlign: 'center', color: colors.title },
  navigate: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  link: { ...type.body, color: colors.main },
  map: { flex: 1, overflow: 'hidden' },
  address: { height: w1(50), justifyContent: 'center', paddingHorizontal: w1(15) },
})
