import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { ChevronRightIcon } from '../component/icons'
import { NetImage } from '../component/media/NetImage'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'

interface Props {
  name?: string
  picture?: string | null
  onPress?: () => void
}

const PICTURE = w1(22)

/** The other party of an order: its picture and its name. */
export function PartyName({ name = '', picture, onPress }: Props) {
  return (
    <Press onPress={onPress} hitSlop={w1(8)} style={styles.row}>
      {picture ? (
        <NetImage source={{ uri: picture }} width={PICTURE} height={PICTURE} borderRadius={w1(5)} />
      ) : (
        <Store size={w1(18)} color={colors.text} />
      )}
      <AppText numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      {onPress && (
        <View>
          <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
        </View>
      )}
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  name: { ...type.strong, flexShrink: 1 },
})
