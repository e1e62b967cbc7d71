import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { wechatLoginParams } from '../../core/account/wechatLogin'
import type { Answer } from '../../core/call'
import { type WechatBinding, wechatBindingCalls } from '../../core/calls/wechatBinding'
import { useMount } from '../../core/hooks/lifetime'
import { useLoading } from '../../core/hooks/useLoading'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { askWechat } from '../login/askWechat'
import { CertBanner } from './CertBanner'
import { WechatMark } from './WechatMark'

const { getPersonalBindWechat, bindWechat, unbindWechat } = service(wechatBindingCalls)

/** The WeChat account with which the user signs in. */
export default gated(function MineAuthcWechat() {
  const { status, during } = useLoading()
  const [binding, setBinding] = useState<WechatBinding | null>(null)
  const [isLost, setLost] = useState(false)

  const load = async () => {
    const answer = await getPersonalBindWechat()
    setLost(!answer.success)
    return answer
  }
  /** Shows what the request answers as the present binding. */
  const keep = async (request: Promise<Answer<WechatBinding | null>>) => {
    const { success, message, data } = await during(request)
    if (success) setBinding(data)
    else toast(message)
  }
  const reload = () => keep(load())
  useMount(reload)

  const bind = async () => {
    const request = await wechatLoginParams()
    if (!request.success) return toast(request.message)
    const code = await askWechat(request.data)
    if (code) keep(bindWechat({ code }).then(answer => (answer.success ? load() : answer)))
  }

  const askUnbind = () =>
    AlertDialog('提示', '解除绑定后，将不能再用该微信登录。', () => keep(unbindWechat()), null, '解除绑定')

  return (
    <Page
      back
      title="微信绑定"
      status={isLost && status === 'content' ? 'error' : status}
      onRetry={reload}
      backgroundColor={colors.surface}
    >
      <View style={styles.content}>
        <CertBanner icon={WechatMark} color={colors.wechat} isDone={Boolean(binding)} />
        <AppText style={styles.heading}>{binding ? '已绑定的微信' : '还没有绑定微信'}</AppText>
        {binding ? (
          <View style={styles.account}>
            <NetImage
              source={{ uri: binding.headimg }}
              width={w1(32)}
              height={w1(32)}
              borderRadius={w1(16)}
            />
            <AppText style={styles.name}>{binding.nickname}</AppText>
          </View>
        ) : (
          <AppText style={styles.note}>绑定后可以用微信一键登录</AppText>
        )}
      </View>
      {binding ? (
        <BigButton
          key="unbind"
          label="解除绑定"
          onPress={askUnbind}
          backgroundColor={colors.sunken}
          textColor={colors.text}
        />
      ) : (
        <BigButton key="bind" label="绑定微信" onPress={bind} backgroundColor={colors.wechat} />
      )}
    </Page>
  )
})

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: w1(17), paddingBottom: w1(24) },
  heading: {
    ...type.heading,
    fontWeight: '500',
    marginTop: w1(32),
    marginBottom: w1(16),
    color: colors.title,
  },
  account: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.label, color: colors.text },
  note: { ...type.body, color: colors.muted },
})
