import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import SwitchCamera from 'lucide-react-native/icons/switch-camera'
import X from 'lucide-react-native/icons/x'
import Zap from 'lucide-react-native/icons/zap'
import ZapOff from 'lucide-react-native/icons/zap-off'
import { createRef } from 'react'
import { AppState, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { imagePicker } from '../../component/media/imagePicker'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { album } from '../../core/native/album'
import type { VideoCameraHandle } from '../../core/native/types'
import { VideoCamera } from '../../core/native/videoCamera'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { IconAction } from '../IconAction'
import { dark } from '../look'
import { IdleControls, StopButton } from './RecorderControls'
import { RecorderPreview } from './RecorderPreview'

/** Milliseconds. The length of a recording is counted in ticks. */
const TICK = 100
const FEWEST_TICKS = 150
const MOST_TICKS = 600
const TOO_SHORT = '视频录制不能小于15秒'

export interface HostState {
  status: 'content' | 'loading'
  loadingHint: string
}

interface Props {
  /** The preview has loaded this local file. */
  getVideo?: (path: string) => void
  setState?: (state: HostState) => void
  eventSelect?: () => void
  onRecording?: (isRecording: boolean) => void
}

interface State {
  torch: boolean
  facing: 'back' | 'front'
  camera: 'starting' | 'ready' | 'missing'
  isRecording: boolean
  ticks: number
  thumbnail: string | null
  videoPath: string | null
  paused: boolean
  isInBackground: boolean
  /** Another screen lies over this one. */
  isCovered: boolean
}

/** Films 15 to 60 seconds, or takes a video from the album, and plays it back. */
export class ShortVideoRecorder extends BaseScreen<object, State, Props> {
  state: State = {
    torch: false,
    facing: 'back',
    camera: 'starting',
    isRecording: false,
    ticks: 0,
    thumbnail: null,
    videoPath: null,
    paused: false,
    isInBackground: false,
    isCovered: false,
  }
  private camera = createRef<VideoCameraHandle>()
  /** A paused preview waits for a tap. It is also set once the preview has resumed by itself. */
  private isUserPaused = false
  private hasLeft = false
  private ticks = 0
  private stopTicking?: () => void

  componentDidMount() {
    const watch = AppState.addEventListener('change', state => {
      if (state === 'background') this.setState({ isInBackground: true, camera: 'starting' })
      if (state === 'active') this.setState({ isInBackground: false })
    })
    this.hold(() => watch.remove())
    this.every(600, this.checkTopRoute)
    album.newestVideo().then(
      thumbnail => this.setState({ thumbnail }),
      () => undefined,
    )
  }

  componentWillUnmount() {
    this.hasLeft = true
  }

  private checkTopRoute = () => {
    if (!d.scenes.length) return
    const { paused, videoPath, isCovered: wasCovered } = this.state
    const isCovered = d.scenes.at(-1)?.routeName !== 'ShortVideoManager'
    if (isCovered !== wasCovered) this.setState({ isCovered, camera: 'starting' })
    if (!videoPath) return
    if (isCovered) return paused || this.setState({ paused: true })
    if (!paused || this.isUserPaused) return
    this.isUserPaused = true
    this.setState({ paused: false })
  }

  private setPaused(paused: boolean) {
    this.isUserPaused = paused
    this.setState({ paused })
  }

  /** Each tick is timed from the start, so that late timers do not add up. */
  private tick(start: number) {
    const wait = Math.max(0, start + TICK * (this.ticks + 1) - Date.now())
    this.stopTicking = this.after(wait, () => {
      this.stopTicking?.()
      this.setState({ ticks: Math.min(++this.ticks, MOST_TICKS) })
      this.tick(start)
    })
  }

  private setRecording(isRecording: boolean) {
    this.setState({ isRecording, ticks: 0 })
    this.props.onRecording?.(isRecording)
  }

  private record = async () => {
    const camera = this.camera.current
    if (!camera || this.state.isRecording) return
    this.setRecording(true)
    this.ticks = 0
    this.tick(Date.now())
    const videoPath = await camera
      .record((MOST_TICKS * TICK) / 1000)
      .catch(error => console.warn(`recording a video: ${error}`))
    this.stopTicking?.()
    if (this.hasLeft) return
    this.setRecording(false)
    if (!videoPath) toast('录制失败，请重试或从相册选择视频', LONG)
    else if (this.ticks < FEWEST_TICKS) toast(TOO_SHORT, LONG)
    else this.setState({ videoPath })
  }

  private stop = () => {
    if (this.ticks < FEWEST_TICKS) toast(TOO_SHORT, LONG)
    else this.camera.current?.stop()
  }

  private pick = () => {
    this.props.setState?.({ status: 'loading', loadingHint: '加载中' })
    const options = { count: 1, isCamera: false, isCrop: false, quality: 90, durationLimit: 600 }
    imagePicker.showVideoPicker(options, (error, items) => {
      this.props.setState?.({ status: 'content', loadingHint: '' })
      if (!error && items?.[0]?.uri) this.setState({ videoPath: items[0].uri })
    })
  }

  private switchCamera = () =>
    this.setState(({ facing }) => ({ facing: facing === 'back' ? 'front' : 'back', camera: 'starting' }))

  private renderCamera() {
    const { torch, facing, camera, isRecording, ticks, thumbnail, isInBackground, isCovered } = this.state
    return (
      <>
        {!isInBackground && !isCovered && (
          <VideoCamera
            key={facing}
            ref={this.camera}
            facing={facing}
            torch={torch}
            onReady={() => this.setState({ camera: 'ready' })}
            onDark={() => this.setState({ camera: 'missing' })}
          />
        )}
        {camera === 'missing' && <AppText style={styles.notice}>无法使用相机，可以从相册选择视频</AppText>}
        {isRecording ? (
          <StopButton
            seconds={Math.floor((ticks * TICK) / 1000)}
            progress={ticks / MOST_TICKS}
            onStop={this.stop}
          />
        ) : (
          <>
            <View style={styles.tools}>
              <IconAction icon={SwitchCamera} label="旋转" captioned onPress={this.switchCamera} />
              <IconAction
                icon={torch ? Zap : ZapOff}
                label="闪光灯"
                captioned
                onPress={() => this.setState({ torch: !torch })}
              />
              <IconAction icon={ShoppingBag} label="商品" captioned onPress={this.props.eventSelect} />
            </View>
            <IdleControls
              thumbnail={thumbnail}
              onRecord={camera === 'ready' ? this.record : undefined}
              onAlbum={this.pick}
            />
          </>
        )}
      </>
    )
  }

  renderContentView() {
    const { videoPath, paused } = this.state
    return (
      <View style={styles.screen}>
        {videoPath ? (
          <RecorderPreview
            uri={videoPath}
            paused={paused}
            onPress={() => this.setPaused(!paused)}
            onLoad={() => this.props.getVideo?.(videoPath)}
            onInterrupted={() => this.setPaused(true)}
          />
        ) : (
          this.renderCamera()
        )}
        <View style={styles.close}>
          <StatusBarView isWhite />
          <IconAction icon={X} label="关闭" onPress={this.exitView} />
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', overflow: 'hidden', backgroundColor: dark.film },
  close: { position: 'absolute', top: w1(12), left: w1(16) },
  tools: { position: 'absolute', top: w1(56), right: w1(12), gap: w1(18) },
  notice: { ...type.body, textAlign: 'center', color: dark.muted },
})
