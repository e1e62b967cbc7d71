import { Dimensions, ScrollView, StyleSheet } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { type } from '../theme'
import type { LocationFullScreenParams } from './LocationFullScreen'
import { PlacePage } from './PlacePage'

/** Shows a place whose address may be long: under a lower map, it is scrolled as it was written. */
export default function LocationScrollScreen({ location }: LocationFullScreenParams) {
  const address = location?.addr ?? ''
  return (
    <PlacePage location={location} address={address} title={location?.name ?? ''}>
      {renderMap => (
        <>
          {renderMap((Dimensions.get('window').width * 3) / 5)}
          <ScrollView contentContainerStyle={styles.address}>
            <AppText style={type.body}>{address}</AppText>
          </ScrollView>
        </>
      )}
    </PlacePage>
  )
}

const styles = StyleSheet.create({ address: { padding: w1(15) } })
