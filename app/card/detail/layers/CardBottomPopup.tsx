import Contact from 'lucide-react-native/icons/contact'
import Copy from 'lucide-react-native/icons/copy'
import Phone from 'lucide-react-native/icons/phone'
import { Pressable, StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { copyText } from '../../../core/copyText'
import { dial } from '../../../core/routing/phone'
import type { ClerkCard } from '../../../core/types/card'
import { toSource } from '../../../core/utils/mediaAddress'
import { companyOf } from '../cardFacts'
import { AddMail } from '../contacts/saveContact'

/** The ways to reach a card's owner. */
export function CardBottomPopup({
  data,
  isShow,
  onClose,
}: {
  data: ClerkCard
  isShow: boolean
  onClose: () => void
}) {
  const rows = [
    { Icon: Phone, label: '拨打电话', value: data.phone, run: () => dial(data.phone ?? '') },
    { Icon: Copy, label: '复制微信号', value: data.wx, run: () => copyText(data.wx) },
    { Icon: Contact, label: '保存到通讯录', value: data.name, run: () => AddMail(data) },
  ]
  return (
    <BottomPopup visible={isShow} onClose={onClose}>
      <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
        <View style={styles.row}>
          <NetImage source={toSource(data.headimg)} width={w1(44)} height={w1(44)} borderRadius={w1(22)} />
          <View style={styles.fill}>
            <AppText style={type.title}>{`联系人 ${data.name ?? ''}`}</AppText>
            <AppText numberOfLines={1} style={styles.value}>
              {companyOf(data)}
            </AppText>
          </View>
        </View>
        {rows
          .filter(row => row.value)
          .map(({ Icon, label, value, run }) => (
            <Press
              key={label}
              style={styles.row}
              onPress={() => {
                onClose()
                run()
              }}
            >
              <Icon size={w1(20)} color={colors.main} />
              <AppText style={[type.label, styles.fill]}>{label}</AppText>
              <AppText style={styles.value}>{value}</AppText>
            </Press>
          ))}
        <BigButton label="取消" backgroundColor={colors.sunken} textColor={colors.text} onPress={onClose} />
      </Pressable>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    paddingTop: w1(8),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    cursor: 'auto',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    paddingHorizontal: w1(20),
    paddingVertical: w1(14),
  },
  fill: { flex: 1 },
  value: { ...type.body, color: colors.muted },
})
