import type { Answer } from '../../core/call'
import { useFields } from '../../core/hooks/useFields'
import { useLoading } from '../../core/hooks/useLoading'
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
  /** The password is set. The page shows as loading until this has ended too. */
  onDone: () => unknown
}

/** What resetting the login password and the pay password have in common: a code by text message proves the user. */
export const usePasswordReset = ({ phone, refusalOf, send, onDone }: Options) => {
  const { status, during } = useLoading()
  const [form, change] = useFields<Form>({ phone, captcha: '', password: '', confirm: '' })

  const submit = async () => {
    const { success, message } = await send(form)
    if (success) await onDone()
    else toast(message)
  }

  const reset = () => {
    if (status === 'loading') return
    const refusal = refusalOf(form)
    if (refusal) toast(refusal)
    else during(submit())
  }

  return { status, during, form, change, reset }
}
