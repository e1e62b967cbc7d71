import { createRef } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../component/buttons/Press'
import { Page } from '../component/layout/Page'
import { PasswordInput, type PasswordInputHandle } from '../component/pay/PasswordInput'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { pins } from '../core/pins'
import { toast } from '../core/toast'
import { BaseScreen } from '../shell/BaseScreen'

export interface PayPasswordSetParams {
  /** Changes the present pay password; without it a first one is set. */
  isChangePsw?: boolean | null
  /** Called after the new one was accepted, just before the page closes. */
  onPress?: () => void
}

type Step = 'verify' | 'choose' | 'repeat'

interface State {
  status: 'content' | 'loading'
  step: Step
}

const LENGTH = 6
const HEADINGS: Record<Step, string> = {
  verify: '验证支付密码',
  choose: '设置新支付密码',
  repeat: '再次输入新密码',
}

const isWellFormed = (pin: string) => {
  if (pin.length !== LENGTH) toast('请输入长度为6位的密码')
  else if (!/^\d+$/.test(pin)) toast('密码必须全部是数字')
  else return true
  return false
}

/** Sets the first pay password or changes the present one. What is typed lives as long as the page. */
export default class PayPasswordSet extends BaseScreen<PayPasswordSetParams, State> {
  state: State = { status: 'content', step: this.params.isChangePsw ? 'verify' : 'choose' }
  private input = createRef<PasswordInputHandle>()
  private present: string | null = null
  private chosen = ''

  componentDidMount() {
    this.listen('resetPayPasswordSucc', this.exitView)
  }

  private go(step: Step) {
    this.input.current?.clearText()
    this.setState({ step, status: 'content' })
  }

  private again(message: string) {
    toast(message)
    this.go(this.state.step)
  }

  private enter = (pin: string) => {
    const { step } = this.state
    if (step === 'verify') return this.verify(pin)
    if (!isWellFormed(pin)) return
    if (step === 'choose') {
      this.chosen = pin
      return this.go('repeat')
    }
    if (pin === this.chosen) this.store()
    else this.again('两次密码输入不一致')
  }

  private verify(pin: string) {
    this.setState({ status: 'loading' })
    pins.personalCheckPin(
      pin,
      (_status, _code, confirmed, message, match) => {
        if (!match) return this.again(message)
        this.setState({ status: 'content' })
        if (!isWellFormed(confirmed)) return
        this.present = confirmed
        this.go('choose')
      },
      (_status, _code, message) => this.again(message),
    )
  }

  private store() {
    this.setState({ status: 'loading' })
    pins.personalSetPin(
      this.present,
      this.chosen,
      (_status, _code, message, stored) => {
        if (!stored) return this.refused(message, 'verify')
        this.setState({ status: 'content' })
        toast(message)
        this.params.onPress?.()
        this.exitView()
      },
      (_status, _code, message) => this.refused(message, 'choose'),
    )
  }

  /** A first pay password is repeated against the same choice; a changed one is chosen anew. */
  private refused(message: string, back: Step) {
    if (!this.params.isChangePsw) return this.again(message)
    if (back === 'verify') this.present = null
    this.chosen = ''
    toast(message)
    this.go(back)
  }

  renderContentView() {
    const { status, step } = this.state
    return (
      <Page
        back={this.getBackView()}
        title="支付设置"
        status={status}
        backgroundColor={colors.surface}
        contentStyle={styles.page}
      >
        <AppText style={styles.heading}>{HEADINGS[step]}</AppText>
        <AppText style={styles.hint}>
          {step === 'verify' ? '请输入当前支付密码验证身份' : '请输入6位数字密码'}
        </AppText>
        <PasswordInput ref={this.input} maxLength={LENGTH} autoFocus onEnd={this.enter} />
        {step === 'verify' && (
          <Press onPress={() => this.openView('MineResetPayPassword')} style={styles.forgotten}>
            <AppText style={styles.link}>忘记密码</AppText>
          </Press>
        )}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: w1(56) },
  heading: { ...type.heading, fontSize: 22, lineHeight: 30 },
  hint: { ...type.body, color: colors.muted, marginTop: w1(8), marginBottom: w1(32) },
  forgotten: { height: w1(44), justifyContent: 'center', marginTop: w1(12) },
  link: { ...type.body, color: colors.main },
})
