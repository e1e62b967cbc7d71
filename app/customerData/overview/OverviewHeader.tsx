import Phone from 'lucide-react-native/icons/phone'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { dial } from '../../core/routing/phone'
import { format } from '../../core/utils/dates'
import { phoneListOf } from '../../core/utils/texts'
import { look, radarColors } from '../frame/look'
import { shortPhone } from '../rules'

interface Props {
  picture?: string
  name?: string
  phone?: string
  address?: string
  badge?: ReactNode
  loginTime?: number
}

/** The person or store that an overview is about, in white on the radar's picture. */
export function OverviewHeader({ picture, name, phone, address, badge, loginTime = 0 }: Props) {
  return (
    <View style={styles.header}>
      <Portrait address={picture} size={60} round />
      <View style={styles.texts}>
        <View style={look.row}>
          <AppText numberOfLines={2} style={styles.name}>
            {name}
          </AppText>
          {Boolean(phone) && (
            <Press hitSlop={12} onPress={() => dial(phoneListOf(phone)[0])} style={styles.phone}>
              <Phone size={w1(13)} color={colors.onMain} />
              <AppText style={look.onPicture}>{shortPhone(phone)}</AppText>
            </Press>
          )}
        </View>
        <View style={look.row}>
          {Boolean(address) && (
            <AppText numberOfLines={2} style={styles.address}>
              {address}
            </AppText>
          )}
          {badge && <View style={styles.badge}>{badge}</View>}
        </View>
        {loginTime > 0 && (
          <AppText
            style={look.onPicture}
          >{`最新访问时间：${format(loginTime, 'YYYY-MM-DD HH:mm:ss')}`}</AppText>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { ...look.row, gap: w1(12), paddingHorizontal: w1(6), paddingBottom: w1(18) },
  texts: { flex: 1, gap: w1(4) },
  name: { ...type.title, flexShrink: 1, color: colors.onMain },
  phone: { ...look.row, gap: w1(4) },
  address: { ...look.onPicture, flexShrink: 1 },
  badge: { borderWidth: 1, borderColor: radarColors.badgeLine, borderRadius: 99 },
})
