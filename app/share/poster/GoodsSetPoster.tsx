import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { LoopPager } from '../../component/media/LoopPager'
import { w1 } from '../../component/screenScale'
import { ShareSheetView } from '../../component/shareModule/ShareSheetView'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { useScreen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import type { PosterTemplateGroup } from '../../core/types/poster'
import { DownloadVeil } from './BusyPanel'
import { GoodsSetPosterPage } from './GoodsSetPosterPage'
import { PageDashes } from './PageDashes'
import type { Printed } from './PosterSwitches'
import { WAYS, type Way } from './PosterWays'
import { posterColors } from './posterColors'
import { TemplateGroups } from './TemplateGroups'
import { takePoster } from './takePoster'

export interface GoodsSetPosterParams {
  templateType?: string
  merchantCode?: string
  clerkId?: string
  /** User code of the sharer. */
  higherLevelCode?: string
  /** What of the card is printed. */
  printed?: Printed
  /** Codes of goods, joined by commas. */
  eventCodes?: string
}

const SIDE = w1(32)

/** A poster of every template at once, to pick from. */
export default function GoodsSetPoster({
  templateType,
  merchantCode,
  clerkId,
  higherLevelCode,
  printed,
  eventCodes,
}: GoodsSetPosterParams) {
  const { exitView } = useScreen()
  const [groups, setGroups] = useState<PosterTemplateGroup[]>([])
  /** Place of the group that shows. */
  const [group, setGroup] = useState(0)
  /** Place of the page that shows, by group. */
  const [pages, setPages] = useState<Record<number, number>>({})
  const [area, setArea] = useState({ width: 0, height: 0 })
  const [isDownloading, setDownloading] = useState(false)
  /** Addresses of the posters that are made, by group and page. */
  const urls = useRef(new Map<string, string>())
  const page = pages[group] ?? 0

  const take = (way: Way) => takePoster(way, urls.current.get(`${group}-${page}`), setDownloading)

  /** All groups are there from the start, so that their posters are made together. */
  const renderGroup = ({ groupName, list = [] }: PosterTemplateGroup, index: number) => (
    <View key={groupName} collapsable={false} style={index === group ? styles.shown : styles.hidden}>
      <LoopPager
        {...area}
        keepsAll
        every={0}
        loop={false}
        pages={list.map(({ id, templateCode }, place) => (
          <View key={id} style={styles.poster}>
            <GoodsSetPosterPage
              choice={{
                templateCode,
                merchantCode,
                clerkId,
                higherLevelCode,
                eventCodes,
                userId: d.user?.id,
                ...printed,
              }}
              width={area.width - 2 * SIDE}
              height={area.height}
              onReady={url => urls.current.set(`${index}-${place}`, url)}
            />
          </View>
        ))}
        onTurn={place => setPages(now => ({ ...now, [index]: place }))}
      />
    </View>
  )

  const renderPosters = () => (
    <View style={styles.fill}>
      <TopTabBar
        tabs={tabsOf(groups.map(({ name }) => name))}
        align="center"
        fontSize={16}
        style={styles.tabs}
        selected={group}
        onSelect={setGroup}
      />
      <View
        style={[styles.fill, styles.area]}
        onLayout={({ nativeEvent: { layout } }) => setArea({ width: layout.width, height: layout.height })}
      >
        {area.height > 0 && groups.map(renderGroup)}
      </View>
      <PageDashes count={groups[group]?.list?.length ?? 0} index={page} />
    </View>
  )

  return (
    <View style={styles.page}>
      <StatusBarView />
      <TemplateGroups templateType={templateType} onLoad={setGroups} renderContent={renderPosters} />
      <ShareSheetView
        floating
        header={<AppText style={type.strong}>商品集海报</AppText>}
        targets={WAYS}
        onChannel={take}
        onCancel={exitView}
      />
      <DownloadVeil isShow={isDownloading} />
    </View>
  )
}

const styles = StyleSheet.create({
  tabs: { backgroundColor: 'transparent' },
  page: { flex: 1, backgroundColor: posterColors.desk },
  fill: { flex: 1 },
  area: { marginTop: w1(15) },
  shown: StyleSheet.absoluteFill,
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
  poster: { alignItems: 'center' },
})
