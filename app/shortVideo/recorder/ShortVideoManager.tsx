import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { radius, type } from '../../component/theme'
import { uploadFile } from '../../core/objectStorage/upload'
import { openLiveRoom } from '../../core/routing/liveRoom'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { BaseScreen } from '../../shell/BaseScreen'
import { dark } from '../look'
import { ownMerchantCode, shortVideoApi } from '../shortVideoApi'
import { type HostState, ShortVideoRecorder } from './ShortVideoRecorder'

interface State extends HostState {
  isRecording: boolean
  /** The local file that the preview plays. */
  videoPath: string | null
  draftCount: number
  /** Counts the videos sent from here; each one leaves a fresh recorder. */
  take: number
}

const Entry = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Press onPress={onPress} style={styles.entry}>
    <AppText style={styles.label}>{label}</AppText>
  </Press>
)

/** Hosts the recorder, and leads to the enterprise's videos, its drafts and its live room. */
export default class ShortVideoManager extends BaseScreen<object, State> {
  state: State = {
    status: 'content',
    loadingHint: '',
    isRecording: false,
    videoPath: null,
    draftCount: 0,
    take: 0,
  }
  private event?: GoodsEvent
  /** Where the previewed video lies once it has been uploaded. */
  private videoUrl?: string

  componentDidMount() {
    this.countDrafts()
    this.listen('shortVideoPublish', this.countDrafts)
    this.listen('shortVideoListRefresh', this.countDrafts)
    this.listen('uploadProgress', ({ path, currentSize, totalSize }) => {
      if (path !== this.state.videoPath || !totalSize) return
      this.setState({ loadingHint: `上传中 ${Math.floor((currentSize / totalSize) * 100)}%` })
    })
  }

  private countDrafts = async () => {
    const request = shortVideoApi.getMerchantDraftVideoInfo({ merchantCode: ownMerchantCode(), isDraft: 0 })
    const answer = await this.latest(request, 'drafts')
    if (answer?.success) this.setState({ draftCount: answer.data.count })
  }

  private chooseGoods = () =>
    this.openView('ShortVideoEventSelectPage', {
      eventCode: this.event?.code ?? null,
      onPressSure: event => {
        this.event = event
        toast(`已选择：${event.title}`)
      },
    })

  private async upload(path: string) {
    this.setState({ status: 'loading', loadingHint: '上传中 0%' })
    const answer = await this.latest(uploadFile(path, 'shortVideo'))
    this.setState({ status: 'content', loadingHint: '' })
    if (answer?.success) return answer.data.url
    toast(answer?.message)
  }

  private next = async (path: string) => {
    this.videoUrl ??= await this.upload(path)
    const { videoUrl, event } = this
    if (videoUrl)
      this.openViewAuto('ShortVideoPublish', {
        merchantCode: ownMerchantCode(),
        event,
        videoUrl,
        onSent: this.startOver,
      })
  }

  /** Back to the camera, so that the same video cannot be published twice. */
  private startOver = () => {
    this.event = undefined
    this.videoUrl = undefined
    this.setState(({ take }) => ({ videoPath: null, take: take + 1 }))
  }

  renderContentView() {
    const { status, loadingHint, isRecording, videoPath, draftCount, take } = this.state
    return (
      <Page status={status} stateProps={{ loadingHint }} scroll={false} backgroundColor={dark.film}>
        <ShortVideoRecorder
          key={take}
          getVideo={path => this.setState({ videoPath: path })}
          setState={state => this.setState(state)}
          eventSelect={this.chooseGoods}
          onRecording={isOn => this.setState({ isRecording: isOn })}
        />
        {videoPath && (
          <Press data={videoPath} onPress={this.next} style={styles.next}>
            <AppText style={styles.label}>下一步</AppText>
          </Press>
        )}
        {!isRecording && (
          <View style={styles.foot}>
            <Entry label="作品" onPress={() => this.openView('ShortVideoPage')} />
            <Entry
              label={draftCount ? `草稿箱(${draftCount})` : '草稿箱'}
              onPress={() => this.openView('ShortVideoDraftPage')}
            />
            <Entry label="直播" onPress={openLiveRoom} />
          </View>
        )}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    backgroundColor: dark.veil,
  },
  entry: { flex: 1, height: w1(64), alignItems: 'center', justifyContent: 'center' },
  label: { ...type.title, color: dark.text },
  next: {
    position: 'absolute',
    right: w1(16),
    bottom: w1(88),
    paddingHorizontal: w1(24),
    paddingVertical: w1(8),
    borderRadius: radius.pill,
    backgroundColor: dark.accent,
  },
})
