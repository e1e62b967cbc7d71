import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { Field } from '../../component/form/Field'
import { LoginGate } from '../../component/states/LoginGate'
import { accountCalls } from '../../core/calls/accounts'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import { hiddenString, phoneString } from '../../core/utils/texts'
import { BaseScreen } from '../../shell/BaseScreen'
import { CaptchaField } from './CaptchaField'
import { phoneRefusal } from './phoneRefusal'

const { phoneChangeCaptcha, changePhone } = service(accountCalls)

interface State {
  status: 'content' | 'loading'
  phone: string
  captcha: string
}

/** Gives the account a phone number, or another one. */
export default class MineAuthcPhone extends BaseScreen<object, State> {
  state: State = { status: 'content', phone: '', captcha: '' }
  private field = createRef<CaptchaField>()

  componentDidMount() {
    this.listen('phoneNoneChange', this.exitView)
  }

  private setStatus = (status: State['status']) => this.setState({ status })

  private bind = async () => {
    const phone = phoneString(this.state.phone)
    const captcha = this.state.captcha.trim()
    const refusal = phoneRefusal(phone) ?? (captcha ? null : '请输入验证码！')
    if (refusal) return toast(refusal)
    this.setStatus('loading')
    const { success, message } = await changePhone(phone, this.field.current!.keyNumber, captcha)
    this.setStatus('content')
    if (!success) return toast(message)
    if (d.user) await save('user', { ...d.user, phone })
    d.certPhoneStatus = 1
    toast('手机认证成功')
    emit('phoneChange')
    this.exitView()
  }

  private renderPage = () => {
    const { status, phone, captcha } = this.state
    const present = d.user?.phone
    return (
      <EntryPage
        status={status}
        back={this.getBackView()}
        heading={present ? '更换手机号码' : '手机认证'}
        hint={
          present ? `当前手机号 ${hiddenString(present, 3, 4)}` : '认证后可以用手机号登录，并使用全部服务'
        }
      >
        <Field
          value={phone}
          // Another number needs a code of its own.
          onChangeText={text => this.setState({ phone: text, captcha: '' })}
          placeholder={present ? '请输入新手机号' : '请输入手机号'}
          keyboardType="number-pad"
        />
        <CaptchaField
          ref={this.field}
          value={captcha}
          onChangeText={text => this.setState({ captcha: text })}
          maxLength={8}
          counterKey="phone"
          phone={phone}
          send={phoneChangeCaptcha}
          onStatus={this.setStatus}
        />
        <EntryButton label={present ? '更换' : '认证'} onPress={this.bind} />
        {Boolean(present) && (
          <View style={styles.unbind}>
            <TextButton label="解绑当前手机号" onPress={() => this.openView('MineAuthcPhoneUnbinding')} />
          </View>
        )}
      </EntryPage>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}

const styles = StyleSheet.create({ unbind: { alignItems: 'center' } })
