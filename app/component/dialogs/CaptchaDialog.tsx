import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { keyboard } from '../../core/native/keyboard'
import { AppTextInput } from '../inputs/AppTextInput'
import { w1 } from '../screenScale'
import { colors, radius } from '../theme'
import { DialogCard, DialogText } from './DialogCard'
import { InputPopup } from './InputPopup'

const veilColor = '#2F2F2FAA'

interface Props {
  isShow: boolean
  /** Receives the typed code. */
  onConfirm: (code: string) => void
  /** Called to hide the dialog. */
  close: () => void
}

/** Asks for the code of a text message. It keeps the typed code while it is mounted. */
export function CaptchaDialog({ isShow, onConfirm, close }: Props) {
  const [verificationCode, setCode] = useState('')
  return (
    <InputPopup visible={isShow} onClose={close} backgroundColor={veilColor}>
      <DialogCard
        title="请输入验证码"
        mainFirst
        buttons={[
          { label: '确定', onPress: () => onConfirm(verificationCode) },
          { label: '取消', onPress: close },
        ]}
      >
        <DialogText color={colors.muted}>验证码已通过短信形式发送至您的手机，请耐心等待</DialogText>
        <AppTextInput
          // On a phone the keyboard would cover what the dialog says.
          autoFocus={keyboard.isOnDesk()}
          value={verificationCode}
          onChangeText={setCode}
          placeholder="请填写验证码"
          keyboardType="numeric"
          autoComplete="one-time-code"
          style={styles.input}
        />
      </DialogCard>
    </InputPopup>
  )
}

const styles = StyleSheet.create({
  input: {
    height: w1(44),
    marginTop: w1(4),
    paddingHorizontal: w1(12),
    borderWidth: 1,
    borderRadius: radius.control,
    borderColor: colors.line,
    fontSize: 16,
    textAlign: 'center',
  },
})
