import { Dimensions, ScrollView, StyleSheet } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { type } from '../theme'
import LocationFullScreen from './LocationFullScreen'

/** Shows a place whose address may be long: under a lower map, it is scrolled as it was written. */
export default class LocationScrollScreen extends LocationFullScreen {
  protected textOf(address: string) {
    return address
  }

  protected renderTitle() {
    return this.location.name ?? ''
  }

  protected renderPlace() {
    return (
      <>
        {this.renderMap((Dimensions.get('window').width * 3) / 5)}
        <ScrollView contentContainerStyle={styles.address}>
          <AppText style={type.body}>{this.address}</AppText>
        </ScrollView>
      </>
    )
  }
}

const styles = StyleSheet.create({ address: { padding: w1(15) } })
