import { StyleSheet, View } from 'react-native'
import type { ShareChannel } from '../../core/types/share'
import { Press } from '../buttons/Press'
import { CrossIcon } from '../icons'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { friend, link, moments } from './shareTargets'

/** The texts of the card must not shine through. `solid` is how the veil looks on a white card. */
const veilColors = { card: '#010101EB', solid: '#151515' }

interface Props {
  handleShare: (channel: ShareChannel) => void
  handleShow: () => void
}

/** Share buttons that cover a business card. The parent does the sharing. */
export function ShareInClerkItem({ handleShare, handleShow }: Props) {
  return (
    <View style={styles.veil}>
      {[friend, moments, link].map(({ channel, label, Icon }) => (
        <Press key={channel} guard={2000} data={channel} onPress={handleShare} style={styles.target}>
          <Icon size={w1(26)} color={colors.onMain} ground={veilColors.solid} />
          <AppText style={styles.label}>{label}</AppText>
        </Press>
      ))}
      <Press guard={2000} onPress={handleShow} accessibilityLabel="关闭" style={styles.close}>
        <CrossIcon width={w1(12)} height={w1(12)} strokeWidth={1.5} stroke={colors.onMain} />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(15),
    borderRadius: w1(12),
    borderColor: colors.line,
    backgroundColor: veilColors.card,
  },
  target: { flex: 1, alignItems: 'center' },
  label: { marginTop: 5, fontSize: 12, color: colors.onMain },
  close: {
    position: 'absolute',
    top: w1(10),
    right: w1(10),
    width: w1(30),
    height: w1(30),
    borderRadius: w1(15),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.mask,
  },
})
