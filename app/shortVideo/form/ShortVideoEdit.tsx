import { useRef, useState } from 'react'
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
  const [fields, change] = useFields<VideoFields>(() => valuesOf(data))
  /** The goods that the video is linked to. They show until the user chooses others. */
  const [linked, setLinked] = useState<GoodsEvent>()
  const edits = useRef<Edits<VideoDraft>>(null)

  const loadRecord = async () => {
    const answer = id ? await latest(shortVideoApi.getVideoInfoByIdAsync({ id })) : null
    if (!answer?.success) return void toast(answer?.message)
    change(valuesOf(answer.data))
    return answer.data
  }

  useMount(async () => {
    const code = (data ?? (await loadRecord()))?.orderEvent?.code
    const answer = code ? await latest(getEventProductInfo(code)) : null
    if (answer?.success) setLinked(answer.data)
  })

  const post = async (draft: VideoDraft, isDraft: 0 | 1) => {
    edits.current ??= new Edits(entriesOf(fields.record!))
    const fresh = await shortVideoApi.getVideoInfoByIdAsync({ id: draft.id ?? '' })
    if (!fresh.success) return fresh
    const present = edits.current.over(draft, entriesOf(fresh.data))
    return shortVideoApi.shortVideoEdit(publishRequest(present, isDraft))
  }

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
