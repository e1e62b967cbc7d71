import Funnel from 'lucide-react-native/icons/funnel'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { Page } from '../../component/layout/Page'
import { AdvertBannerSwiper } from '../../component/media/AdvertBannerSwiper'
import { DropInView } from '../../component/motion/DropInView'
import { w1 } from '../../component/screenScale'
import { TagChoicePanel } from '../../component/tabs/TagChoicePanel'
import { TypeConditionGrid } from '../../component/tabs/TypeConditionGrid'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { toast } from '../../core/toast'
import type { GardenBlocks } from '../../core/types/learning'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../switch/quick/quickFunctionNav'
import { LearningListScreen, type LearningListState, LIST_START } from './LearningListScreen'
import { learningApi, openItem, openType } from './learningItems'

const ALL = '全部'
const HEADER = w1(48)

interface State extends LearningListState {
  blocks: GardenBlocks | null
  failed: boolean
  tag: string
  /** Where the tag chooser begins; null while it is closed. */
  chooserTop: number | null
  areaHeight: number
}

/** The platform's learning material: banners, types, and a list that tags filter. */
export default class MineLearningGarden extends LearningListScreen<State> {
  state: State = { ...LIST_START, blocks: null, failed: false, tag: ALL, chooserTop: null, areaHeight: 0 }
  private quick = createRef<QuickFunctionPopupHandle>()
  private topHeight = 0
  private scrollY = 0

  componentDidMount() {
    this.reload()
  }

  protected filter() {
    const { blocks, tag } = this.state
    return { pid: blocks?.[2]?.id, tag: tag === ALL ? undefined : tag }
  }

  protected async reload() {
    this.setState({ failed: false })
    const answer = await this.latest(learningApi.biz_learn_public_home())
    if (!answer) return
    if (answer.success) return this.setState({ blocks: answer.data, tag: ALL }, () => this.pager.refresh())
    toast(answer.message)
    this.setState({ failed: true })
  }

  private toggleChooser = () => {
    const top = Math.max(0, this.topHeight - this.scrollY) + HEADER
    this.setState(({ chooserTop }) => ({ chooserTop: chooserTop === null ? top : null }))
  }

  private chooseTag = (tag: string) =>
    this.setState({ tag, chooserTop: null }, () => this.pager.refresh(true))

  private renderChooser() {
    const { chooserTop: top, blocks, tag } = this.state
    if (top === null) return null
    return (
      <View style={[styles.chooser, { top }]}>
        <BackKey onPress={this.toggleChooser} />
        <Press onPress={this.toggleChooser} activeOpacity={1} accessibilityLabel="关闭" style={styles.mask} />
        <DropInView topHeight={w1(100)} timeCount={200}>
          <View style={styles.panel}>
            <TagChoicePanel
              data={[ALL, ...(blocks?.[2]?.tagList ?? [])]}
              selectedTag={tag}
              onPress={this.chooseTag}
            />
          </View>
        </DropInView>
      </View>
    )
  }

  renderContentView() {
    const { blocks, failed, refreshing, tag, chooserTop, areaHeight } = this.state
    const [banners, types, items] = blocks ?? []
    const tint = tag === ALL ? colors.muted : colors.main
    return (
      <>
        <Page
          title="学习园地"
          back={this.getBackView()}
          barProps={{ clilckSetCallback: () => this.quick.current?.showQuick() }}
          status={blocks ? this.listStatus : failed ? 'error' : 'init'}
          onRetry={() => this.reload()}
          onRefresh={this.pull}
          refreshing={refreshing}
          foot={this.renderChooser()}
          scrollProps={{
            stickyHeaderIndices: [1],
            scrollEnabled: chooserTop === null,
            scrollEventThrottle: 32,
            onScroll: ({ nativeEvent }) => {
              this.scrollY = nativeEvent.contentOffset.y
            },
            onLayout: ({ nativeEvent }) =>
              this.setState({ areaHeight: nativeEvent.layout.height || areaHeight }),
          }}
        >
          <View
            style={styles.top}
            onLayout={({ nativeEvent }) => {
              this.topHeight = nativeEvent.layout.height
            }}
          >
            {Boolean(banners?.dataList?.length) && (
              <AdvertBannerSwiper data={banners?.dataList} onPress={openItem} />
            )}
            {Boolean(types?.cateList?.length) && <AppText style={styles.heading}>{types?.name}</AppText>}
            <TypeConditionGrid
              data={types?.cateList}
              typeConditionSelect={openType}
              jumpMore={data => this.openView('LearningMoreMaterials', { data })}
            />
          </View>
          <View>
            <View style={styles.header}>
              <AppText style={type.title}>{items?.name}</AppText>
              <Press guard={300} onPress={this.toggleChooser} style={styles.filter}>
                <Funnel size={w1(14)} color={tint} />
                <AppText style={[type.body, { color: tint }]}>筛选标签</AppText>
              </Press>
            </View>
          </View>
          {this.renderItems(Math.max(0, areaHeight - HEADER))}
        </Page>
        {this.renderSharePanel()}
        <QuickFunctionPopup ref={this.quick} routerType={quickFunctionKeys.DYNAMIC} />
      </>
    )
  }
}

const styles = StyleSheet.create({
  top: { paddingBottom: w1(8), backgroundColor: colors.surface },
  heading: { ...type.title, marginHorizontal: w1(16), marginVertical: w1(8) },
  header: {
    height: HEADER,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: w1(16),
    backgroundColor: colors.page,
  },
  filter: {
    height: HEADER,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(4),
    paddingHorizontal: w1(16),
  },
  chooser: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
  panel: { alignSelf: 'stretch' },
})
