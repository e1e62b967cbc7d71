import CircleX from 'lucide-react-native/icons/circle-x'
import { useState } from 'react'
import { Animated, Easing, ScrollView, StyleSheet, View } from 'react-native'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { useNativeDriver } from '../../core/native/animation'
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

/** Replaces the row of a conversation, or adds one at the end. */
const checkIm = (rows: BannerItem[], record: BannerItem) =>
  rows.some(row => row.userId === record.userId)
    ? rows.map(row => (row.userId === record.userId ? record : row))
    : [...rows, record]

/** The conversations that got messages while the user was away. */
export default function PushTogether({ data = [] }: PushTogetherParams) {
  const { exitView } = useScreen()
  const [rows, setRows] = useState(data)
  const [presence] = useState(() => new Animated.Value(0))

  useListen('IMPushEvent', list => {
    const records = newConversations(list)
    setRows(now => records.reduce(checkIm, now))
  })

  const slide = (toValue: number, duration: number, easing: (share: number) => number, done?: () => void) =>
    Animated.timing(presence, { toValue, duration, easing, useNativeDriver }).start(done)
  useMount(() => slide(1, 400, Easing.out(Easing.cubic)))
  const close = () => slide(0, 200, Easing.in(Easing.cubic), exitView)

  const openChat = (item: BannerItem) => {
    const others = rows.filter(row => row.userId !== item.userId)
    setRows(others)
    if (!others.length) exitView()
    dealRoute(item)
  }

  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [-500, 0] })
  return (
    <View style={styles.screen}>
      <StatusBarView isWhite />
      <Animated.View style={[styles.sliding, { opacity: presence, transform: [{ translateY }] }]}>
        <AppText style={styles.title}>消息</AppText>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
          {rows.map(item => (
            <PushTogetherItem key={item.userId} item={item} onPress={openChat} />
          ))}
        </ScrollView>
      </Animated.View>
      <View style={styles.foot}>
        <Press accessibilityLabel="关闭" hitSlop={12} onPress={close}>
          <CircleX size={w1(40)} color={colors.onMain} strokeWidth={1.2} />
        </Press>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: colors.black },
  sliding: { flex: 1 },
  title: { ...type.heading, marginLeft: w1(16), lineHeight: w1(60), color: colors.onMain },
  rows: { gap: w1(10) },
  foot: { height: w1(150), alignItems: 'center', justifyContent: 'center' },
})
