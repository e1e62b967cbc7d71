import { Pressable, StyleSheet, View } from 'react-native'
import { TextButton } from '../component/buttons/TextButton'
import { BottomPopup } from '../component/dialogs/BottomPopup'
import { SheetScroll } from '../component/layout/SheetScroll'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import type { ContactForm } from '../core/contactsStandIn'

export function ContactSheet({ contact, kept, answer }: ContactForm) {
  const fields = {
    姓名: contact.displayName,
    公司: contact.company,
    手机: contact.phoneNumbers[0]?.number,
    邮箱: contact.emailAddresses?.[0]?.email,
  }
  return (
    <BottomPopup visible onClose={() => answer(false)}>
      <Pressable accessible={false} tabIndex={-1} testID="contacts" style={styles.sheet}>
        <View style={styles.row}>
          <TextButton label="取消" margin={0} onPress={() => answer(false)} />
          <AppText style={type.title}>模拟通讯录 · 新建联系人</AppText>
          <TextButton
            label="保存"
            margin={0}
            labelStyle={{ color: colors.main }}
            onPress={() => answer(true)}
          />
        </View>
        {Object.entries(fields).map(([label, value]) => (
          <View key={label} style={styles.row}>
            <AppText style={styles.grey}>{label}</AppText>
            <AppText style={type.label}>{value}</AppText>
          </View>
        ))}
        <AppText style={styles.grey}>{`已有联系人（${kept.length}）`}</AppText>
        <SheetScroll style={{ maxHeight: w1(140) }}>
          {kept.map(one => (
            <AppText
              key={one.id}
              style={type.body}
            >{`${one.displayName ?? one.familyName} ${one.phoneNumbers.map(({ number }) => number).join('、')}`}</AppText>
          ))}
        </SheetScroll>
      </Pressable>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    gap: w1(14),
    padding: w1(20),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    cursor: 'auto',
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  grey: { ...type.body, color: colors.muted },
})
