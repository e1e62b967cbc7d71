import { Component, createRef } from 'react'
import { StyleSheet } from 'react-native'
import { CountdownButton, type CountdownButtonHandle } from '../../component/buttons/CountdownButton'
import { TextButton } from '../../component/buttons/TextButton'
import { Field } from '../../component/form/Field'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import type { Answer } from '../../core/call'
import { toast } from '../../core/toast'
import { phoneString } from '../../core/utils/texts'
import { keyNumber } from './keyNumber'
import { phoneRefusal } from './phoneRefusal'

interface Props {
  value: string
  onChangeText: (captcha: string) => void
  maxLength?: number
  placeholder?: string
  label?: string
  /** Fields with the same key share one countdown. */
  counterKey: string
  /** The number to which the message goes, as typed. Left out where the platform knows it. */
  phone?: string
  send: (phone: string, keyNumber: number) => Promise<Answer<unknown>>
  /** What the user is told; the platform's own message by default. */
  outcome?: (answer: Answer<unknown>) => string
  onStatus: (status: 'loading' | 'content') => void
}

const SECONDS = 60

/** Takes the code of a text message, which its button sends. */
export class CaptchaField extends Component<Props> {
  /** Drawn anew with every message; the check repeats it. */
  keyNumber = 0
  private countdown = createRef<CountdownButtonHandle>()

  private request = async () => {
    const { phone, send, onStatus, outcome = answer => answer.message } = this.props
    const digits = phoneString(phone)
    const refusal = phone === undefined ? null : phoneRefusal(digits)
    if (refusal) return toast(refusal)
    onStatus('loading')
    this.countdown.current?.reset(SECONDS)
    this.keyNumber = keyNumber(4)!
    const answer = await send(digits, this.keyNumber)
    onStatus('content')
    toast(outcome(answer))
  }

  render() {
    const { value, onChangeText, maxLength, placeholder = '请输入验证码', label, counterKey } = this.props
    return (
      <Field
        label={label}
        value={value}
        onChangeText={onChangeText}
        maxLength={maxLength}
        placeholder={placeholder}
        keyboardType="number-pad"
        autoComplete="one-time-code"
      >
        <CountdownButton ref={this.countdown} counterKey={counterKey}>
          <TextButton label="获取验证码" margin={0} labelStyle={styles.link} onPress={this.request} />
        </CountdownButton>
      </Field>
    )
  }
}

const styles = StyleSheet.create({
  link: { color: colors.main, fontWeight: '500', paddingVertical: w1(10), paddingLeft: w1(12) },
})
