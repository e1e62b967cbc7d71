import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { locationArea } from '../../core/mapService'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { LocationRecord, MapPlace } from '../../core/types/places'
import {
  locatedRecord,
  openingRecord,
  type StoredAddress,
  UNKNOWN,
  withDetail,
  withRegion,
} from '../../core/utils/addressInput'
import { isEmojiCharacter } from '../../core/utils/texts'
import { BaseScreen } from '../../shell/BaseScreen'
import { InputAlert, type InputAlertHandle } from '../dialogs/InputAlert'
import { Divider } from '../layout/Divider'
import { w1 } from '../screenScale'
import { colors, radius } from '../theme'
import { AddressHeader } from './AddressHeader'
import { AddressLine } from './AddressLine'
import { LocationMapView } from './LocationMapView'

interface Props {
  data?: StoredAddress | null
  title?: string
  /** Marks the item as required. */
  isRequest?: boolean
  showPoint?: boolean
  /** Called with "addr" by a tap on the reason of a refused audit. */
  onPressAudit?: ((item: string) => void) | null
  /** Shows the stored address as it stands until a place is located. */
  isTemporaryClerk?: boolean
}

interface State {
  record: LocationRecord
  asStored: boolean
}

/** An address with a point on the map, as a part of forms. They read it with `getData`. */
export class AddressLocationInput extends BaseScreen<object, State, Props> {
  state: State = { record: openingRecord(this.props.data), asStored: Boolean(this.props.isTemporaryClerk) }
  private detail = createRef<InputAlertHandle>()
  private gone = false
  /** The user has picked a place or typed an address. */
  isEdited = false

  getData = (): LocationRecord => this.state.record

  componentDidMount() {
    const { lng, lat, id } = this.state.record
    if (id !== UNKNOWN)
      this.find(place => this.setState({ record: withRegion(this.state.record, place) }), lat, lng)
    else if (!this.props.data) this.find(this.located, d.lat, d.lng)
  }

  componentWillUnmount() {
    this.gone = true
  }

  /** An answer counts only while the record is still the one it was asked for. */
  private find(found: (place: MapPlace) => void, lat: number | null, lng: number | null) {
    const { record } = this.state
    const answer = (place: MapPlace) => {
      if (!this.gone && this.state.record === record) found(place)
    }
    locationArea(answer, lat, lng).catch(() => undefined)
  }

  private located = (place: MapPlace) => {
    this.setState({ record: locatedRecord(place), asStored: false })
  }

  private pickPlace = () => {
    const callBack = (place: MapPlace) => {
      this.isEdited = true
      this.located(place)
    }
    this.openView('LocationSelect', { callBack, location: this.state.record })
  }

  private editDetail = () => {
    const { addr, addrDetail } = this.state.record
    this.detail.current?.showInput(addrDetail || (this.props.title ? addr : ''))
  }

  private saveDetail = (typed: string) => {
    const text = typed.trim()
    if (!text) toast('输入地址不能为空')
    else if (isEmojiCharacter(text)) toast('输入地址不能包含表情符')
    else {
      this.isEdited = true
      this.setState(({ record, asStored }) => ({ record: this.detailed(record, asStored, text) }))
    }
  }

  private detailed(record: LocationRecord, asStored: boolean, detail: string): LocationRecord {
    const changed = withDetail(record, detail)
    // Without a point no region is known: the stored address stands in its place.
    const hasRegion = !asStored || record.id !== UNKNOWN
    return hasRegion ? changed : { ...changed, addr: (this.props.data?.addr ?? '') + detail }
  }

  private regionLine() {
    const { record, asStored } = this.state
    if (asStored) return record.addr || (this.props.data?.addr ?? '')
    if (record.id === UNKNOWN) return '请定位您的地址'
    return [record.province, record.city, record.district].filter(Boolean).join(' ')
  }

  render() {
    const { data, title = '地址定位', isRequest, showPoint, onPressAudit } = this.props
    const { record } = this.state
    const known = record.id !== UNKNOWN
    const point = { longitude: record.lng, latitude: record.lat }
    const detail = (known && (record.addrDetail || record.addr)) || '请填写详细地址'
    return (
      <View>
        <AddressHeader
          title={title}
          required={isRequest}
          marked={showPoint}
          audit={data?.addrAudit}
          onPressAudit={() => onPressAudit?.('addr')}
        />
        <Divider />
        <AddressLine text={this.regionLine()} lines={2} icon="place" onPress={this.pickPlace} />
        <AddressLine label="详细地址：" text={detail} lines={3} icon="edit" onPress={this.editDetail} />
        {known && (
          <View style={styles.map}>
            <LocationMapView
              width={w1(293)}
              height={w1(120)}
              center={point}
              marker={{ ...point, title: '定点位置' }}
              allGesturesEnabled={false}
            />
            <View style={StyleSheet.absoluteFill} />
          </View>
        )}
        <InputAlert
          ref={this.detail}
          title="详细地址"
          placeholder="请输入详细地址"
          maxLength={100}
          bShowMaxLength
          onPressSure={this.saveDetail}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  map: {
    alignSelf: 'center',
    marginVertical: w1(12),
    borderRadius: radius.control,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
  },
})
