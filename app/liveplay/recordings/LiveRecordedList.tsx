import { useRef, useState } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { type LiveAlertData, LiveAlertDialog } from '../../component/dialogs/LiveAlertDialog'
import { Page } from '../../component/layout/Page'
import { EmptyView } from '../../component/states/EmptyView'
import { emit } from '../../core/events'
import { useListen } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { openView } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { toast } from '../../core/toast'
import type { LiveRecordingFile } from '../../core/types/live'
import { FEE_PAID } from '../../core/types/pushes'
import { AlertDialog } from '../../core/utils/alerts'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { liveApi, recordingApi } from '../api'
import { buyRecordingService, SERVICE_TEXTS } from '../header/LiveRecordingControl'
import { closeCamera, stopRecording } from '../liveHelpers'
import { RecordingItem } from './CoverCard'
import type { RecordedListParams, RecordingsEvent } from './params'

/** Milliseconds between the end of a broadcast and the start of a recording. */
const CLOSING_TIME = 5000

const WATCH = {
  type: 'check',
  content: '当前正在直播中，前往观看录播视频会关闭当前直播，是否前往',
  sureText: '前往',
}
const DELETE = { type: 'delete', title: '通知', content: '是否删除该视频文件？', sureText: '删除' }

/** The recordings of the host's room. He can play one to his viewers, watch, rename or delete it. */
export default function LiveRecordedList(params: RecordedListParams) {
  const { chatroomId, merchantCode = '', onRecordingsEvent } = params
  const isPushing = useRef(params.beginToLivePlay === 1)
  /** The text of the loading indicator. The page is not loading while it is empty. */
  const [loadingHint, setLoadingHint] = useState('')
  const [question, setQuestion] = useState<{ alert: LiveAlertData; file: LiveRecordingFile } | null>(null)
  const { pager, paging } = usePager<LiveRecordingFile>(async index =>
    loadedOf(await recordingApi.recordingHistoryPage(index, 50, chatroomId, undefined)),
  )
  const { data: service = 1, refresh: loadService } = useAnswer(() =>
    recordingApi.recordingServiceCount(merchantCode),
  )
  useListen(FEE_PAID, loadService)

  const refresh = () => {
    loadService()
    return pager.refresh()
  }

  const tell = (event: RecordingsEvent) => {
    if (onRecordingsEvent) onRecordingsEvent(event)
    else if (event.type === 'set') emit('liveClose', event)
  }

  const closeBroadcast = (type: 'down' | 'check') => {
    isPushing.current = false
    closeCamera()
    stopRecording(chatroomId)
    tell({ type })
  }

  const setPlay = async ({ file_id, file_name, file_bg, video_url }: LiveRecordingFile) => {
    setLoadingHint('正在为您切换，请稍候...')
    const stopped = await recordingApi.recordingHistoryStopPlay(chatroomId)
    const { success, message } = stopped.success
      ? await recordingApi.recordingHistorySetPlay({ chatroomId, fileId: file_id, recordingUrl: video_url })
      : stopped
    if (success && file_bg && file_name)
      await liveApi.updateChatroomInfo({ chatroomId, bgUrl: file_bg, description: file_name })
    setLoadingHint('')
    toast(success ? '设置成功，录播开始' : message)
    if (stopped.success) tell({ type: 'set', statu: success, playUrl: video_url })
    pager.refresh()
  }

  const play = (file: LiveRecordingFile) => {
    if (!file.file_id || !file.video_url) return
    if (!isPushing.current) return setPlay(file)
    const closeAndPlay = () => {
      closeBroadcast('down')
      setLoadingHint('正在关闭直播，请稍候...')
      // Also when he has gone back to his room meanwhile, which waits for the recording.
      setTimeout(() => setPlay(file), CLOSING_TIME)
    }
    const question = '当前正在直播中，无法播放录播视频，是否关闭当前直播并开启播放？'
    AlertDialog('正在直播中', question, closeAndPlay, null, '关闭并播放')
  }

  const stopPlay = async () => {
    const { success } = await recordingApi.recordingHistoryStopPlay(chatroomId)
    if (!success) return toast('停止失败')
    tell({ type: 'set', statu: false })
    pager.refresh()
  }

  const watch = (file: LiveRecordingFile) => {
    if (isPushing.current) setQuestion({ alert: WATCH, file })
    else openView('PlayVideoView', { source: { uri: file.video_url, titleStr: file.file_name } })
  }

  const edit = async ({ file_name, file_bg, file_id }: LiveRecordingFile) => {
    if (!file_name || !file_bg || !file_id) return
    const data = { description: file_name, bgUrl: file_bg, file_id, id: chatroomId }
    if (await openFor('LiveInfoEditor', { chatroomId, data })) pager.refresh()
  }

  const remove = async ({ file_id, isPlay }: LiveRecordingFile) => {
    const { success } = await recordingApi.recordingHistoryDel(file_id)
    toast(success ? '删除成功' : '删除失败')
    // Also after a failure: only the answer may have been lost.
    pager.refresh()
    if (!success) return
    tell({ type: 'del' })
    if (isPlay) tell({ type: 'set', statu: false })
  }

  const confirm = () => {
    setQuestion(null)
    if (!question) return
    if (question.alert === DELETE) return remove(question.file)
    closeBroadcast('check')
    watch(question.file)
  }

  const renderItem = (file: LiveRecordingFile) => (
    <RecordingItem
      data={file}
      tag={file.isPlay ? '播放中' : undefined}
      onPress={() => watch(file)}
      button={file.isPlay ? ['停止播放', stopPlay] : ['在直播间播放', () => play(file)]}
      menu={{ 编辑: () => edit(file), 删除: () => setQuestion({ alert: DELETE, file }) }}
    />
  )

  const offersService = service === -1 && paging.answered && !paging.items.length
  return (
    <Page
      back
      title="录播管理"
      scroll={false}
      status={loadingHint ? 'loading' : 'content'}
      stateProps={{ loadingHint }}
    >
      {offersService ? (
        <>
          <EmptyView noticeString={SERVICE_TEXTS[service]} />
          <BigButton type="middle" label="前往开通" onPress={buyRecordingService} />
        </>
      ) : (
        <PagerList
          pager={pager}
          paging={paging}
          emptyText={SERVICE_TEXTS[service] ?? SERVICE_TEXTS[1]}
          renderItem={renderItem}
          onRefresh={refresh}
        />
      )}
      <LiveAlertDialog
        showAlert
        alertData={question?.alert}
        onPressSure={confirm}
        onPressCancel={() => setQuestion(null)}
      />
    </Page>
  )
}
