import { createRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '../../component/AppText'
import { MultiStateView } from '../../component/MultiStateView'
import { NavBar } from '../../component/NavBar'
import { w1 } from '../../component/screenScale'
import { ShareTargetButton } from '../../component/shareModule/ShareTargetButton'
import { friend, moments } from '../../component/shareModule/shareTargets'
import { colors, radius, shadow } from '../../component/theme'
import { posterCalls } from '../../core/calls/posters'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { PosterTemplateGroup } from '../../core/types/poster'
import { BaseScreen } from '../../shell/BaseScreen'
import { AllTemplates } from './AllTemplates'
import { DownloadVeil } from './BusyPanel'
import { EditorTabs } from './EditorTabs'
import { keepPoster, sendPoster } from './keepPoster'
import { PosterPageView } from './PosterPageView'
import { PosterSwitches, type Printed } from './PosterSwitches'
import { save } from './posterTargets'
import { TemplateTile } from './TemplateTile'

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
  status: 'loading' | 'content' | 'error'
  /** Why there are no templates. */
  failure: string
  groups: PosterTemplateGroup[]
  /** Place of the selected format. */
  type: number
  templateCode: string
  printed: Printed
  eventCodes: string
  tab: number
  /** Address of the poster; "" until it is made. */
  url: string
  /** A poster is being made: until it is there, or has failed, nothing else is ordered. */
  isMaking: boolean
  isDownloading: boolean
}

type Choice = Pick<State, 'type' | 'templateCode' | 'printed' | 'eventCodes'>

const TABS = ['类型', '背景', '内容'] as const
const WAYS = [friend, moments, save]
const GROUND_HEIGHT = w1(76)

const { poster_template_list } = service({ poster_template_list: posterCalls.poster_template_list })

/** Makes a poster of an enterprise or a business card: its format, its ground, and what stands on it. */
export default class PosterEditor extends BaseScreen<PosterEditorParams, State> {
  state: State = {
    status: 'loading',
    failure: '',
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

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const { templateType } = this.params
    if (!templateType) return this.setState({ status: 'content' })
    this.setState({ status: 'loading' })
    const { success, message, data } = await poster_template_list({ templateType })
    if (!success) return this.setState({ status: 'error', failure: message })
    const groups = data ?? []
    this.setState({ status: 'content', groups })
    const first = groups[0]?.list[0]
    if (first) this.make({ templateCode: first.templateCode })
  }

  /** Orders a poster; what comes of an earlier order is dropped. */
  private make(choice: Partial<Choice>) {
    const making = { ...choice, url: '', isMaking: true }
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

  private act = (way: (typeof WAYS)[number]['channel']) => {
    const { url } = this.state
    if (way === 'save') keepPoster(url, isDownloading => this.setState({ isDownloading }))
    else sendPoster(way === 'PYQ' ? 'timeline' : 'session', url)
  }

  private showAll = () => {
    const { templateType, merchantCode, clerkId, higherLevelCode } = this.params
    this.openView('GoodsSetPoster', { templateType, merchantCode, clerkId, higherLevelCode })
  }

  private types() {
    const { groups, type } = this.state
    if (!groups.length) return <AppText style={styles.none}>暂无类型选择</AppText>
    const tiles = groups.map(({ name, mediaImg, groupName }, place) => (
      <TemplateTile
        key={groupName}
        name={name}
        picture={mediaImg?.[0]?.url && mediaImg[1]?.url && mediaImg[place === type ? 0 : 1].url}
        width={42}
        height={57}
        isSelected={place === type}
        onPress={() => this.chooseType(place)}
      />
    ))
    return [...tiles, <AllTemplates key="all" onPress={this.showAll} />]
  }

  private grounds() {
    const { groups, type, templateCode: chosen } = this.state
    const list = groups[type]?.list ?? []
    if (!list.length) return <AppText style={styles.none}>暂无背景图选择</AppText>
    return list.map(({ id, templateName, templateCode, data: { background } }) => (
      <TemplateTile
        key={id}
        name={templateName}
        picture={background.url}
        width={(GROUND_HEIGHT / background.h) * background.w}
        height={GROUND_HEIGHT}
        isSelected={templateCode === chosen}
        framed
        onPress={() => this.changeTemplate({ templateCode })}
      />
    ))
  }

  private controls() {
    const { tab, printed, eventCodes } = this.state
    if (tab < 2)
      return (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
          {tab === 0 ? this.types() : this.grounds()}
        </ScrollView>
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
          <EditorTabs names={TABS} selected={tab} onSelect={place => this.setState({ tab: place })} />
          <View style={styles.controls}>{this.controls()}</View>
          <View style={styles.ways}>
            {WAYS.map(target => (
              <ShareTargetButton
                key={target.channel}
                target={target}
                onChannel={this.act}
                ground={colors.sunken}
                style={styles.way}
              />
            ))}
          </View>
        </View>
      </View>
    )
  }

  renderContentView() {
    const { status, failure, isDownloading } = this.state
    return (
      <View style={styles.page}>
        <NavBar
          leftView={this.getBackView()}
          titleView="制作海报"
          rightView={this.getPressView('制作预览', this.preview)}
        />
        <MultiStateView
          status={status}
          borderRadius={0}
          errorText={failure}
          onErrorPress={this.load}
          renderContentView={this.content}
        />
        <DownloadVeil isShow={isDownloading} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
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
  tiles: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(30),
    paddingHorizontal: w1(16),
  },
  none: { color: colors.hint },
  ways: {
    flexDirection: 'row',
    paddingTop: w1(12),
    paddingBottom: w1(20),
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  way: { flex: 1 },
})
