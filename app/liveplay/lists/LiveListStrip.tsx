import BadgeCheck from 'lucide-react-native/icons/badge-check'
import { useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SpinningImage } from '../../component/motion/SpinningImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { useEveryInView, useMount } from '../../core/hooks/lifetime'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { d } from '../../core/state'
import type { LiveStripItem } from '../../core/types/live'
import { liveApi } from '../api'
import { look } from '../room/look'

/** The user's enterprises that are on air now. */
export function LiveListStrip() {
  const [rooms, setLiveList] = useState<LiveStripItem[]>()
  const load = async () => {
    const answer = d.user && (await liveApi.clerk_live_list(d.user.id))
    if (answer?.success) setLiveList(answer.data)
  }
  useMount(load)
  useEveryInView(20_000, load)

  if (!rooms)
    return (
      <View style={[styles.card, look.centre]}>
        <ActivityIndicator color={colors.hint} />
        <AppText style={styles.loading}>直播列表加载中</AppText>
      </View>
    )
  if (!rooms.length) return null
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.card}>
      {rooms.map((item, place) => (
        <Press
          key={`live${place}`}
          onPressLogin
          onPress={() => QueryEnterpriseLiveBroadcastList(item)}
          style={[look.centre, styles.item]}
        >
          <View style={styles.ring}>
            <SpinningImage source={{ uri: item.merchantHeadimgUrl?.[0] }} />
            {item.channel === '1' && (
              <BadgeCheck size={w1(16)} color={colors.surface} fill={colors.warning} style={styles.brand} />
            )}
          </View>
          <AppText style={[look.tiny, styles.tag]}>直播</AppText>
          <AppText numberOfLines={1} style={type.note}>
            {item.merchantName}
          </AppText>
        </Press>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  card: { height: w1(108), flexGrow: 0, borderRadius: radius.card, backgroundColor: colors.surface },
  loading: { ...type.note, color: colors.hint, marginTop: w1(8) },
  item: { width: w1(84) },
  ring: { padding: 2, borderWidth: 2, borderColor: colors.price, borderRadius: radius.pill },
  brand: { position: 'absolute', right: -w1(6), bottom: w1(4) },
  tag: {
    marginTop: -w1(9),
    marginBottom: w1(6),
    paddingHorizontal: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.price,
  },
})
