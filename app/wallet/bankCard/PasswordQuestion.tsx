import { View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'

/** The middle of the pay password sheet: what will be done to a bank card. */
export const PasswordQuestion = ({ title }: { title: string }) => (
  <View style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: w1(6) }}>
    <AppText style={{ fontSize: 20 }}>{title}</AppText>
    <AppText style={{ fontSize: 16, color: colors.muted }}>请输入支付密码验证身份</AppText>
  </View>
)
