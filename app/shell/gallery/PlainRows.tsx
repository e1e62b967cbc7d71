import { View } from 'react-native'
import { AppText } from '../../component/text/AppText'

const ROWS = Array.from({ length: 20 }, (_, i) => `Plain row ${i}`)

/** Draws next to nothing, so that the bench can time the navigation itself against the empty app's. */
export default function PlainRows() {
  return (
    <View>
      {ROWS.map(row => (
        <AppText key={row}>{row}</AppText>
      ))}
    </View>
  )
}
