import { createRef } from 'react'
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { Press } from '../../component/buttons/Press'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { CrossIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { BUSINESS } from '../../core/config'
import { emit } from '../../core/events'
import { d } from '../../core/state'
import { BaseScreen } from '../../shell/BaseScreen'
import { BusinessAutoRouter, isBusinessRoute } from '../business/BusinessAutoRouter'
import { QuickTile } from './QuickTile'
import { type QuickFunction, type QuickKey, quickFunctionNav } from './quickFunctionNav'

interface Props {
  routerType?: QuickKey
}

/** The dark panel "功能直达" that slides down with shortcuts. Its screen calls `showQuick`. */
export class QuickFunctionPopup extends BaseScreen<object, { visible: boolean }, Props> {
  state = { visible: false }
  private slide = new Animated.Value(0)
  /** Outside the panel: its dialogs stay when the panel has gone. */
  private router = createRef<BusinessAutoRouter>()

  showQuick = () => {
    this.setState({ visible: true })
    Animated.timing(this.slide, {
      toValue: 1,
      duration: 300,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start()
  }

  closeQuick = () => {
    this.setState({ visible: false })
    this.slide.setValue(0)
  }

  private go({ name, params }: QuickFunction) {
    this.closeQuick()
    if (name === 'Main') {
      emit('NavView', { func: 'popToTop' })
      emit('TabJump', { tabName: d.switchMode === BUSINESS ? 'MyBusinessCardList' : 'MainHome' })
    } else if (isBusinessRoute(name)) {
      this.router.current?.nav(name)
    } else {
      this.openView(name, params ?? {})
    }
  }

  private renderPanel() {
    const translateY = this.slide.interpolate({ inputRange: [0, 1], outputRange: [-500, 0] })
    return (
      <Animated.View style={[styles.panel, { opacity: this.slide, transform: [{ translateY }] }]}>
        <StatusBarView isWhite />
        <View style={styles.head}>
          <AppText fontSize={12} style={styles.title}>
            功能直达
          </AppText>
          <Press onPress={this.closeQuick} accessibilityLabel="关闭" style={styles.close}>
            <CrossIcon width={w1(12)} height={w1(12)} strokeWidth={1.5} stroke="#FFFFFF" />
          </Press>
        </View>
        <View style={styles.tiles}>
          {quickFunctionNav.getRouterArray(this.props.routerType).map(row => (
            <QuickTile key={row.text} row={row} onPress={() => this.go(row)} />
          ))}
        </View>
      </Animated.View>
    )
  }

  renderContentView() {
    return (
      <>
        <BusinessAutoRouter ref={this.router} />
        <ModalPopup visible={this.state.visible} backgroundColor="transparent" onClose={this.closeQuick}>
          {/* Keeps taps on the panel from reaching the backdrop. */}
          <Pressable accessible={false} style={styles.top}>
            {this.renderPanel()}
          </Pressable>
        </ModalPopup>
      </>
    )
  }
}

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
  panel: {
    paddingHorizontal: w1(16),
    paddingBottom: w1(20),
    borderBottomLeftRadius: w1(12),
    borderBottomRightRadius: w1(12),
    backgroundColor: '#242424',
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { color: '#FFFFFF' },
  close: { padding: w1(10), marginRight: -w1(10) },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
})
