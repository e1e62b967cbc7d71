import type { RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { WechatIcon } from '../../component/graphics/WechatIcon'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { During } from '../../core/hooks/useLoading'
import { Agreement, type AgreementHandle } from './Agreement'
import { loginWithWechat } from './enterWithWechat'
import type { LoginOptions } from './finishLogin'

interface Props {
  agreement: RefObject<AgreementHandle | null>
  purpose: '登录' | '注册'
  options: LoginOptions
  /** Shows that a request runs. */
  during: During
}

/** The foot of the pages for login and registration by phone: the user agreement, and the login with WeChat. */
export function LoginFoot({ agreement, purpose, options, during }: Props) {
  const enter = () => {
    if (agreement.current?.agreed(purpose)) loginWithWechat(options, during)
  }
  return (
    <>
      <Agreement ref={agreement} />
      <View style={styles.foot}>
        <View style={styles.heading}>
          <View style={styles.line} />
          <AppText style={styles.text}>其他登录方式</AppText>
          <View style={styles.line} />
        </View>
        <Press onPress={enter} accessibilityLabel="微信登录" style={styles.disc}>
          <WechatIcon size={w1(26)} />
        </Press>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  foot: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center', gap: w1(18), paddingTop: w1(32) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  line: { width: w1(48), height: StyleSheet.hairlineWidth, backgroundColor: colors.faint },
  text: { ...type.note, color: colors.hint },
  disc: {
    width: w1(48),
    height: w1(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(24),
    backgroundColor: colors.wechat,
  },
})
