import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Plus from 'lucide-react-native/icons/plus'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { BackKey } from '../../../component/dialogs/BackKey'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { toSource } from '../../../core/utils/mediaAddress'
import { look } from '../../look'
import { advertPictures } from '../advertPictures'
import type { StaffingAd } from '../calls'
import { applyTo } from './applyTo'

interface Props {
  advert: StaffingAd
  /** The button that applies lies over the tile. */
  isOpen: boolean
  onToggle: () => void
}

const WIDTH = w1(167)

export function RecruitAdTile({ advert, isOpen, onToggle }: Props) {
  const apply = () => {
    onToggle()
    applyTo(advert)
  }

  return (
    <View style={styles.tile}>
      <Press activeOpacity={0.9} onPress={() => openView('TeamRecruitDynamicDetail', { data: advert })}>
        <NetImage source={toSource(advertPictures(advert)[0])} width={WIDTH} height={w1(226)} />
        <View style={styles.texts}>
          <View style={look.row}>
            <NetImage
              source={toSource(advert.merchant?.bgUrls?.[0])}
              width={w1(18)}
              height={w1(18)}
              borderRadius={w1(9)}
            />
            <AppText numberOfLines={1} style={[type.strong, look.fill]}>
              {advert.merchantName}
            </AppText>
          </View>
          <AppText numberOfLines={2} style={styles.description}>
            {advert.description}
          </AppText>
          <AppText style={look.note}>{`总销售${advert.orderSum ?? 0}单`}</AppText>
        </View>
      </Press>
      <Press guard={0} onPress={onToggle} accessibilityLabel="更多" style={styles.more}>
        <Ellipsis size={w1(18)} color={colors.muted} />
      </Press>
      {isOpen && (
        <View style={styles.overlay}>
          <BackKey onPress={onToggle} />
          <Press guard={0} onPress={onToggle} accessibilityLabel="关闭" style={StyleSheet.absoluteFill} />
          <Press onPressLogin onPress={apply} style={[look.row, styles.pill]}>
            <Plus size={w1(14)} color={colors.title} />
            <AppText style={type.body}>事业合伙人</AppText>
          </Press>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: {
    width: WIDTH,
    alignSelf: 'center',
    marginTop: w1(10),
    overflow: 'hidden',
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  texts: { gap: w1(6), padding: w1(10) },
  description: { ...type.note, height: 32, color: colors.text },
  more: { position: 'absolute', right: 0, bottom: 0, padding: w1(9) },
  overlay: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.mask,
  },
  pill: {
    paddingHorizontal: w1(16),
    paddingVertical: w1(8),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
})
