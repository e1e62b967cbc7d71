import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { STATIC_HOST } from '../../core/config'
import { isMerchantCheckIn } from '../../core/merchantTypes'

export const artworkOf = (merchantType: string, name: string) =>
  `${STATIC_HOST}/static/brightloom/checkin/img/${merchantType}/${name}.png`

/** A button that is a picture of the platform's, one for each type. Without a type it is blank. */
export function PictureButton(props: {
  merchantType?: string
  name: string
  label: string
  onPress: () => void
}) {
  const { merchantType, name, label, onPress } = props
  return (
    <Press once guard={2000} onPress={onPress} accessibilityLabel={label} style={styles.button}>
      {Boolean(merchantType) && (
        <NetImage
          source={artworkOf(merchantType!, name)}
          width={w1(343)}
          height={w1(44)}
          borderRadius={w1(22)}
        />
      )}
    </Press>
  )
}

/** The stages of a type's check-in. */
export function CheckinFlowBanner({ checkinType }: { checkinType?: string }) {
  return (
    <View>
      <NetImage
        source={artworkOf(checkinType || 'merchant', 'flow')}
        width={w1(343)}
        height={w1(112)}
        borderRadius={radius.card}
      />
      {isMerchantCheckIn() && (
        <View style={styles.done}>
          <SelectedMark size={w1(12)} />
          <AppText style={[type.tiny, { color: colors.onMain }]}>已完成</AppText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', width: w1(343), height: w1(44), marginVertical: w1(8) },
  done: {
    position: 'absolute',
    left: w1(26),
    bottom: w1(6),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(2),
  },
})
