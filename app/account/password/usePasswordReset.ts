import { useState } from 'react'
import type { Answer } from '../../core/call'
import { useFields } from '../../core/hooks/useFields'
import { toast } from '../../core/toast'

interface Form {
  phone: string
  captcha: string
  password: string
  confirm: string
}

interface Options {
  /** The number that the form begins with. */
  phone: string
  /** Why the form cannot be sent; null when it can. */
  refusalOf: (form: Form) => string | null
  send: (form: Form) => Promise<Answer<null>>
  /** The password is set. */
  onDone: () => void
}

/** What resetting the login password and the pay password have in common: a code by text message proves the user. */
export const usePasswordReset = ({ phone, refusalOf, send, onDone }: Options) => {
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [form, change] = useFields<Form>({ phone, captcha: '', password: '', confirm: '' })

  const reset = async () => {
    const refusal = refusalOf(form)
    if (refusal) return toast(refusal)
    setStatus('loading')
    const { success, message } = await send(form)
    if (success) return onDone()
    setStatus('content')
    toast(message)
  }

  return { status, setStatus, form, change, reset }
}
