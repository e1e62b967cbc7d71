import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { Press } from '../../component/buttons/Press'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { CrossIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { BUSINESS } from '../../core/config'
import { popHomeTab } from '../../core/routing/leaveTo'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { BusinessAutoRouter } from '../business/BusinessAutoRouter'
import { type BusinessRouter, isBusinessRoute } from '../business/BusinessRouter'
import { QuickTile } from './QuickTile'
import { type QuickFunction, type QuickKey, quickFunctionNav } from './quickFunctionNav'

const panelColor = '#242424'

export interface QuickFunctionPopupHandle {
  showQuick(): void
  closeQuick(): void
}

interface Props {
  ref?: Ref<QuickFunctionPopupHandle>
  routerType?: QuickKey
}

/** The dark panel "功能直达" that slides down with shortcuts. Its screen calls `showQuick`. */
export function QuickFunctionPopup({ ref, routerType }: Props) {
  const [isOpen, setOpen] = useState(false)
  const [slide] = useState(() => new Animated.Value(0))
  /** Mounted outside of the panel, so that its dialogs stay when the panel closes. */
  const router = useRef<BusinessRouter>(null)

  const closeQuick = () => {
    setOpen(false)
    slide.setValue(0)
  }
  useImperativeHandle(ref, () => ({
    showQuick() {
      setOpen(true)
      const easing = Easing.out(Easing.cubic)
      Animated.timing(slide, { toValue: 1, duration: 300, easing, useNativeDriver: true }).start()
    },
    closeQuick,
  }))

  const go = ({ name, params }: QuickFunction) => {
    closeQuick()
    if (name === 'Main') {
      popHomeTab(d.switchMode === BUSINESS ? 'MyBusinessCardList' : 'MainHome')
    } else if (isBusinessRoute(name)) {
      router.current?.nav(name)
    } else {
      openView(name, params ?? {})
    }
  }

  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [-500, 0] })
  return (
    <>
      <BusinessAutoRouter ref={router} />
      <ModalPopup visible={isOpen} backgroundColor="transparent" onClose={closeQuick}>
        {/* Keeps taps on the panel from reaching the backdrop. */}
        <Pressable accessible={false} tabIndex={-1} style={styles.top}>
          <Animated.View style={[styles.panel, { opacity: slide, transform: [{ translateY }] }]}>
            <StatusBarView isWhite />
            <View style={styles.head}>
              <AppText fontSize={12} style={styles.title}>
                功能直达
              </AppText>
              <Press onPress={closeQuick} accessibilityLabel="关闭" style={styles.close}>
                <CrossIcon width={w1(12)} height={w1(12)} strokeWidth={1.5} stroke={colors.onMain} />
              </Press>
            </View>
            <View style={styles.tiles}>
              {quickFunctionNav.getRouterArray(routerType).map(row => (
                <QuickTile key={row.text} row={row} onPress={() => go(row)} />
              ))}
            </View>
          </Animated.View>
        </Pressable>
      </ModalPopup>
    </>
  )
}

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
  panel: {
    paddingHorizontal: w1(16),
    paddingBottom: w1(20),
    borderBottomLeftRadius: w1(12),
    borderBottomRightRadius: w1(12),
    backgroundColor: panelColor,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { color: colors.onMain },
  close: { padding: w1(10), marginRight: -w1(10) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
})
