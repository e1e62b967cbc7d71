import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../component/buttons/Press'
import { Page } from '../component/layout/Page'
import { PasswordInput, type PasswordInputHandle } from '../component/pay/PasswordInput'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { useListen } from '../core/hooks/lifetime'
import { useLoading } from '../core/hooks/useLoading'
import { useScreen } from '../core/hooks/useScreen'
import { pins } from '../core/pins'
import { openView } from '../core/routing/open'
import { toast } from '../core/toast'

export interface PayPasswordSetParams {
  /** Changes the present pay password; without it a first one is set. */
  isChangePsw?: boolean | null
  /** Called just before the page closes. */
  onSaved?: () => void
}

type Step = 'verify' | 'choose' | 'repeat'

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

/** Sets the first pay password or changes the present one. What is typed is kept nowhere but in this component. */
export default function PayPasswordSet({ isChangePsw, onSaved }: PayPasswordSetParams) {
  const { exitView } = useScreen()
  const { status, during } = useLoading()
  const [step, setStep] = useState<Step>(isChangePsw ? 'verify' : 'choose')
  const input = useRef<PasswordInputHandle>(null)
  const present = useRef<string | null>(null)
  const chosen = useRef('')
  useListen('resetPayPasswordSucc', exitView)

  const go = (next: Step) => {
    input.current?.clearText()
    setStep(next)
  }

  const repeatStep = (message: string) => {
    toast(message)
    go(step)
  }

  const verify = async (pin: string) => {
    const { success, message, data: isRight } = await during(pins.personalCheckPin(pin))
    if (!success || !isRight) return repeatStep(message)
    if (!isWellFormed(pin)) return
    present.current = pin
    go('choose')
  }

  /** After a refusal a first pay password is only repeated; a changed one is chosen anew. */
  const refuse = (message: string, back: Step) => {
    if (!isChangePsw) return repeatStep(message)
    if (back === 'verify') present.current = null
    chosen.current = ''
    toast(message)
    go(back)
  }

  const store = async () => {
    const request = pins.personalSetPin(present.current, chosen.current)
    const { success, message, data: isStored } = await during(request)
    if (!success) return refuse(message, 'choose')
    if (!isStored) return refuse(message, 'verify')
    toast(message)
    onSaved?.()
    exitView()
  }

  const enter = (pin: string) => {
    if (step === 'verify') return verify(pin)
    if (!isWellFormed(pin)) return
    if (step === 'choose') {
      chosen.current = pin
      return go('repeat')
    }
    if (pin === chosen.current) store()
    else repeatStep('两次密码输入不一致')
  }

  return (
    <Page back title="支付设置" status={status} backgroundColor={colors.surface} contentStyle={styles.page}>
      <AppText style={styles.heading}>{HEADINGS[step]}</AppText>
      <AppText style={styles.hint}>
        {step === 'verify' ? '请输入当前支付密码验证身份' : '请输入6位数字密码'}
      </AppText>
      <PasswordInput ref={input} maxLength={LENGTH} autoFocus onEnd={enter} />
      {step === 'verify' && (
        <Press onPress={() => openView('MineResetPayPassword')} style={styles.forgotten}>
          <AppText style={styles.link}>忘记密码</AppText>
        </Press>
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: w1(56) },
  heading: { ...type.heading, fontSize: 22, lineHeight: 30 },
  hint: { ...type.body, color: colors.muted, marginTop: w1(8), marginBottom: w1(32) },
  forgotten: { height: w1(44), justifyContent: 'center', marginTop: w1(12) },
  link: { ...type.body, color: colors.main },
})
