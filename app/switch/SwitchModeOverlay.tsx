import { useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors } from '../component/theme'
import { BUSINESS, SHOPPING } from '../core/config'
import { ask } from '../core/dialog'
import { emit } from '../core/events'
import { useListen, useMount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { switchMode } from '../core/messageCenter/msgTipsCenter'
import { popHomeTab } from '../core/routing/leaveTo'
import { d, save } from '../core/state'
import { configureStore, switchModeAction } from '../core/store'
import { ModePicture } from './ModePicture'

export const switchModeTexts = {
  ENTER_SHOPPING_TEXT: '正在进入购物环境',
  ENTER_BUSINESS_TEXT: '正在进入经营环境',
}

/** How long the cover stays: the tabs of the new mode are drawn behind it. */
const COVERED = 2000

/** Covers the screen while the client changes its mode, and carries the change out. */
export function SwitchModeOverlay() {
  const { after } = useScreen()
  /** The mode being entered; empty while nothing changes. */
  const [entering, setEntering] = useState('')
  const isNoticeOpen = useRef(false)

  // Once the cover stands, the tabs change behind it.
  useLayoutEffect(() => {
    if (!entering) return
    configureStore().dispatch(switchModeAction(entering))
    popHomeTab()
    d.switchMode = entering
    save('switchMode', entering)
    switchMode()
    after(COVERED, () => {
      setEntering('')
      emit('switchModeCompleteEvent', { modeName: entering })
    })
  }, [entering, after])

  const change = (mode: string) => setEntering(now => now || mode)
  useListen('switchModeEvent', ({ modeName }) => change(modeName))

  /** Whoever belongs to no enterprise any more goes back to shopping. */
  const leaveLostBusiness = () => {
    const isLost = d.switchMode === BUSINESS && d.user && !d.user.merchants?.length
    if (!isLost || isNoticeOpen.current) return
    isNoticeOpen.current = true
    ask({
      title: '切换到购物环境',
      description: '您已不是企业或合伙人身份，点击确认切换到购物环境',
      buttons: [
        {
          label: '确认',
          onPress: () => {
            isNoticeOpen.current = false
            change(SHOPPING)
          },
        },
      ],
    })
  }
  useListen('user', leaveLostBusiness)
  useMount(() => after(3000, leaveLostBusiness))

  if (!entering) return null
  const { ENTER_BUSINESS_TEXT, ENTER_SHOPPING_TEXT } = switchModeTexts
  return (
    <View style={styles.cover}>
      <View style={styles.above} />
      <ModePicture isBusiness={entering === BUSINESS} />
      <AppText trim={false} fontSize={30} style={styles.title}>
        {'汀岚无限  精彩人生'}
      </AppText>
      <AppText fontSize={16} style={styles.text}>
        {entering === BUSINESS ? ENTER_BUSINESS_TEXT : ENTER_SHOPPING_TEXT}
      </AppText>
      <View style={styles.below} />
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    alignItems: 'center',
    backgroundColor: colors.surface,
  },
  above: { flex: 2 },
  below: { flex: 3 },
  title: { marginTop: w1(35), fontWeight: '500', color: colors.title },
  text: { marginTop: w1(12), color: colors.hint },
})
