import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { emit } from '../../core/events'
import { useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useReply } from '../../core/hooks/useReply'
import { openFor } from '../../core/routing/openFor'
import type { LocationRecord, PlaceResult } from '../../core/types/places'
import { Page } from '../layout/Page'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { PickerMap } from './PickerMap'
import { PlaceList } from './PlaceList'
import { PlacePicker } from './PlacePicker'
import { PlaceSearchRow } from './PlaceSearchRow'
import { TagChipRow } from './TagChipRow'

export interface LocationSelectParams {
  /** The place that was chosen before; the map begins there. */
  location?: Partial<LocationRecord>
  /** The place is also emitted as this event. */
  selectEvent?: 'locationSelect'
}

/** Picks a place: by moving or tapping the map, from the places around, or by searching in a city. */
export default function LocationSelect({ location, selectEvent }: LocationSelectParams) {
  const reply = useReply<'LocationSelect'>()
  const [{ center, city, text, nearby, found, tag }, picker] = useModel(() => new PlacePicker(location))
  const hasLeft = useRef(false)

  const announceLeaving = () => {
    if (!hasLeft.current) emit('mapShowEvent', true)
    hasLeft.current = true
  }
  useMount(picker.start)
  useUnmount(() => {
    picker.stop()
    announceLeaving()
  })

  const pick = (place: PlaceResult) => {
    const { name, address, location: point, province, city: placeCity, district } = place
    announceLeaving()
    if (selectEvent)
      emit(selectEvent, { id: 0, name, addr: address, ...point, province, city: placeCity, district })
    reply(place)
  }

  const chooseCity = async () => {
    const chosen = await openFor('CitySelect', { answersOnly: true })
    if (chosen) picker.changeCity(chosen)
  }

  return (
    <Page
      back
      title="选择地点"
      backgroundColor={colors.surface}
      scroll={false}
      header={
        <PlaceSearchRow
          city={city}
          text={text}
          searching={Boolean(text || found)}
          onCity={chooseCity}
          onChange={picker.type}
          onCancel={picker.cancelSearch}
        />
      }
    >
      <PickerMap center={center} onMapClick={picker.changeCenter} onMapStatusChangeFinish={picker.mapMoved} />
      <View style={styles.tags}>
        <TagChipRow
          selectedTag={tag}
          onPress={picker.filter}
          color={colors.text}
          selectedBackgroundColor={colors.main}
        />
      </View>
      <PlaceList places={nearby} onPress={pick} onRetry={picker.retry} />
      {found && (
        <View style={styles.found}>
          <PlaceList places={found} onPress={picker.pin} onRetry={picker.retry} />
        </View>
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  tags: { paddingHorizontal: w1(12), paddingVertical: w1(8) },
  found: { ...StyleSheet.absoluteFill, backgroundColor: colors.surface },
})
