import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { EntryPage } from '../../component/form/EntryPage'
import { PayPasswordSheet, type PayPasswordSheetHandle } from '../../component/pay/PayPasswordSheet'
import { gated } from '../../component/states/LoginGate'
import { keepUser } from '../../core/account/keepUser'
import { profile } from '../../core/account/profile'
import { accountCalls } from '../../core/calls/accounts'
import { emit } from '../../core/events'
import { useListen } from '../../core/hooks/lifetime'
import { useUser } from '../../core/hooks/useData'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { pins } from '../../core/pins'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { hiddenString } from '../../core/utils/texts'
import { PhoneCodeForm } from './PhoneCodeForm'

const { phoneChangeCaptcha, changePhone } = service(accountCalls)

/** Gives the account a phone number, or another one. */
export default gated(function MineAuthcPhone() {
  const { exitView } = useScreen()
  const present = useUser()?.phone
  const { status: sending, during } = useLoading()
  const [checking, setChecking] = useState<'loading' | 'content'>('content')
  const status = checking === 'loading' ? checking : sending
  useListen('phoneNoneChange', exitView)
  const password = useRef<PayPasswordSheetHandle>(null)
  const confirmed = useRef<() => void>(undefined)

  /** The number may have been taken although the answer was lost: then the user's record has it. */
  const isTaken = async (phone: string) =>
    phone !== present && (await during(profile())).success && d.user?.phone === phone

  const bind = async (phone: string, captcha: string, keyNumber: number) => {
    const { success, message } = await during(changePhone(phone, keyNumber, captcha))
    if (!success && !(await isTaken(phone))) return toast(message)
    if (d.user) await keepUser({ ...d.user, phone })
    toast('手机认证成功')
    emit('phoneChange')
    exitView()
  }

  /** With a number of his own, whoever finds the client signed in would get the account, and then its money. */
  const submit = async (...typed: Parameters<typeof bind>) => {
    if (status === 'loading') return
    if (!present) return bind(...typed)
    const { success, message, data: hasPin } = await during(pins.personalHavePin())
    if (!success) return toast(message)
    if (!hasPin) return bind(...typed)
    confirmed.current = () => bind(...typed)
    password.current?.touchOnPress()
  }

  return (
    <>
      <EntryPage
        status={status}
        back
        heading={present ? '更换手机号码' : '手机认证'}
        hint={
          present ? `当前手机号 ${hiddenString(present, 3, 4)}` : '认证后可以用手机号登录，并使用全部服务'
        }
      >
        <PhoneCodeForm
          phoneHint={present ? '请输入新手机号' : '请输入手机号'}
          counterKey="phone"
          send={phoneChangeCaptcha}
          label={present ? '更换' : '认证'}
          onSubmit={submit}
          during={during}
        />
        {Boolean(present) && (
          <View style={styles.unbind}>
            <TextButton label="解绑当前手机号" onPress={() => openView('MineAuthcPhoneUnbinding')} />
          </View>
        )}
      </EntryPage>
      <PayPasswordSheet
        ref={password}
        tips="更换手机号码"
        scenesRouteName="MineAuthcPhone"
        onPressSetState={setChecking}
        onPressPswErr={() => undefined}
        onPressCheckPinSuccess={() => confirmed.current?.()}
      />
    </>
  )
})

const styles = StyleSheet.create({ unbind: { alignItems: 'center' } })
