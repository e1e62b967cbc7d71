import { useRef, useState } from 'react'
import { isLost } from '../../core/answer'
import { goodsCalls } from '../../core/calls/goods'
import { useMount } from '../../core/hooks/lifetime'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { getDataFormJson } from '../../core/mediaContentUtils'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { Edits } from '../../core/utils/edits'
import type { FeedVideo } from '../feed/feedVideo'
import { DarkPage, darkColors } from '../look'
import { shortVideoApi } from '../shortVideoApi'
import { publishRequest, type VideoDraft } from './formRules'
import { type VideoFields, VideoForm } from './VideoForm'

const { getEventProductInfo } = service(goodsCalls)

export interface ShortVideoEditParams {
  merchantCode?: string
  data?: FeedVideo
  /** The id of the video to load. Ignored if `data` is given. */
  id?: number | string
}

const ON_DARK = { errorBgColor: darkColors.ground, errorTextStyle: { color: darkColors.muted } }

const valuesOf = (record?: FeedVideo) => {
  const { title, videoUrl, videoImg } = getDataFormJson(record)
  return { record, title, videoUrl, cover: videoImg }
}

const entriesOf = (record: FeedVideo): VideoDraft => {
  const { title, videoUrl, cover } = valuesOf(record)
  return { title, videoUrl, cover, eventCode: record.orderEvent?.code }
}

/** Edits a draft or a refused video. */
export default function ShortVideoEdit({ merchantCode, data, id }: ShortVideoEditParams) {
  const { latest } = useScreen()
  const [status, setStatus] = useState<'init' | 'content' | 'error'>('content')
  const [fields, change] = useFields<VideoFields>(() => valuesOf(data))
  /** The goods that the video is linked to. They show until the user chooses others. */
  const [linked, setLinked] = useState<GoodsEvent>()
  const edits = useRef<Edits<VideoDraft>>(null)

  const loadRecord = async () => {
    const answer = id ? await latest(shortVideoApi.getVideoInfoByIdAsync({ id })) : null
    if (answer?.success) {
      change(valuesOf(answer.data))
      return answer.data
    }
    toast(answer?.message)
    if (answer) setStatus('error')
  }

  const load = async () => {
    const record = fields.record ?? (await loadRecord())
    if (!record) return
    const code = record.orderEvent?.code
    const answer = code ? await latest(getEventProductInfo(code)) : null
    if (answer?.success) setLinked(answer.data)
    // Goods that are gone are refused: then the user chooses others.
    setStatus(answer && isLost(answer) ? 'error' : 'content')
  }
  useMount(load)

  const retry = () => {
    setStatus('init')
    load()
  }

  const post = async (draft: VideoDraft, isDraft: 0 | 1) => {
    edits.current ??= new Edits(entriesOf(fields.record!))
    const fresh = await shortVideoApi.getVideoInfoByIdAsync({ id: draft.id ?? '' })
    if (!fresh.success) return fresh
    const present = edits.current.over(draft, entriesOf(fresh.data))
    return shortVideoApi.shortVideoEdit(publishRequest(present, isDraft))
  }

  if (status !== 'content')
    return <DarkPage title="发布" status={status} onRetry={retry} stateProps={ON_DARK} />
  return (
    <VideoForm
      merchantCode={merchantCode}
      fields={{ ...fields, event: fields.event ?? linked }}
      onChange={change}
      hasVideo={() => Boolean(fields.record)}
      post={post}
    />
  )
}
