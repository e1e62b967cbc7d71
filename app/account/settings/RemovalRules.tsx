import TriangleAlert from 'lucide-react-native/icons/triangle-alert'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { APP_NAME_STRING } from '../../core/appConstants'

const WARNING = '注销不可逆，请谨慎操作'

const RULES = [
  '1.注销后您将无法登录、使用本账号。',
  '2.注销后该账号的个人资料和历史信息（包括但不限于用户名、头像、需求、订单记录、绑定信息等）都将无法找回。',
  `3.注销后该账号已绑定的手机号、微信、微博等关联账号将无法登录至${APP_NAME_STRING}平台，所有关联信息将被清除。`,
]

/** The rules for the removal of an account, and the button to go on. */
export function RemovalRules({ onApply }: { onApply: () => void }) {
  return (
    <>
      <View style={styles.warning}>
        <View style={styles.disc}>
          <TriangleAlert size={w1(40)} color={colors.danger} strokeWidth={1.6} />
        </View>
        <AppText style={styles.warningText}>{WARNING}</AppText>
      </View>
      <View style={styles.card}>
        <AppText style={styles.heading}>注销规则</AppText>
        {RULES.map(rule => (
          <AppText key={rule} style={styles.rule}>
            {rule}
          </AppText>
        ))}
      </View>
      <BigButton label="申请注销" onPress={onApply} />
      <AppText style={styles.foot}>{WARNING}</AppText>
    </>
  )
}

const styles = StyleSheet.create({
  warning: { alignItems: 'center', gap: w1(14), paddingVertical: w1(20) },
  disc: { padding: w1(20), borderRadius: radius.pill, backgroundColor: `${colors.danger}14` },
  warningText: { ...type.title, color: colors.danger },
  card: {
    padding: w1(16),
    gap: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  heading: { ...type.title },
  rule: { ...type.body, lineHeight: 22, color: colors.text },
  foot: { ...type.note, color: colors.hint, textAlign: 'center' },
})
