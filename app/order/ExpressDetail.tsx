import { StyleSheet, View } from 'react-native'
import { NavBar } from '../component/bars/NavBar'
import { ScrollContainer } from '../component/layout/ScrollContainer'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { SkeletonRows } from '../component/states/Skeleton'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import type { ExpressTrace } from '../core/calls/orders'
import { copyText } from '../core/copyText'
import { orders } from '../core/orders'
import { timeChangeDateWithHour } from '../core/utils/dates'
import { BaseScreen } from '../shell/BaseScreen'
import { CardButton } from './blocks/CardButton'
import { DetailCard } from './blocks/DetailCard'

const states: Record<ExpressTrace['status'], string> = {
  sent: '待揽收',
  travelling: '运输中',
  delivering: '派送中',
  received: '已签收',
}

interface State {
  trace: ExpressTrace | null
  isLoading: boolean
}

/** The way of a parcel. */
export default class ExpressDetail extends BaseScreen<{ expressCode: string }, State> {
  state: State = { trace: null, isLoading: true }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    this.setState({ isLoading: true })
    const { data: trace } = await orders.express_trace(this.params.expressCode ?? '')
    this.setState({ trace, isLoading: false })
  }

  private content() {
    const { trace, isLoading } = this.state
    if (isLoading) return <SkeletonRows picture={w1(10)} />
    if (!trace?.list.length) return <EmptyView noticeString="暂无物流信息，点击刷新" callBack={this.load} />
    return (
      <DetailCard title={states[trace.status]}>
        {trace.list.map(({ time, description }, i) => (
          <View key={time} style={styles.stop}>
            {i < trace.list.length - 1 && <View style={styles.way} />}
            <View style={[styles.dot, i === 0 && styles.latest]} />
            <View style={styles.texts}>
              <AppText style={[styles.text, i === 0 && styles.now]}>{description}</AppText>
              <AppText style={styles.time}>{timeChangeDateWithHour(time)}</AppText>
            </View>
          </View>
        ))}
      </DetailCard>
    )
  }

  renderContentView() {
    const { expressCode = '' } = this.params
    return (
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView()} titleView="物流详情" />
        <ScrollContainer contentContainerStyle={styles.cards}>
          <DetailCard row>
            <AppText style={styles.label}>物流单号</AppText>
            <AppText numberOfLines={1} style={styles.number}>
              {expressCode}
            </AppText>
            {Boolean(expressCode) && <CardButton text="复制" onPress={() => copyText(expressCode)} />}
          </DetailCard>
          {this.content()}
        </ScrollContainer>
      </View>
    )
  }
}

const DOT = w1(10)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  cards: { gap: w1(12), paddingVertical: w1(12) },
  label: { ...type.body, color: colors.muted },
  number: { ...type.strong, flex: 1 },
  stop: { flexDirection: 'row', gap: w1(12) },
  way: {
    position: 'absolute',
    top: w1(12),
    bottom: -w1(16),
    left: DOT / 2 - 0.5,
    width: 1,
    backgroundColor: '#DDE1E6',
  },
  dot: { width: DOT, height: DOT, marginTop: w1(5), borderRadius: DOT / 2, backgroundColor: '#CBD0D6' },
  latest: { backgroundColor: colors.main },
  texts: { flex: 1, gap: w1(3), paddingBottom: w1(6) },
  text: { ...type.body, color: colors.muted },
  now: { fontWeight: '600', color: colors.title },
  time: { ...type.note, color: colors.hint },
})
