import { type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { CountdownButton, type CountdownButtonHandle } from '../../component/buttons/CountdownButton'
import { TextButton } from '../../component/buttons/TextButton'
import { Field } from '../../component/form/Field'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { isLost } from '../../core/answer'
import type { Answer } from '../../core/call'
import { useChange } from '../../core/hooks/lifetime'
import type { During } from '../../core/hooks/useLoading'
import { toast } from '../../core/toast'
import { phoneString } from '../../core/utils/texts'
import { keyNumber } from './keyNumber'
import { phoneRefusal } from './phoneRefusal'

interface Props {
  ref?: Ref<CaptchaFieldHandle>
  value: string
  onChangeText: (captcha: string) => void
  maxLength?: number
  placeholder?: string
  label?: string
  /** Fields with the same key share one countdown. */
  counterKey: string
  /** The phone number as typed. Left out where the platform knows the number. */
  phone?: string
  send: (phone: string, keyNumber: number) => Promise<Answer<unknown>>
  /** What the user is told; the platform's own message by default. */
  outcome?: (answer: Answer<unknown>) => string
  /** A refusal has nothing to do with the number: the button returns at once, because no message is on its way. */
  returnsAfterRefusal?: boolean
  /** Shows that the message is being asked for. */
  during: During
  /** Enter, where this is the last field of the form. */
  onSubmitEditing?: () => void
}

const SECONDS = 60

export interface CaptchaFieldHandle {
  /** A random number sent with every request for a message. The call that checks the code has to repeat it. */
  readonly keyNumber: number
}

/** The input for the code of a text message, with the button that sends the message. */
export function CaptchaField({
  ref,
  value,
  onChangeText,
  maxLength,
  placeholder = '请输入验证码',
  label,
  counterKey,
  phone,
  send,
  outcome = answer => answer.message,
  returnsAfterRefusal,
  during,
  onSubmitEditing,
}: Props) {
  const sent = useRef(0)
  const countdown = useRef<CountdownButtonHandle>(null)
  const isRefused = useRef(false)
  useImperativeHandle(ref, () => ({
    get keyNumber() {
      return sent.current
    },
  }))

  const request = async () => {
    const digits = phoneString(phone)
    const refusal = phone === undefined ? null : phoneRefusal(digits)
    if (refusal) return toast(refusal)
    countdown.current?.reset(SECONDS)
    sent.current = keyNumber(4)!
    const answer = await during(send(digits, sent.current))
    isRefused.current = !answer.success && !isLost(answer)
    if (isRefused.current && returnsAfterRefusal) countdown.current?.reset(0)
    toast(outcome(answer))
  }
  // Nobody has got a message yet: a corrected number need not wait.
  useChange(phone, () => isRefused.current && countdown.current?.reset(0))

  return (
    <Field
      label={label}
      value={value}
      onChangeText={onChangeText}
      maxLength={maxLength}
      placeholder={placeholder}
      keyboardType="number-pad"
      autoComplete="one-time-code"
      onSubmitEditing={onSubmitEditing}
    >
      <CountdownButton ref={countdown} counterKey={counterKey}>
        <TextButton label="获取验证码" margin={0} labelStyle={styles.link} onPress={request} />
      </CountdownButton>
    </Field>
  )
}

const styles = StyleSheet.create({
  link: { color: colors.main, fontWeight: '500', paddingVertical: w1(10), paddingLeft: w1(12) },
})
