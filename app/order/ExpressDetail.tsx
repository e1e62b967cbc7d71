import { StyleSheet, View } from 'react-native'
import { BackButton } from '../component/bars/BackButton'
import { NavBar } from '../component/bars/NavBar'
import { ScrollContainer } from '../component/layout/ScrollContainer'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { SkeletonRows } from '../component/states/Skeleton'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { reasonOr } from '../core/answer'
import type { ExpressTrace } from '../core/calls/orders'
import { copyText } from '../core/copyText'
import { useAnswer } from '../core/hooks/useAnswer'
import { orders } from '../core/orders'
import { format } from '../core/utils/dates'
import { CardButton } from './blocks/CardButton'
import { DetailCard } from './blocks/DetailCard'

/** The line and the dots of the earlier stages. */
const traceColors = { line: '#DDE1E6', dot: '#CBD0D6' }

const states: Record<ExpressTrace['status'], string> = {
  sent: '待揽收',
  travelling: '运输中',
  delivering: '派送中',
  received: '已签收',
}

function Trace({ trace: { status, list } }: { trace: ExpressTrace }) {
  return (
    <DetailCard title={states[status]}>
      {list.map(({ time, description }, i) => (
        <View key={time} style={styles.stop}>
          {i < list.length - 1 && <View style={styles.way} />}
          <View style={[styles.dot, i === 0 && styles.latest]} />
          <View style={styles.texts}>
            <AppText style={[styles.text, i === 0 && styles.now]}>{description}</AppText>
            <AppText style={styles.time}>{format(time, 'YYYY-MM-DD HH:mm')}</AppText>
          </View>
        </View>
      ))}
    </DetailCard>
  )
}

/** The way of a parcel. */
export default function ExpressDetail({ expressCode = '' }: { expressCode: string }) {
  const {
    status,
    message,
    data: trace,
    reload,
  } = useAnswer(() => orders.express_trace(expressCode), [expressCode])
  return (
    <View style={styles.screen}>
      <NavBar leftView={<BackButton />} titleView="物流详情" />
      <ScrollContainer contentContainerStyle={styles.cards}>
        <DetailCard row>
          <AppText style={styles.label}>物流单号</AppText>
          <AppText numberOfLines={1} style={styles.number}>
            {expressCode}
          </AppText>
          {Boolean(expressCode) && <CardButton text="复制" onPress={() => copyText(expressCode)} />}
        </DetailCard>
        {status === 'init' ? (
          <SkeletonRows picture={w1(10)} />
        ) : status === 'content' && trace?.list.length ? (
          <Trace trace={trace} />
        ) : status === 'error' ? (
          <EmptyView picture="network" noticeString={reasonOr(message, '暂无物流信息')} callBack={reload} />
        ) : (
          <EmptyView noticeString="暂无物流信息，点击刷新" callBack={reload} />
        )}
      </ScrollContainer>
    </View>
  )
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
    backgroundColor: traceColors.line,
  },
  dot: {
    width: DOT,
    height: DOT,
    marginTop: w1(5),
    borderRadius: DOT / 2,
    backgroundColor: traceColors.dot,
  },
  latest: { backgroundColor: colors.main },
  texts: { flex: 1, gap: w1(3), paddingBottom: w1(6) },
  text: { ...type.body, color: colors.muted },
  now: { fontWeight: '600', color: colors.title },
  time: { ...type.note, color: colors.hint },
})
