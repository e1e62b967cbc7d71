import { useState } from 'react'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { pressWindow } from '../../core/pressGuard'
import { openFor } from '../../core/routing/openFor'
import { LONG, toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { FeedVideo } from '../feed/feedVideo'
import { DarkPage } from '../look'
import type { VideoDraft } from './formRules'
import { VideoFormFoot, VideoFormView } from './VideoFormView'

export interface VideoFields {
  title: string
  videoUrl: string
  cover: string
  event?: GoodsEvent
  /** The video that is edited. */
  record?: FeedVideo
}

interface Props {
  merchantCode?: string
  fields: VideoFields
  onChange: (change: Partial<VideoFields>) => void
  /** Whether there is a video to send. */
  hasVideo: () => boolean
  post: (draft: VideoDraft, isDraft: 0 | 1) => Promise<Answer<null>>
}

/** The form for a video's title, cover and goods. It submits the video for review or saves it as a draft. */
export function VideoForm({ merchantCode, fields, onChange, hasVideo, post }: Props) {
  const { exitView } = useScreen()
  const { status, during } = useLoading()
  const [maySubmit] = useState(() => pressWindow(2000))
  const [mayKeep] = useState(() => pressWindow(2000))
  const [isEdited, setEdited] = useState(false)
  const leave = useAskBeforeLeaving({ isEdited })
  const { title, videoUrl, cover, event, record } = fields
  // The link to the old goods stays until they have loaded, and also if they cannot be loaded.
  const eventCode = event?.code ?? record?.orderEvent?.code

  const send = async (isDraft: 0 | 1) => {
    if (status === 'loading' || !hasVideo()) return
    if (!isDraft && !event) return toast('请选择商品')
    const draft = { merchantCode, id: record?.id, title, videoUrl, cover, eventCode }
    const { success, message } = await during(post(draft, isDraft))
    toast(message, LONG)
    if (!success) return
    emit('shortVideoPublish')
    exitView()
  }

  const change: Props['onChange'] = typed => {
    setEdited(true)
    onChange(typed)
  }

  const chooseCover = async () => {
    const chosen = await openFor('ShortVideoImageSelect', { videoUrl, videoImage: cover })
    if (chosen !== null) change({ cover: chosen })
  }
  const chooseGoods = async () => {
    const chosen = await openFor('ShortVideoEventSelectPage', { eventCode: eventCode ?? null })
    if (chosen) change({ event: chosen })
  }

  const foot = (
    <VideoFormFoot
      onDraft={() => void (mayKeep() && send(1))}
      onSubmit={() => void (maySubmit() && send(0))}
    />
  )
  return (
    <DarkPage back={leave} title="发布" status={status} foot={foot}>
      <VideoFormView
        title={title}
        cover={cover}
        event={event}
        refusal={record?.status === -1 ? (record.reason ?? '') : null}
        onTitle={typed => change({ title: typed })}
        onCover={chooseCover}
        onGoods={chooseGoods}
      />
    </DarkPage>
  )
}
