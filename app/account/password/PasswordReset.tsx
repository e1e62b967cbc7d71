import type { Answer } from '../../core/call'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'

interface State {
  status: 'content' | 'loading'
  phone: string
  captcha: string
  password: string
  confirm: string
}

/** What resetting the login password and the pay password have in common: a code by text message proves the user. */
export abstract class PasswordReset<P extends object = object> extends BaseScreen<P, State> {
  state: State = { status: 'content', phone: this.startPhone(), captcha: '', password: '', confirm: '' }

  protected abstract startPhone(): string
  /** Why the form cannot be sent; null when it can. */
  protected abstract refusal: () => string | null
  protected abstract send(): Promise<Answer<null>>
  /** The password is set. */
  protected abstract finish(): void

  protected setStatus = (status: State['status']): void => this.setState({ status })

  protected edit = (field: 'captcha' | 'password' | 'confirm') => (text: string) =>
    this.setState({ [field]: text } as Pick<State, typeof field>)

  protected reset = async (): Promise<void> => {
    const refusal = this.refusal()
    if (refusal) return toast(refusal)
    this.setStatus('loading')
    const { success, message } = await this.send()
    if (success) return this.finish()
    this.setStatus('content')
    toast(message)
  }
}
