import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { PlacePage, type ShownPlace } from './PlacePage'

export interface LocationFullScreenParams {
  location: ShownPlace
}

/** Shows one place on the map, and hands it to the navigation apps of the phone. */
export default function LocationFullScreen({ location }: LocationFullScreenParams) {
  const [mapHeight, setMapHeight] = useState(0)
  // Addresses come with blanks and line breaks that navigation apps take badly.
  const address = (location?.addr ?? '').replace(/\s/g, '')
  return (
    <PlacePage
      location={location}
      address={address}
      title={
        <AppText numberOfLines={1} style={styles.title}>
          {location?.name}
        </AppText>
      }
    >
      {renderMap => (
        <>
          <View style={styles.map} onLayout={({ nativeEvent }) => setMapHeight(nativeEvent.layout.height)}>
            {mapHeight > 0 && renderMap(mapHeight)}
          </View>
          <View style={styles.address}>
            <AppText numberOfLines={2} style={type.body}>
              {address}
            </AppText>
          </View>
        </>
      )}
    </PlacePage>
  )
}

const styles = StyleSheet.create({
  title: { width: w1(230), fontSize: 20, textAlign: 'center', color: colors.title },
  map: { flex: 1, overflow: 'hidden' },
  address: { height: w1(50), justifyContent: 'center', paddingHorizontal: w1(15) },
})
