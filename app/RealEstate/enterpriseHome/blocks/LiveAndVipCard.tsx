import Radio from 'lucide-react-native/icons/radio'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ChevronRightIcon } from '../../../component/icons'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import type { HomeEnterprise } from '../../../core/calls/merchantHome'
import type { MerchantStatus } from '../../../core/calls/merchants'
import { QueryEnterpriseLiveBroadcastList } from '../../../core/routing/liveRoom'
import { SigninPointsBlock } from './SigninPointsBlock'

interface Props {
  data: HomeEnterprise
  merchantStatus: MerchantStatus | null
  /** The enterprise has member cards, and so a daily sign-in. */
  hasMembers: boolean
  /** Counts the pulls of the page. Each asks for the sign-in of the day again. */
  pulls: number
  /** Goes back to the live room from which the home was opened. Without it a tap opens the room. */
  returnToTheStudio?: () => void
}

/** The sign-in of an enterprise with members, and the way into its running broadcast. */
export function LiveAndVipCard({ data, merchantStatus, hasMembers, pulls, returnToTheStudio }: Props) {
  const isLive = Boolean(merchantStatus?.live)
  if (!isLive && !hasMembers) return null
  const openLive = () =>
    QueryEnterpriseLiveBroadcastList({ ...data, ...merchantStatus, scene: 'merchant', sceneDT: data.code })
  return (
    <View style={styles.card}>
      {hasMembers && <SigninPointsBlock storeCode={data.code} pulls={pulls} />}
      {isLive && (
        <Press onPress={returnToTheStudio ?? openLive} style={[styles.row, hasMembers && styles.divided]}>
          <Radio size={w1(20)} color={colors.price} />
          <AppText style={styles.text}>正在直播中，快来看看吧</AppText>
          <ChevronRightIcon />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    paddingHorizontal: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  row: { height: w1(48), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  text: { ...type.note, flex: 1, color: colors.main },
})
