import Images from 'lucide-react-native/icons/images'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'

/** Opens the screen with a poster of every template. */
export function AllTemplates({ onPress }: { onPress: () => void }) {
  return (
    <Press onPress={onPress} style={styles.tile}>
      <View style={styles.sign}>
        <Images size={w1(28)} color={colors.hint} />
      </View>
      <AppText style={styles.name}>全部海报</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: w1(4) },
  sign: { height: 65, justifyContent: 'center' },
  name: { fontSize: w1(11), color: colors.text },
})
