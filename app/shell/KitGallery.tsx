import { type ComponentType, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BackButton } from '../component/bars/BackButton'
import { NavBar } from '../component/bars/NavBar'
import { Press } from '../component/buttons/Press'
import { sections } from '../component/gallery/sections'
import { WarehouseSamples } from '../component/gallery/WarehouseSamples'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import { LiveSamples } from '../liveplay/gallery/LiveSamples'
import { NewsSamples } from '../merchantNews/newItem/NewsSamples'
import { GroupSamples } from '../message/groups/GroupSamples'
import { CardTabSamples } from '../pages/mainClerk/PendingCardBanner'
import { QuickFunctions } from './QuickFunctions'
import { TestPage } from './TestPage'

const pages: [title: string, Page: ComponentType][] = [
  ...sections,
  ['企业动态', NewsSamples],
  ['待领名片', CardTabSamples],
  ['群聊', GroupSamples],
  ['仓储', WarehouseSamples],
  ['直播', LiveSamples],
  ['功能直达', QuickFunctions],
  ['状态仓', TestPage],
]

/** Every component of the kit in its states, for developers. */
export default function KitGallery() {
  const [shown, setShown] = useState(0)
  const [, Page] = pages[shown]
  return (
    <View style={styles.screen}>
      <NavBar leftView={<BackButton />} titleView="组件" />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabs}>
        {pages.map(([title], i) => (
          <Press
            key={title}
            guard={0}
            onPress={() => setShown(i)}
            style={[styles.tab, i === shown && styles.openTab]}
          >
            <AppText style={[type.body, { color: i === shown ? colors.main : colors.text }]}>{title}</AppText>
          </Press>
        ))}
      </ScrollView>
      <ScrollView key={shown} contentContainerStyle={styles.page}>
        <Page />
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  tabs: { flexGrow: 0, flexShrink: 0, backgroundColor: colors.surface, paddingHorizontal: w1(8) },
  tab: { margin: w1(8), paddingHorizontal: w1(12), paddingVertical: w1(4), borderRadius: radius.pill },
  openTab: { backgroundColor: colors.mainSoft },
  page: { gap: w1(16), paddingVertical: w1(16) },
})
