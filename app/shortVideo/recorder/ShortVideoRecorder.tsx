import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import SwitchCamera from 'lucide-react-native/icons/switch-camera'
import X from 'lucide-react-native/icons/x'
import Zap from 'lucide-react-native/icons/zap'
import ZapOff from 'lucide-react-native/icons/zap-off'
import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { useAppState, useEvery, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { VideoCamera } from '../../core/native/videoCamera'
import { IconAction } from '../IconAction'
import { darkColors, onFilm } from '../look'
import { IdleControls, StopButton } from './RecorderControls'
import { RecorderPreview } from './RecorderPreview'
import { progressOf, type RecorderHandlers, VideoRecorder } from './VideoRecorder'

function CameraView({ recorder, onGoods }: { recorder: VideoRecorder; onGoods?: () => void }) {
  const [state] = useModel(recorder)
  const { torch, facing, camera, isRecording, ticks, thumbnail, isInBackground, isCovered } = state
  return (
    <>
      {!isInBackground && !isCovered && (
        <VideoCamera
          ref={recorder.camera}
          facing={facing}
          torch={torch}
          onReady={() => recorder.set({ camera: 'ready' })}
          onUnavailable={() => recorder.set({ camera: 'missing' })}
        />
      )}
      {camera === 'missing' && <AppText style={styles.notice}>无法使用相机，可以从相册选择视频</AppText>}
      {isRecording ? (
        <StopButton {...progressOf(ticks)} onStop={recorder.stop} />
      ) : (
        <>
          <View style={styles.tools}>
            <IconAction icon={SwitchCamera} label="旋转" captioned onPress={recorder.switchCamera} />
            <IconAction icon={torch ? Zap : ZapOff} label="闪光灯" captioned onPress={recorder.switchTorch} />
            <IconAction icon={ShoppingBag} label="商品" captioned onPress={onGoods} />
          </View>
          <IdleControls
            thumbnail={thumbnail}
            onRecord={camera === 'ready' ? recorder.record : undefined}
            onAlbum={recorder.pick}
          />
        </>
      )}
    </>
  )
}

interface Props extends RecorderHandlers {
  /** Called with the local file when the preview has loaded it. */
  onVideo?: (path: string) => void
  onGoods?: () => void
}

/** Records a video of 15 to 60 seconds or takes one from the album, and shows a preview. */
export function ShortVideoRecorder({ onVideo, onGoods, onStatus, onRecording }: Props) {
  const screen = useScreen()
  const handlers: RecorderHandlers = { onStatus, onRecording }
  const [{ videoPath, paused }, recorder] = useModel(() => new VideoRecorder(screen, handlers))
  useLayoutEffect(() => {
    recorder.handlers = handlers
  })

  useMount(recorder.loadThumbnail)
  useAppState('active', () => recorder.setInBackground(false))
  useAppState('background', () => recorder.setInBackground(true))
  useEvery(600, recorder.checkTopRoute)

  return (
    <View style={styles.screen}>
      {videoPath ? (
        <RecorderPreview
          uri={videoPath}
          paused={paused}
          onPress={() => recorder.setPaused(!paused)}
          onLoad={() => onVideo?.(videoPath)}
          onInterrupted={() => recorder.setPaused(true)}
        />
      ) : (
        <CameraView recorder={recorder} onGoods={onGoods} />
      )}
      <View style={styles.head}>
        <StatusBarView isWhite />
        <View style={styles.bar}>
          <IconAction icon={X} label="关闭" onPress={screen.exitView} />
          <AppText style={styles.title}>拍短视频</AppText>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', overflow: 'hidden', backgroundColor: darkColors.film },
  head: { position: 'absolute', top: w1(12), left: w1(16), right: w1(64) },
  bar: { flexDirection: 'row', alignItems: 'center' },
  title: { ...type.title, ...onFilm, flex: 1, marginLeft: w1(8), textAlign: 'center' },
  tools: { position: 'absolute', top: w1(56), right: w1(12), gap: w1(18) },
  notice: { ...type.body, textAlign: 'center', color: darkColors.muted },
})
