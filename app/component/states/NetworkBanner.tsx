import CircleAlert from 'lucide-react-native/icons/circle-alert'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useMount } from '../../core/hooks/lifetime'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { loginIm } from '../../core/im'
import { isConnected, watchNetwork } from '../../core/native/network'
import { openSetting } from '../../core/permissionPrompt'
import { AlertDialog } from '../../core/utils/alerts'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

const bannerColor = '#FADADD'

/** The notice that the phone has no network. A tap leads to the phone's settings. */
export function NetworkBanner() {
  const [isOffline, setOffline] = useState(false)

  const look = async () => {
    const offline = !(await isConnected())
    setOffline(offline)
    return offline
  }
  useMount(look)

  const follow = useEffectEvent((connected: boolean) => {
    setOffline(!connected)
    // Signing in to the messenger again loads the messages that came meanwhile.
    if (connected && isOffline) loginIm()
  })
  useEffect(() => watchNetwork(connected => follow(connected)), [])

  const press = async () => {
    if (await look()) AlertDialog('提示', '网络不可用，打开设置请检查网络状态！', openSetting)
  }

  if (!isOffline) return null
  return (
    <Press onPress={press} style={styles.banner}>
      <CircleAlert size={w1(20)} color={colors.danger} />
      <AppText numberOfLines={1} style={styles.text}>
        当前网络不可用，请检查你的网络设置
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    width: '100%',
    height: w1(36),
    backgroundColor: bannerColor,
  },
  text: { fontSize: 12, color: colors.title },
})
