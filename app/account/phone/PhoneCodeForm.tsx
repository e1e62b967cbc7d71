import { type ReactNode, useRef } from 'react'
import { EntryButton } from '../../component/form/EntryButton'
import { Field } from '../../component/form/Field'
import type { Answer } from '../../core/call'
import { useFields } from '../../core/hooks/useFields'
import type { During } from '../../core/hooks/useLoading'
import { toast } from '../../core/toast'
import { phoneString } from '../../core/utils/texts'
import { CaptchaField, type CaptchaFieldHandle } from './CaptchaField'
import { captchaRefusal } from './phoneRefusal'

interface Props {
  /** Shown before the phone number. */
  lead?: ReactNode
  phoneHint: string
  codeHint?: string
  /** Names the countdown of the text message; see `CaptchaField`. */
  counterKey: string
  send: (phone: string, keyNumber: number) => Promise<Answer<unknown>>
  /** The label of the button. */
  label: string
  /** Receives the digits of the number, the code, and the key number with which the code was asked for. */
  onSubmit: (phone: string, captcha: string, keyNumber: number) => void
  during: During
}

/** Asks for a phone number, and for the code of a text message that proves it to be the user's. */
export function PhoneCodeForm({
  lead,
  phoneHint,
  codeHint,
  counterKey,
  send,
  label,
  onSubmit,
  during,
}: Props) {
  const [{ phone, captcha }, change] = useFields({ phone: '', captcha: '' })
  const field = useRef<CaptchaFieldHandle>(null)

  const submit = () => {
    const typed = { phone: phoneString(phone), captcha: captcha.trim() }
    const refusal = captchaRefusal(typed)
    if (refusal) toast(refusal)
    else onSubmit(typed.phone, typed.captcha, field.current!.keyNumber)
  }

  return (
    <>
      <Field
        lead={lead}
        value={phone}
        // Another number needs a code of its own.
        onChangeText={text => change({ phone: text, captcha: '' })}
        placeholder={phoneHint}
        keyboardType="number-pad"
      />
      <CaptchaField
        ref={field}
        value={captcha}
        onChangeText={text => change({ captcha: text })}
        placeholder={codeHint}
        maxLength={8}
        counterKey={counterKey}
        phone={phone}
        send={send}
        during={during}
        onSubmitEditing={submit}
      />
      <EntryButton label={label} onPress={submit} />
    </>
  )
}
