import { StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { wechatStandInCalls } from '../core/calls/wechat'
import { service } from '../core/service'
import { toast } from '../core/toast'
import type { WechatAnswer, WechatSending } from '../core/types/wechat'
import { WechatMessageView } from './WechatMessageView'
import { WechatSheet } from './WechatSheet'

const LEFT = { errCode: -2 }

const { share } = service({ share: wechatStandInCalls.share })

interface Props {
  sending: WechatSending
  onAnswer: (answer: WechatAnswer) => void
}

/** Shows what goes out as WeChat would, and lets people send it or leave. */
export function WechatSendSheet({ sending: { scene, message }, onAnswer }: Props) {
  const isChat = scene === 'session'
  const send = async () => {
    const { success, message: reason } = await share(scene, message)
    if (!success) toast(reason)
    onAnswer(success ? { errCode: 0 } : LEFT)
  }
  return (
    <WechatSheet
      about={isChat ? '发送给朋友' : '发表到朋友圈'}
      no="取消"
      yes="发送"
      onNo={() => onAnswer(LEFT)}
      onYes={send}
    >
      <View style={[styles.ground, isChat && styles.chat]}>
        <WechatMessageView scene={scene} message={message} />
      </View>
    </WechatSheet>
  )
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center', marginTop: w1(16), paddingVertical: w1(20) },
  chat: { backgroundColor: colors.line },
})
