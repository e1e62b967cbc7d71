import type { LucideIcon } from 'lucide-react-native'
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business'
import IdCard from 'lucide-react-native/icons/id-card'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Video from 'lucide-react-native/icons/video'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../component/bars/StatusBarView'
import { BigButton } from '../component/buttons/BigButton'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'

interface Page {
  Icon: LucideIcon
  title: string
  text: string
}

const PAGES: Page[] = [
  { Icon: ShoppingBag, title: '好货就在身边', text: '逛企业、看直播、放心下单' },
  { Icon: IdCard, title: '一张名片，连接客户', text: '智能名片随时递出，谁看过一目了然' },
  { Icon: Video, title: '边播边卖', text: '直播与短视频，让商品自己说话' },
  { Icon: BriefcaseBusiness, title: '生意随身带', text: '商品、订单、团队，一部手机管到底' },
]

const WIDTH = 375
const guideColors = { ground: '#EFF2F7', halo: '#2E6DFF14' }

function GuidePage({ Icon, title, text }: Page) {
  return (
    <View style={styles.page}>
      <View style={styles.halo}>
        <View style={styles.disc}>
          <Icon size={w1(72)} color={colors.onMain} strokeWidth={1.4} />
        </View>
      </View>
      <AppText style={styles.title}>{title}</AppText>
      <AppText style={styles.text}>{text}</AppText>
    </View>
  )
}

/** Four pages that a new user can swipe through. */
export function GuidePages({ onEnd }: { onEnd: () => void }) {
  const [shown, setShown] = useState(0)
  const isLast = shown === PAGES.length - 1
  return (
    <View style={styles.cover} testID="guide">
      <StatusBarView />
      <ScrollView
        horizontal
        contentContainerStyle={styles.pages}
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setShown(Math.round(nativeEvent.contentOffset.x / w1(WIDTH)))}
      >
        {PAGES.map(page => (
          <GuidePage key={page.title} {...page} />
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {PAGES.map((page, i) => (
          <View key={page.title} style={[styles.dot, i === shown && styles.shownDot]} />
        ))}
      </View>
      <View style={styles.foot}>{isLast && <BigButton label="立即体验" onPress={onEnd} />}</View>
      <Press onPress={onEnd} style={styles.skip}>
        <AppText style={styles.skipText}>跳过</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 50, backgroundColor: guideColors.ground },
  pages: { alignItems: 'center' },
  page: { width: w1(WIDTH), alignItems: 'center', justifyContent: 'center', paddingBottom: w1(40) },
  halo: { padding: w1(32), borderRadius: radius.pill, backgroundColor: guideColors.halo },
  disc: { padding: w1(44), borderRadius: radius.pill, backgroundColor: colors.main },
  title: { ...type.display, fontSize: 26, marginTop: w1(48), color: colors.title },
  text: { ...type.label, marginTop: w1(12), color: colors.muted },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: w1(6) },
  dot: { width: w1(14), height: w1(4), borderRadius: 3, backgroundColor: colors.hint },
  shownDot: { backgroundColor: colors.main },
  foot: { height: w1(140), justifyContent: 'center' },
  skip: { position: 'absolute', top: w1(36), right: w1(6), padding: w1(10) },
  skipText: { color: colors.main },
})
