import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { TextButton } from '../../component/buttons/TextButton'
import { fieldLabel } from '../../component/form/Field'
import { Card } from '../../component/form/FormPage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { accountCalls } from '../../core/calls/accounts'
import type { During } from '../../core/hooks/useLoading'
import { service } from '../../core/service'
import { CaptchaField } from '../phone/CaptchaField'

const { personalProfileDeleteCaptcha } = service(accountCalls)

const LENGTH = 6

interface Props {
  phone: string
  captcha: string
  onCaptcha: (captcha: string) => void
  during: During
  onRemove: () => void
  onOther: () => void
}

/** Proves with a text message that the account is the user's. */
export function RemovalByPhone({ phone, captcha, onCaptcha, during, onRemove, onOther }: Props) {
  return (
    <>
      <Card>
        <View style={styles.row}>
          <AppText style={fieldLabel}>注销的账户</AppText>
          <AppText style={styles.phone}>{phone}</AppText>
        </View>
        <CaptchaField
          label="验证码"
          value={captcha}
          onChangeText={onCaptcha}
          placeholder="  请输入验证码"
          maxLength={LENGTH}
          counterKey="register"
          send={() => personalProfileDeleteCaptcha()}
          returnsAfterRefusal
          during={during}
        />
      </Card>
      <BigButton
        label="提交并注销"
        backgroundColor={captcha.length === LENGTH ? colors.main : colors.faint}
        onPress={onRemove}
      />
      <View style={styles.other}>
        <TextButton label="使用微信验证" onPress={onOther} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(56), flexDirection: 'row', alignItems: 'center', paddingHorizontal: w1(16) },
  phone: { ...type.body, color: colors.text, marginLeft: w1(8) },
  other: { alignItems: 'center' },
})
