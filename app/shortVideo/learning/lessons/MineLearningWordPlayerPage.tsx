import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { StatusBarView, statusBarSpace } from '../../../component/bars/StatusBarView'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { documentCalls, type LessonRecord } from '../../../core/calls/documents'
import { onBackKey } from '../../../core/native/backKey'
import { screenSize } from '../../../core/native/screenSize'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { isVideo } from '../../../core/utils/mediaAddress'
import { Pager } from '../../../large_list/Pager'
import { loadedOf } from '../../../large_list/PagerList'
import { MORE_BUTTON, PagingFooter } from '../../../large_list/PagingFooter'
import { begin, type Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { LearningMediaPlayer } from './LearningMediaPlayer'
import { RecommendedLessons, RelatedLessons } from './LessonLists'

const { promoter_biz_doc_page_filter } = service(documentCalls)

const NAMES = { audio: '音频', video: '视频' }

const loadLessons = (page: number, limit: number, kind: keyof typeof NAMES) =>
  promoter_biz_doc_page_filter(d.user?.promoter === 1 ? 'promoter' : 'all', page, limit, kind)

export interface LessonParams {
  source?: { uri: string }
  icon?: string
  titleStr?: string
}

interface State {
  lesson: LessonParams
  /** How many lessons were chosen; each gets a fresh player. */
  choices: number
  isFullScreen: boolean
  isCovered: boolean
  height: number
  refreshing: boolean
  related: Paging<LessonRecord>
  recommended: LessonRecord[]
}

/** Plays one lesson, above more of its kind and some of the other kind. */
export default class MineLearningWordPlayerPage extends BaseScreen<LessonParams, State> {
  state: State = {
    lesson: this.params,
    choices: 0,
    isFullScreen: false,
    isCovered: false,
    height: screenSize().height,
    refreshing: false,
    related: begin(0),
    recommended: [],
  }

  private pager = new Pager<LessonRecord>(
    async page => {
      const answer = await loadLessons(page, 10, this.kind)
      const loaded = loadedOf(answer)
      // Pages 0 and 1 are both the first, so the next page follows the number that was answered.
      return loaded && { ...loaded, pages: answer.data.index + 1 - page }
    },
    related => this.setState({ related }),
    { first: 0 },
  )

  private get kind() {
    return isVideo(this.state.lesson.source?.uri) ? 'video' : 'audio'
  }

  private get otherKind() {
    return this.kind === 'video' ? 'audio' : 'video'
  }

  componentDidMount() {
    this.load()
    const { navigation } = this.props
    this.hold(navigation.addListener('blur', () => this.setState({ isCovered: true })))
    this.hold(navigation.addListener('focus', () => this.setState({ isCovered: false })))
    this.hold(onBackKey(this.leaveFullScreen))
  }

  private leaveFullScreen = () => {
    if (!this.isOnTop || !this.state.isFullScreen) return false
    this.setState({ isFullScreen: false })
    return true
  }

  private async load(clear = false) {
    if (clear) this.setState({ recommended: [] })
    const [answer] = await Promise.all([
      this.latest(loadLessons(0, 8, this.otherKind)),
      this.pager.refresh(clear),
    ])
    if (answer?.success) this.setState({ recommended: answer.data.list })
  }

  private pull = async () => {
    if (this.state.refreshing) return
    this.setState({ refreshing: true })
    await this.load()
    this.setState({ refreshing: false })
  }

  private choose = ({ url, icon, title }: LessonRecord) => {
    const { kind } = this
    const lesson = { source: { uri: url }, icon, titleStr: title }
    this.setState({ lesson, choices: this.state.choices + 1 }, () => {
      if (kind !== this.kind) this.load(true)
    })
  }

  private measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height) this.setState({ height: layout.height })
  }

  private renderLists() {
    const { lesson, refreshing, related, recommended } = this.state
    const isBare = !related.items.length
    return (
      <Page
        header={<AppText style={styles.title}>{lesson.titleStr}</AppText>}
        backgroundColor={colors.surface}
        status={related.running && !refreshing ? 'loading' : related.failed && isBare ? 'error' : 'content'}
        onRetry={() => this.load()}
        onRefresh={this.pull}
        refreshing={refreshing}
      >
        <RecommendedLessons
          heading={`推荐${NAMES[this.otherKind]}教学`}
          lessons={recommended}
          onPress={this.choose}
        />
        <RelatedLessons
          heading={`相关${NAMES[this.kind]}教学`}
          lessons={related.items}
          onPress={this.choose}
        />
        {!isBare && <PagingFooter paging={related} texts={MORE_BUTTON} onMore={() => this.pager.more()} />}
      </Page>
    )
  }

  renderContentView() {
    const { lesson, choices, isFullScreen, isCovered, height } = this.state
    return (
      <View style={styles.screen} onLayout={this.measure}>
        <StatusBarView isWhite />
        <LearningMediaPlayer
          key={choices}
          width={screenSize().width}
          height={isFullScreen ? height - statusBarSpace() : w1(250)}
          source={lesson.source}
          audioBgSource={lesson.icon}
          titleStr={lesson.titleStr}
          bFullScreen={isFullScreen}
          isCovered={isCovered}
          exitViewOnPress={this.exitView}
          FullScreenOnPress={() => this.setState({ isFullScreen: !isFullScreen })}
        />
        {!isFullScreen && this.renderLists()}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  title: { ...type.strong, paddingHorizontal: w1(16), paddingVertical: w1(12) },
})
