import Headset from 'lucide-react-native/icons/headset'
import Settings from 'lucide-react-native/icons/settings'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { ImageButton } from '../../../component/buttons/ImageButton'
import { Press } from '../../../component/buttons/Press'
import { GradientGround } from '../../../component/layout/GradientGround'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors } from '../../../component/theme'
import { isMerchantCheckIn } from '../../../core/merchantTypes'
import { toSource } from '../../../core/utils/mediaAddress'
import { identityOf } from '../identity'
import type { MineData } from '../mineData'
import { section } from '../section'
import { MerchantButton } from '../switcher/MerchantButton'
import { ShoppingCounts } from './ShoppingCounts'

const groundColors = { business: '#1F4FD8', end: '#7DA6FF' }

/** Opens the editor of whoever stands in the header. The owner of a mere card has nothing to edit in business. */
const openIdentity = ({ isBusiness, user, navigate }: Pick<MineData, 'isBusiness' | 'user' | 'navigate'>) => {
  if (!isBusiness) return navigate({ key: 'MineProfile' })
  if (user?.merchantType === '365') return
  navigate({ key: isMerchantCheckIn() ? 'MerchantInfoAuditEdit' : 'MineProfile' })
}

const icon = (Icon: typeof Headset) => <Icon size={w1(22)} color={colors.onMain} strokeWidth={1.7} />

/** The user or his enterprise on a coloured ground; under them his counts, or the switch between enterprises. */
export const MineHeader = section(
  [
    'isBusiness',
    'user',
    'merchantInfo',
    'currentMerchantName',
    'counts',
    'isAhead',
    'openSwitcher',
    'navigate',
  ],
  function MineHeader(data) {
    const { isBusiness, navigate } = data
    const { headimg, name, note } = identityOf(data)
    return (
      <View style={styles.header}>
        <View style={styles.ground}>
          <GradientGround from={isBusiness ? groundColors.business : colors.main} to={groundColors.end} />
          <View style={styles.fade}>
            <GradientGround from={`${colors.page}00`} to={colors.page} />
          </View>
        </View>
        <StatusBarView isWhite />
        <View style={styles.row}>
          <Press guard={0} onPress={() => openIdentity(data)} style={styles.identity}>
            <NetImage
              source={headimg ? toSource(headimg) : null}
              width={w1(56)}
              height={w1(56)}
              borderRadius={w1(12)}
              borderWidth={2}
              borderColor={colors.onMain}
            />
            <View style={styles.texts}>
              <AppText numberOfLines={1} style={styles.name}>
                {name}
              </AppText>
              <AppText fontSize={12} numberOfLines={1} style={styles.note}>
                {note}
              </AppText>
            </View>
          </Press>
          <ImageButton
            image={icon(Headset)}
            accessibilityLabel="客服中心"
            onPress={() => navigate({ key: 'ServiceIndex' })}
          />
          <ImageButton
            image={icon(Settings)}
            accessibilityLabel="设置"
            onPress={() => navigate({ key: 'Setting' })}
          />
        </View>
        {isBusiness ? <MerchantButton data={data} /> : <ShoppingCounts data={data} />}
      </View>
    )
  },
)

const styles = StyleSheet.create({
  header: { paddingHorizontal: w1(16), paddingBottom: w1(8) },
  /** The gradient reaches under the first card. */
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -w1(72) },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: w1(90) },
  row: { flexDirection: 'row', alignItems: 'center' },
  identity: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  texts: { flexShrink: 1, gap: w1(2) },
  name: { maxWidth: w1(200), fontSize: 16, fontWeight: '600', color: colors.onMain },
  note: { maxWidth: w1(200), color: colors.onMain },
})
