import Share2 from 'lucide-react-native/icons/share-2'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { HomeSharePopup } from '../../component/dialogs/HomeSharePopup'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { PastDueRenewPrompt } from '../../component/states/PastDueRenewPrompt'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { MerchantStatus } from '../../core/calls/merchants'
import { collectApi } from '../../core/favourites'
import { onBackKey } from '../../core/native/backKey'
import { statusBarHeight } from '../../core/native/insets'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { d } from '../../core/state'
import { storage } from '../../core/storage'
import type { Enterprise } from '../../core/types/enterprise'
import type { LivePrecast, LiveRecordingFile } from '../../core/types/live'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { recordingApi, storeApi } from '../api'
import { WRONG_PASSWORD } from '../calls'
import { liveHelpers } from '../liveHelpers'
import { jsToJava } from '../native/liveModule'
import { look, onVideo } from '../room/look'
import { CoverCard, LivePrecastItem, RecordingItem } from './CoverCard'
import { DetailsBanner } from './DetailsBanner'
import type { LiveDetailsParams } from './params'

interface State {
  status: 'init' | 'content' | 'error'
  data: Enterprise | null
  role: number
  liveStatus: MerchantStatus | null
  preData: LivePrecast | null
  paging: Paging<LiveRecordingFile>
  sharing: 'choice' | 'simple' | 'home' | 'precast' | null
}

const CHANNELS = ['微信', '朋友圈', '链接']

/** The live page of an enterprise: its room, its next pre-broadcast and its recordings. */
export default class LiveForDetails extends BaseScreen<LiveDetailsParams, State> {
  state: State = {
    status: 'init',
    data: null,
    role: -1,
    liveStatus: null,
    preData: null,
    paging: begin(),
    sharing: null,
  }
  private code = this.params.code ?? ''
  private chatroomId = this.params.chatroomId
  private beginToLivePlay = this.params.beginToLivePlay

  private pager = new Pager<LiveRecordingFile>(
    async index => {
      const answer = this.chatroomId
        ? await recordingApi.recordingHistoryPage(index, 20, this.chatroomId, this.params.password)
        : null
      if (answer?.success) return loadedOf(answer)
      return !answer || answer.resultCode === WRONG_PASSWORD ? { rows: [], last: true } : null
    },
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.load()
    this.hold(onBackKey(this.closeChoice))
    storeApi.bizUserMerchantVisit(this.code)
  }

  componentWillUnmount() {
    this.params.liveCallBack?.()
  }

  private load = async () => {
    const [home, live] = await Promise.all([
      storeApi.merchantInfoEvent({ merchantCode: this.code, userId: d.user?.id }),
      storeApi.merchantStatus(this.code),
    ])
    if (!home.success || !home.data.merchant) return this.setState({ status: 'error' })
    const { merchant, role } = home.data
    storage.setItem(`merchant${this.code}`, JSON.stringify(merchant))
    this.setState({
      status: 'content',
      data: merchant,
      role: Number(role ?? -1),
      liveStatus: live.success ? live.data : null,
    })
    this.chatroomId ??= merchant.chatroomId ?? undefined
    this.pager.refresh()
    const next = this.chatroomId ? await recordingApi.recordingPrecastNext(this.chatroomId) : null
    if (next?.success) this.setState({ preData: next.data })
  }

  /** The small menu is no dialog, which would close by itself. */
  private closeChoice = () => {
    const isOpen = this.isOnTop && this.state.sharing === 'choice'
    if (isOpen) this.setState({ sharing: null })
    return isOpen
  }

  private collect = async () => {
    const data = this.state.data!
    const change = data.isFavorites ? collectApi.cancelCollect : collectApi.addToMyCollect
    const { success } = await change({ type: 'company', contentCode: this.code })
    if (success) this.setState({ data: { ...data, isFavorites: data.isFavorites ? 0 : 1 } })
  }

  private openHome = () => {
    const { merchantData, userId, liveWH } = this.params
    const { code } = this
    if (!merchantData || merchantData.merchantType === '365') return
    this.beginToLivePlay = 0
    touchRouterWechat(code, 'home', {
      userId,
      code,
      isLiveStatus: true,
      liveWH,
      goBackKey: this.props.route?.key,
      scene: 'live',
      sceneDT: code,
    })
  }

  private enterRoom = () => {
    if (this.params.isLiveStatus) this.exitView()
    else QueryEnterpriseLiveBroadcastList({ ...this.state.data, ...this.state.liveStatus })
  }

  private watch({ video_url: uri, file_name: titleStr }: LiveRecordingFile) {
    const play = () => this.openView('PlayVideoView', { source: { uri, titleStr } })
    if (this.beginToLivePlay !== 1) return play()
    const isHost = this.params.liveType === 'push'
    const question = `当前正在${isHost ? '' : '观看'}直播中，前往观看录播视频会关闭当前直播，是否前往`
    liveHelpers.AlertGeneralPopup('提示', question, '取消', '前往', () => {
      this.beginToLivePlay = 0
      jsToJava(isHost ? 'stopPush' : 'stopPlay', { bool: true })
      this.params.pageCallback?.({ type: 'down' })
      if (isHost) this.setState({ liveStatus: null })
      play()
    })
  }

  private renderHeader(data: Enterprise) {
    const { liveImage, liveTitle, watchPeopleNumber = 0 } = this.params
    const { liveStatus, preData, role } = this.state
    return (
      <View>
        <DetailsBanner
          data={data}
          isStaff={[0, 1, 2].includes(role)}
          onHome={this.openHome}
          onCollect={this.collect}
        />
        {Boolean(liveStatus?.live) && (
          <CoverCard
            tag="直播中"
            cover={liveImage ?? data.headimg}
            title={liveTitle ?? data.name}
            line={watchPeopleNumber > 0 ? `${watchPeopleNumber}人观看` : ''}
            onPress={this.enterRoom}
            button={['进入直播', this.enterRoom]}
          />
        )}
        {preData?.title ? (
          <LivePrecastItem
            tag="预播"
            data={preData}
            button={['分享', () => this.setState({ sharing: 'precast' })]}
          />
        ) : null}
        <AppText style={styles.heading}>录播</AppText>
      </View>
    )
  }

  private renderSharing(data: Enterprise) {
    const { sharing, preData, role } = this.state
    const close = () => this.setState({ sharing: null })
    if (sharing === 'choice')
      return (
        <View style={StyleSheet.absoluteFill}>
          <Press onPress={close} accessibilityLabel="收起" style={look.fill} />
          <HomeSharePopup
            top={statusBarHeight() + w1(48)}
            onSimple={() => this.setState({ sharing: 'simple' })}
            onNomal={() => this.setState({ sharing: 'home' })}
          />
        </View>
      )
    const subject =
      sharing === 'precast'
        ? ({ type: 'presowing', data: preData, titleString: preData?.title, imgUrl: preData?.bgUrl } as const)
        : ({
            type: 'merchant',
            data,
            titleString: data.name,
            descriptionString: data.intro,
            imgUrl: data.headimg,
          } as const)
    return (
      <SharePanel
        {...subject}
        isShow={sharing !== null}
        isAlone={sharing !== 'home'}
        tempHiddenGround={sharing === 'precast'}
        isStaff={role}
        merchantCode={data.code}
        userId={data.userId}
        bottomArray={CHANNELS}
        cancle={close}
      />
    )
  }

  render() {
    const { status, data, paging } = this.state
    const share = <Share2 size={w1(20)} color={colors.onMain} accessibilityLabel="分享" />
    return (
      <View style={look.fill}>
        <Page
          title={<AppText style={look.title}>直播详情</AppText>}
          back={this.getBackView('bgWhite')}
          right={data && this.getPressView(share, () => this.setState({ sharing: 'choice' }))}
          barProps={{ backgroundColor: onVideo.night }}
          status={status}
          onRetry={this.load}
          scroll={false}
        >
          {() =>
            data && (
              <PagerList
                pager={this.pager}
                paging={paging}
                header={this.renderHeader(data)}
                emptyText="暂无录播内容"
                onRefresh={this.load}
                renderItem={file => <RecordingItem data={file} onPress={() => this.watch(file)} />}
              />
            )
          }
        </Page>
        <PastDueRenewPrompt merchantData={data} />
        {data && this.renderSharing(data)}
      </View>
    )
  }
}

const styles = StyleSheet.create({ heading: { ...type.title, marginTop: w1(20), marginHorizontal: w1(16) } })
