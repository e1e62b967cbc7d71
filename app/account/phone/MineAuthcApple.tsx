import Apple from 'lucide-react-native/icons/apple'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Answer } from '../../core/call'
import { accountCalls } from '../../core/calls/accounts'
import { useMount } from '../../core/hooks/lifetime'
import { useLoading } from '../../core/hooks/useLoading'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { CertBanner } from '../certification/CertBanner'
import type { AppleEvent } from '../login/appleButton'
import LoginAppleView, { isAppleOffered } from '../login/LoginAppleView'

const { getPersonalBindApple, bindApple, unbindApple } = service(accountCalls)

/** Binds the user's Apple ID to the account, or unbinds it. */
export default gated(function MineAuthcApple() {
  const { status, during } = useLoading()
  const [isBound, setBound] = useState(false)
  const [isLost, setLost] = useState(false)

  const load = async () => {
    const { success, message, data } = await during(getPersonalBindApple())
    setLost(!success)
    setBound(success && Boolean(data))
    if (!success) toast(message)
  }
  useMount(load)

  const change = async (next: boolean, request: Promise<Answer<null>>) => {
    const { success, message } = await during(request)
    if (!success) return toast(message)
    setBound(next)
    toast(next ? '绑定成功' : '已解绑')
  }

  const bind = ({ nativeEvent: { success: identity } }: AppleEvent) => {
    if (identity) change(true, bindApple(identity))
  }

  const unbind = () =>
    AlertDialog('提示', '解绑后将不能再用 Apple ID 登录，是否继续', () => change(false, unbindApple()))

  return (
    <Page
      back
      title="Apple ID 绑定"
      status={isLost && status === 'content' ? 'error' : status}
      onRetry={load}
      backgroundColor={colors.surface}
    >
      <View style={styles.content}>
        <CertBanner icon={Apple} color={colors.black} isDone={isBound} />
        <AppText style={styles.heading}>{isBound ? '已绑定 Apple ID' : '还没有绑定 Apple ID'}</AppText>
        <AppText style={styles.note}>绑定后可以通过 Apple 登录</AppText>
      </View>
      {isBound && (
        <BigButton
          label="解除绑定"
          onPress={unbind}
          backgroundColor={colors.sunken}
          textColor={colors.text}
        />
      )}
      {!isBound && isAppleOffered && (
        <View style={styles.button}>
          <LoginAppleView onClick={bind} />
        </View>
      )}
    </Page>
  )
})

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: w1(17), paddingBottom: w1(24) },
  heading: { ...type.heading, fontWeight: '500', marginTop: w1(32), marginBottom: w1(16) },
  note: { ...type.body, color: colors.muted },
  button: { paddingHorizontal: w1(16) },
})
