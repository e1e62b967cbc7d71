import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { radius, type } from '../../component/theme'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { uploadFile } from '../../core/objectStorage/upload'
import { openLiveRoom } from '../../core/routing/liveRoom'
import { openView, openViewAuto } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { darkColors } from '../look'
import { ownMerchantCode, shortVideoApi } from '../shortVideoApi'
import { ShortVideoRecorder } from './ShortVideoRecorder'
import type { HostState } from './VideoRecorder'

const Entry = ({ label, isMain, onPress }: { label: string; isMain?: boolean; onPress: () => void }) => (
  <Press onPress={onPress} style={styles.entry}>
    <AppText style={[styles.label, isMain && styles.main]}>{label}</AppText>
  </Press>
)

/** The screen of the video recorder, with buttons for the enterprise's videos, drafts and live room. */
export default function ShortVideoManager() {
  const { latest } = useScreen()
  const [hostState, setHostState] = useState<HostState>({ status: 'content', loadingHint: '' })
  const [isRecording, setRecording] = useState(false)
  /** The local file that the preview plays. */
  const [videoPath, setVideoPath] = useState<string | null>(null)
  const [draftCount, setDraftCount] = useState(0)
  /** Counts the published videos. It is the `key` of the recorder, which starts anew after each. */
  const [take, setTake] = useState(0)
  const event = useRef<GoodsEvent>(undefined)
  /** The address of the previewed video after its upload. */
  const videoUrl = useRef<string>(undefined)

  const countDrafts = async () => {
    const request = shortVideoApi.getMerchantDraftVideoInfo({ merchantCode: ownMerchantCode(), isDraft: 0 })
    const answer = await latest(request, 'drafts')
    if (answer?.success) setDraftCount(answer.data.count)
  }
  useMount(countDrafts)
  useListen('shortVideoPublish', countDrafts)
  useListen('shortVideoListRefresh', countDrafts)
  useListen('uploadProgress', ({ path, currentSize, totalSize }) => {
    if (path !== videoPath || !totalSize) return
    const loadingHint = `上传中 ${Math.floor((currentSize / totalSize) * 100)}%`
    setHostState(now => ({ ...now, loadingHint }))
  })

  const chooseGoods = async () => {
    const chosen = await openFor('ShortVideoEventSelectPage', { eventCode: event.current?.code ?? null })
    if (!chosen) return
    event.current = chosen
    toast(`已选择：${chosen.title}`)
  }

  const upload = async (path: string) => {
    setHostState({ status: 'loading', loadingHint: '上传中 0%' })
    const answer = await latest(uploadFile(path, 'shortVideo'))
    setHostState({ status: 'content', loadingHint: '' })
    if (answer?.success) return answer.data.url
    toast(answer?.message)
  }

  /** Returns to the camera, so that the same video cannot be published twice. */
  const startOver = () => {
    event.current = undefined
    videoUrl.current = undefined
    setVideoPath(null)
    setTake(now => now + 1)
  }

  const next = async (path: string) => {
    videoUrl.current ??= await upload(path)
    if (videoUrl.current)
      openViewAuto('ShortVideoPublish', {
        merchantCode: ownMerchantCode(),
        event: event.current,
        videoUrl: videoUrl.current,
        onSent: startOver,
      })
  }

  return (
    <Page
      status={hostState.status}
      stateProps={{ loadingHint: hostState.loadingHint }}
      scroll={false}
      backgroundColor={darkColors.film}
    >
      <ShortVideoRecorder
        key={take}
        onVideo={setVideoPath}
        onStatus={setHostState}
        onGoods={chooseGoods}
        onRecording={setRecording}
      />
      {videoPath && (
        <Press data={videoPath} onPress={next} style={styles.next}>
          <AppText style={styles.label}>下一步</AppText>
        </Press>
      )}
      {!isRecording && (
        <View style={styles.foot}>
          <Entry label="作品" onPress={() => openView('ShortVideoPage')} />
          <Entry
            label={draftCount ? `草稿箱(${draftCount})` : '草稿箱'}
            onPress={() => openView('ShortVideoDraftPage')}
          />
          <Entry isMain={!videoPath} label="去直播" onPress={openLiveRoom} />
        </View>
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    backgroundColor: darkColors.veil,
  },
  entry: { flex: 1, height: w1(64), alignItems: 'center', justifyContent: 'center' },
  label: { ...type.title, color: darkColors.text },
  main: {
    paddingHorizontal: w1(14),
    paddingVertical: w1(6),
    borderRadius: radius.pill,
    overflow: 'hidden',
    backgroundColor: darkColors.accent,
  },
  next: {
    position: 'absolute',
    right: w1(16),
    bottom: w1(88),
    paddingHorizontal: w1(24),
    paddingVertical: w1(8),
    borderRadius: radius.pill,
    backgroundColor: darkColors.accent,
  },
})
