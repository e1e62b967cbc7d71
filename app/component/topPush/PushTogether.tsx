import CircleX from 'lucide-react-native/icons/circle-x'
import { Animated, Easing, ScrollView, StyleSheet, View } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'
import { BaseScreen } from '../../shell/BaseScreen'
import { StatusBarView } from '../bars/StatusBarView'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { newConversations } from './conversations'
import { PushTogetherItem } from './PushTogetherItem'
import { type BannerItem, dealRoute } from './topPushData'

export interface PushTogetherParams {
  data?: BannerItem[]
}

interface State {
  rows: BannerItem[]
}

/** Puts a conversation in the place of its row, or at the end. */
const checkIm = (rows: BannerItem[], record: BannerItem) =>
  rows.some(row => row.userId === record.userId)
    ? rows.map(row => (row.userId === record.userId ? record : row))
    : [...rows, record]

/** The conversations that got messages while the user was away. */
export default class PushTogether extends BaseScreen<PushTogetherParams, State> {
  state: State = { rows: this.params.data ?? [] }
  private presence = new Animated.Value(0)
  private translateY = this.presence.interpolate({ inputRange: [0, 1], outputRange: [-500, 0] })

  componentDidMount() {
    this.listen('IMPushEvent', list => {
      const records = newConversations(list)
      this.setState(({ rows }) => ({ rows: records.reduce(checkIm, rows) }))
    })
    this.slide(1, 400, Easing.out(Easing.cubic))
  }

  private slide(toValue: number, duration: number, easing: (share: number) => number, done?: () => void) {
    Animated.timing(this.presence, { toValue, duration, easing, useNativeDriver }).start(done)
  }

  private close = () => this.slide(0, 200, Easing.in(Easing.cubic), this.exitView)

  private openChat = (item: BannerItem) => {
    const rows = this.state.rows.filter(row => row.userId !== item.userId)
    this.setState({ rows })
    if (!rows.length) this.exitView()
    dealRoute(item)
  }

  renderContentView() {
    return (
      <View style={styles.screen}>
        <StatusBarView />
        <Animated.View
          style={[styles.sliding, { opacity: this.presence, transform: [{ translateY: this.translateY }] }]}
        >
          <AppText style={styles.title}>消息</AppText>
          <ScrollView contentContainerStyle={styles.rows}>
            {this.state.rows.map(item => (
              <PushTogetherItem key={item.userId} item={item} onPress={this.openChat} />
            ))}
          </ScrollView>
        </Animated.View>
        <View style={styles.foot}>
          <Press accessibilityLabel="关闭" hitSlop={12} onPress={this.close}>
            <CircleX size={w1(40)} color={colors.onMain} strokeWidth={1.2} />
          </Press>
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#000000' },
  sliding: { flex: 1 },
  title: { ...type.heading, marginLeft: w1(16), lineHeight: w1(60), color: colors.onMain },
  rows: { gap: w1(10) },
  foot: { height: w1(150), alignItems: 'center', justifyContent: 'center' },
})
