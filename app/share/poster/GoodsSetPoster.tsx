import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { LoopPager } from '../../component/media/LoopPager'
import { w1 } from '../../component/screenScale'
import { ShareSheetView } from '../../component/shareModule/ShareSheetView'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { d } from '../../core/state'
import type { PosterTemplateGroup } from '../../core/types/poster'
import { BaseScreen } from '../../shell/BaseScreen'
import { DownloadVeil } from './BusyPanel'
import { GoodsSetPosterPage } from './GoodsSetPosterPage'
import { PageDashes } from './PageDashes'
import { WAYS, type Way } from './PosterWays'
import { TemplateGroups } from './TemplateGroups'
import { takePoster } from './takePoster'

export interface GoodsSetPosterParams {
  templateType?: string
  merchantCode?: string
  clerkId?: string
  /** User code of the sharer. */
  higherLevelCode?: string
}

interface State {
  groups: PosterTemplateGroup[]
  /** Place of the group that shows. */
  group: number
  /** Place of the page that shows, by group. */
  pages: Record<number, number>
  area: { width: number; height: number }
  isDownloading: boolean
}

const SIDE = w1(32)

/** A poster of every template at once, to pick from. */
export default class GoodsSetPoster extends BaseScreen<GoodsSetPosterParams, State> {
  state: State = {
    groups: [],
    group: 0,
    pages: {},
    area: { width: 0, height: 0 },
    isDownloading: false,
  }
  /** Addresses of the posters that are made, by group and page. */
  private urls = new Map<string, string>()

  private measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    this.setState({ area: { width: layout.width, height: layout.height } })

  private get page() {
    return this.state.pages[this.state.group] ?? 0
  }

  private take = (index: number, num: number, url: string) => this.urls.set(`${index}-${num}`, url)

  private act = (way: Way) =>
    takePoster(way, this.urls.get(`${this.state.group}-${this.page}`), isDownloading =>
      this.setState({ isDownloading }),
    )

  /** All groups are there from the start, so that their posters are made together. */
  private pager = ({ groupName, list }: PosterTemplateGroup, index: number) => {
    const { area, group } = this.state
    const { merchantCode, clerkId, higherLevelCode } = this.params
    const pages = list.map(({ id, templateCode }, num) => (
      <View key={id} style={styles.poster}>
        <GoodsSetPosterPage
          {...{ templateCode, merchantCode, clerkId, higherLevelCode, index, num }}
          width={area.width - 2 * SIDE}
          height={area.height}
          userId={d.user?.id}
          callback={this.take}
        />
      </View>
    ))
    return (
      <View key={groupName} style={index === group ? styles.shown : styles.hidden}>
        <LoopPager
          {...area}
          keepsAll
          every={0}
          loop={false}
          pages={pages}
          onTurn={page => this.setState(({ pages: all }) => ({ pages: { ...all, [index]: page } }))}
        />
      </View>
    )
  }

  private posters = () => {
    const { groups, group, area } = this.state
    return (
      <View style={styles.fill}>
        <TopTabBar
          tabs={tabsOf(groups.map(({ name }) => name))}
          align="center"
          fontSize={16}
          style={styles.tabs}
          selected={group}
          onSelect={place => this.setState({ group: place })}
        />
        <View style={[styles.fill, styles.area]} onLayout={this.measure}>
          {area.height > 0 && groups.map(this.pager)}
        </View>
        <PageDashes count={groups[group]?.list.length ?? 0} index={this.page} />
      </View>
    )
  }

  renderContentView() {
    return (
      <View style={styles.page}>
        <StatusBarView />
        <TemplateGroups
          templateType={this.params.templateType}
          onLoad={groups => this.setState({ groups })}
          renderContent={this.posters}
        />
        <ShareSheetView
          floating
          header={<AppText style={type.strong}>商品集海报</AppText>}
          targets={WAYS}
          onChannel={this.act}
          onCancel={this.exitView}
        />
        <DownloadVeil isShow={this.state.isDownloading} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  tabs: { backgroundColor: 'transparent' },
  page: { flex: 1, backgroundColor: '#EBEDF1' },
  fill: { flex: 1 },
  area: { marginTop: w1(15) },
  shown: StyleSheet.absoluteFill,
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
  poster: { alignItems: 'center' },
})
