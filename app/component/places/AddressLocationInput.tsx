import { type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import type { LocationRecord } from '../../core/types/places'
import { type StoredAddress, UNKNOWN } from '../../core/utils/addressInput'
import { InputAlert, type InputAlertHandle } from '../dialogs/InputAlert'
import { Divider } from '../layout/Divider'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { AddressEntry } from './AddressEntry'
import { AddressHeader } from './AddressHeader'
import { AddressLine } from './AddressLine'
import { LocationMapView } from './LocationMapView'

export interface AddressLocationInputHandle {
  getData: () => LocationRecord
  /** The user has picked a place or typed an address. */
  readonly isEdited: boolean
}

interface Props {
  data?: StoredAddress | null
  title?: string
  /** Marks the item as required. */
  isRequest?: boolean
  showPoint?: boolean
  /** Called with "addr" by a tap on the reason of a refused audit. */
  onPressAudit?: ((item: string) => void) | null
  /** Shows the stored address unchanged until the user has located a place. */
  isTemporaryClerk?: boolean
  ref?: Ref<AddressLocationInputHandle>
}

const regionOf = ({ id, province, city, district }: LocationRecord) =>
  id === UNKNOWN ? '请定位您的地址' : [province, city, district].filter(Boolean).join(' ')

/** An address with a point on the map, as a part of forms. They read it with `getData`. */
export function AddressLocationInput({
  data,
  title,
  isRequest,
  showPoint,
  onPressAudit,
  isTemporaryClerk = false,
  ref,
}: Props) {
  const screen = useScreen()
  const [{ record, asStored }, entry] = useModel(() => new AddressEntry(screen, data, isTemporaryClerk))
  const detail = useRef<InputAlertHandle>(null)
  useMount(entry.start)
  useImperativeHandle(
    ref,
    () => ({
      getData: () => entry.state.record,
      get isEdited() {
        return entry.isEdited
      },
    }),
    [entry],
  )

  const { addr, addrDetail } = record
  const known = record.id !== UNKNOWN
  const detailed = known && (addrDetail || addr)
  const wholeAddress = addr || (asStored && data?.addr) || ''
  const storedText = asStored && wholeAddress
  const point = { longitude: record.lng, latitude: record.lat }
  const isStoredPoint = record.lng === Number(data?.lng) && record.lat === Number(data?.lat)
  return (
    <View>
      <AddressHeader
        title={title ?? '地址定位'}
        required={isRequest}
        marked={showPoint}
        audit={data?.addrAudit}
        onPressAudit={() => onPressAudit?.('addr')}
      />
      <Divider />
      <AddressLine
        text={storedText || regionOf(record)}
        isHint={!storedText && !known}
        lines={2}
        icon="place"
        onPress={entry.pickPlace}
      />
      <AddressLine
        label="详细地址："
        text={detailed || '请填写详细地址'}
        isHint={!detailed}
        lines={3}
        icon="edit"
        // While the region is not known, the user edits the whole address: a house number alone would replace it.
        onPress={() => detail.current?.showInput(addrDetail || (title || !record.city ? wholeAddress : ''))}
      />
      {known && isStoredPoint && addr !== (data?.addr ?? '') && (
        <AppText style={styles.note}>地图上的位置没有变。如已搬家，请点上面的地区重新选择地点。</AppText>
      )}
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
        ref={detail}
        title="详细地址"
        placeholder="请输入详细地址"
        maxLength={100}
        bShowMaxLength
        onPressSure={entry.saveDetail}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  note: { ...type.note, color: colors.muted },
  map: {
    alignSelf: 'center',
    marginVertical: w1(12),
    borderRadius: radius.control,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
  },
})
