import type { LucideIcon } from 'lucide-react-native'
import MapPin from 'lucide-react-native/icons/map-pin'
import Newspaper from 'lucide-react-native/icons/newspaper'
import Phone from 'lucide-react-native/icons/phone'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import type { ReactNode } from 'react'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PointsMapCard } from '../../../card/chainMap/PointsMapCard'
import { Press } from '../../../component/buttons/Press'
import { callOneOf, PhoneSheet } from '../../../component/dialogs/PhoneSheet'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { HomeRecord } from '../../../core/calls/merchantHome'
import { openView } from '../../../core/routing/open'
import { UNKNOWN } from '../../../core/utils/money'
import { staffRole } from '../../../core/utils/staffRole'
import { phoneListOf } from '../../../core/utils/texts'
import { EliteMembersBlock } from '../blocks/EliteMembersBlock'
import { MerchantHomeHeading } from '../blocks/MerchantHomeHeading'

interface Props {
  record: HomeRecord
  /** How many follow the shop, once that is known. */
  followers?: number
  isFollowed: boolean
  onFollow: () => void
  /** Counts the pulls of the page. */
  pulls: number
  /** The live and member card. */
  children: ReactNode
}

const Opener = ({ icon: Icon, label, onPress }: { icon: LucideIcon; label: string; onPress: () => void }) => (
  <Press onPress={onPress} style={styles.opener}>
    <Icon size={w1(15)} color={colors.main} />
    <AppText style={type.note}>{label}</AppText>
  </Press>
)

/** The name, place and phone of a shop, and the links to its news, goods and stores. */
export function MerchantInfoPanel({ record, followers, isFollowed, onFollow, pulls, children }: Props) {
  const [isChoosing, setChoosing] = useState(false)
  const { merchant: data, mainStoreCode } = record
  const { code, name, addr, lng, lat } = data
  const phoneList = phoneListOf(data.phone)
  const chainCode = data.merchantType === 'mainStore' ? code : mainStoreCode
  const openMap = () => openView('LocationFullScreen', { location: { lng, lat, addr, name } })
  const follow = (
    <View style={styles.follow}>
      <Press onPress={onFollow} onPressLogin style={[styles.button, isFollowed && styles.followed]}>
        <AppText style={[styles.buttonText, isFollowed && styles.followedText]}>
          {isFollowed ? '已关注' : '关注'}
        </AppText>
      </Press>
      <AppText style={styles.count}>{`${followers ?? UNKNOWN}人关注`}</AppText>
    </View>
  )
  return (
    <View style={styles.panel}>
      <MerchantHomeHeading data={data} right={follow}>
        <View style={styles.row}>
          <Press onPress={lng && lat ? openMap : null} style={styles.place}>
            <MapPin size={w1(14)} color={colors.muted} />
            <AppText numberOfLines={2} style={styles.address}>
              {addr || '暂无地址'}
            </AppText>
          </Press>
          {phoneList.length > 0 && (
            <Press
              onPress={() => callOneOf(phoneList, () => setChoosing(true))}
              accessibilityLabel="拨打电话"
              hitSlop={w1(8)}
              style={styles.phone}
            >
              <Phone size={w1(15)} color={colors.main} />
            </Press>
          )}
        </View>
        <View style={styles.row}>
          <Opener
            icon={Newspaper}
            label="企业展示"
            onPress={() => openView('MerchantExhibition', { code })}
          />
          <Opener
            icon={ShoppingBag}
            label="商品列表"
            onPress={() => openView('MerchantEventList', { code, sceneDT: code, scene: 'live' })}
          />
        </View>
      </MerchantHomeHeading>
      {children}
      {chainCode && (
        <View style={styles.chain}>
          <PointsMapCard code={chainCode} pulls={pulls} />
        </View>
      )}
      <EliteMembersBlock data={data} role={staffRole(record.role)} pulls={pulls} />
      <PhoneSheet phoneList={phoneList} visible={isChoosing} onClose={() => setChoosing(false)} />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: w1(12), marginTop: -w1(40), marginBottom: w1(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  follow: { alignItems: 'center', gap: w1(3) },
  button: {
    width: w1(60),
    height: w1(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  followed: { backgroundColor: colors.sunken },
  buttonText: { ...type.note, color: colors.onMain },
  followedText: { color: colors.muted },
  count: { ...type.tiny, color: colors.muted },
  place: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  address: { ...type.note, flex: 1, color: colors.muted },
  phone: { padding: w1(7), borderRadius: radius.pill, backgroundColor: `${colors.main}1A` },
  opener: {
    flex: 1,
    height: w1(34),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(6),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  // `PointsMapCard` has a margin of its own beside the panel's gap.
  chain: { marginBottom: -w1(12) },
})
