import Phone from 'lucide-react-native/icons/phone'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { dial } from '../../core/routing/phone'
import type { GoodsEvent } from '../../core/types/goods'
import { checkIsShowEnter, getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'

interface Props {
  data: GoodsEvent
  openMerchantOnPress: () => void
}

/** Who sells the goods. */
export function ProductMerchantBlock({ data, openMerchantOnPress }: Props) {
  const { merchant } = data
  if (!checkIsShowEnter(merchant)) return null
  const [number] = (merchant.phone ?? '').split(',')
  return (
    <View style={styles.row}>
      <Press onPress={openMerchantOnPress} style={styles.merchant}>
        <NetImage
          source={{ uri: getMerchantInfoHeadimg(merchant) }}
          width={w1(40)}
          height={w1(40)}
          borderRadius={w1(20)}
        />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={styles.name}>
            {merchant.name}
          </AppText>
          {Boolean(merchant.intro) && (
            <AppText numberOfLines={2} style={styles.intro}>
              {merchant.intro}
            </AppText>
          )}
        </View>
        <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
      </Press>
      {Boolean(number) && merchant.hiddenPhone === 0 && (
        <Press
          onPress={() => dial(number)}
          accessibilityLabel="拨打电话"
          hitSlop={w1(6)}
          style={styles.phone}
        >
          <Phone size={w1(16)} color={colors.main} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: w1(82),
    marginTop: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(16),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  merchant: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(12), paddingVertical: w1(12) },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: 15, fontWeight: '500', color: colors.title },
  intro: { fontSize: 13, lineHeight: 18, color: colors.muted },
  phone: {
    width: w1(32),
    height: w1(32),
    borderRadius: w1(16),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.mainSoft,
  },
})
