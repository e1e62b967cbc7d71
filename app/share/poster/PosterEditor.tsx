import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { Divider } from '../../component/layout/Divider'
import { w1 } from '../../component/screenScale'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { colors, radius, shadow } from '../../component/theme'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { PosterTemplateGroup } from '../../core/types/poster'
import { BaseScreen } from '../../shell/BaseScreen'
import { DownloadVeil } from './BusyPanel'
import { PosterPageView } from './PosterPageView'
import { PosterSwitches, type Printed } from './PosterSwitches'
import { PosterWays, type Way } from './PosterWays'
import { TemplateGroups } from './TemplateGroups'
import { FormatRow, GroundRow } from './TemplateRow'
import { takePoster } from './takePoster'

export interface PosterEditorParams {
  merchantCode: string
  templateType: string
  /** User code of the sharer. */
  higherLevelCode?: string
  /** A business card. */
  clerkId?: string
  wxMinId?: string
}

interface State {
  groups: PosterTemplateGroup[]
  /** Place of the selected format. */
  type: number
  templateCode: string
  printed: Printed
  eventCodes: string
  tab: number
  /** Address of the poster; "" until it is made. */
  url: string
  /** A poster is on its way, and has neither come nor failed. */
  isMaking: boolean
  isDownloading: boolean
}

type Choice = Pick<State, 'type' | 'templateCode' | 'printed' | 'eventCodes'>

const TABS = ['类型', '背景', '内容'] as const

/** Makes a poster of an enterprise or a business card: its format, its ground, and what stands on it. */
export default class PosterEditor extends BaseScreen<PosterEditorParams, State> {
  state: State = {
    groups: [],
    type: 0,
    templateCode: '',
    printed: { showName: true, showPhone: false, onlyGoods: false },
    eventCodes: '',
    tab: 1,
    url: '',
    isMaking: false,
    isDownloading: false,
  }
  private posterPageView = createRef<PosterPageView>()

  private takeGroups = (groups: PosterTemplateGroup[]) => {
    this.setState({ groups })
    const first = groups[0]?.list[0]
    if (first) this.make({ templateCode: first.templateCode })
  }

  /** Orders a poster; what comes of an earlier order is dropped. */
  private make(choice: Partial<Choice>) {
    const { templateCode } = { ...this.state, ...choice }
    const making = { ...choice, url: '', isMaking: Boolean(templateCode) }
    this.setState(making as State, () => this.posterPageView.current?.requestPosterData())
  }

  /** Another template has to wait until the present poster is made. */
  private changeTemplate(choice: Partial<Choice>) {
    if (this.state.isMaking) toast('海报尚未生成,请稍后!', LONG)
    else this.make(choice)
  }

  private chooseType = (type: number) => {
    const first = this.state.groups[type].list[0]
    this.changeTemplate({ type, templateCode: first?.templateCode ?? '' })
  }

  private chooseGoods = () => {
    const { merchantCode: storeCode, clerkId } = this.params
    const callBack = (eventCodes: string) => this.make({ eventCodes })
    this.openView('ChoosePosterProduct', { storeCode, clerkId, callBack })
  }

  private preview = () => {
    const { url, groups, type } = this.state
    const { groupName, bgPreview } = groups[type] ?? {}
    this.openView('PosterPrintPreview', { url, previewTypeBgList: [{ groupName, bgPreview }] })
  }

  private showAll = () => {
    const { templateType, merchantCode, clerkId, higherLevelCode } = this.params
    this.openView('GoodsSetPoster', { templateType, merchantCode, clerkId, higherLevelCode })
  }

  private take = (way: Way) =>
    takePoster(way, this.state.url, isDownloading => this.setState({ isDownloading }))

  private controls() {
    const { groups, type, templateCode, tab, printed, eventCodes } = this.state
    if (tab === 0)
      return <FormatRow groups={groups} selected={type} onSelect={this.chooseType} onShowAll={this.showAll} />
    if (tab === 1)
      return (
        <GroundRow
          templates={groups[type]?.list ?? []}
          selected={templateCode}
          onSelect={code => this.changeTemplate({ templateCode: code })}
        />
      )
    return (
      <PosterSwitches
        printed={this.params.clerkId ? printed : null}
        onSwitch={change => this.make({ printed: { ...printed, ...change } })}
        goods={eventCodes ? eventCodes.split(',').length : 0}
        onChooseGoods={this.chooseGoods}
      />
    )
  }

  private content = () => {
    const { templateCode, printed, eventCodes, tab } = this.state
    const { merchantCode, clerkId, higherLevelCode } = this.params
    return (
      <View style={styles.content}>
        <View style={styles.poster}>
          <PosterPageView
            ref={this.posterPageView}
            {...{ templateCode, merchantCode, clerkId, higherLevelCode, eventCodes, ...printed }}
            userId={d.user?.id}
            callback={url => this.setState({ url, isMaking: false })}
            onFailure={() => this.setState({ isMaking: false })}
          />
        </View>
        <View style={styles.panel}>
          <TopTabBar
            tabs={tabsOf(TABS)}
            emptyText="暂无标签"
            align="center"
            fontSize={16}
            style={styles.tabs}
            selected={tab}
            onSelect={place => this.setState({ tab: place })}
          />
          <View style={styles.controls}>{this.controls()}</View>
          <Divider />
          <PosterWays onWay={this.take} />
        </View>
      </View>
    )
  }

  renderContentView() {
    return (
      <View style={styles.page}>
        <NavBar
          leftView={this.getBackView()}
          titleView="制作海报"
          rightView={this.getPressView('制作预览', this.preview)}
        />
        <TemplateGroups
          templateType={this.params.templateType}
          onLoad={this.takeGroups}
          renderContent={this.content}
        />
        <DownloadVeil isShow={this.state.isDownloading} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  tabs: { backgroundColor: 'transparent' },
  page: { flex: 1, backgroundColor: '#EBEDF1' },
  content: { flex: 1 },
  poster: { flex: 1, padding: w1(16) },
  panel: {
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  controls: { height: w1(126) },
})
