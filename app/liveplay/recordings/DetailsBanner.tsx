import Heart from 'lucide-react-native/icons/heart'
import Phone from 'lucide-react-native/icons/phone'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { callOneOf, PhoneSheet } from '../../component/dialogs/PhoneSheet'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import type { Enterprise } from '../../core/types/enterprise'
import { phoneListOf } from '../../core/utils/texts'
import { look, roomColors } from '../room/look'
import { RoomButton } from '../room/RoomButton'

interface Props {
  data: Enterprise
  /** Staff have no button to collect their own enterprise. */
  isStaff: boolean
  onHome: () => void
  onCollect: () => void
}

/** The enterprise and its buttons, at the top of its live page. */
export function DetailsBanner({ data, isStaff, onHome, onCollect }: Props) {
  const [isChoosing, setChoosing] = useState(false)
  const phoneList = phoneListOf(data.phone)
  const isCollected = data.isFavorites === 1
  return (
    <View style={[look.row, styles.banner]}>
      <Press onPress={onHome} style={[look.row, styles.enterprise]}>
        <NetImage
          source={{ uri: data.headimg || data.bgUrls?.[0] }}
          width={w1(56)}
          height={w1(56)}
          borderRadius={w1(28)}
          borderWidth={2}
        />
        <View style={look.fill}>
          <AppText numberOfLines={1} style={look.title}>
            {data.name}
          </AppText>
          <AppText numberOfLines={2} style={look.faint}>
            {data.intro}
          </AppText>
        </View>
      </Press>
      {phoneList.length > 0 && (
        <RoomButton
          icon={Phone}
          label="电话"
          size={32}
          ground={roomColors.raised}
          onPress={() => callOneOf(phoneList, () => setChoosing(true))}
        />
      )}
      {!isStaff && (
        <RoomButton
          icon={Heart}
          label={isCollected ? '已收藏' : '收藏'}
          size={32}
          ground={isCollected ? colors.price : roomColors.raised}
          onPressLogin
          onPress={onCollect}
        />
      )}
      <PhoneSheet phoneList={phoneList} visible={isChoosing} onClose={() => setChoosing(false)} />
    </View>
  )
}

const styles = StyleSheet.create({
  banner: { gap: w1(8), padding: w1(16), paddingBottom: w1(24), backgroundColor: roomColors.night },
  enterprise: { flex: 1, gap: w1(12) },
})
