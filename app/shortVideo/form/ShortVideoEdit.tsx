import { useState } from 'react'
import { goodsCalls } from '../../core/calls/goods'
import { useMount } from '../../core/hooks/lifetime'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { getDataFormJson } from '../../core/mediaContentUtils'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { FeedVideo } from '../feed/feedVideo'
import { shortVideoApi } from '../shortVideoApi'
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

/** Edits a draft or a refused video. */
export default function ShortVideoEdit({ merchantCode, data, id }: ShortVideoEditParams) {
  const { latest } = useScreen()
  const [fields, change] = useFields<VideoFields>(() => valuesOf(data))
  /** The goods that the video is linked to. They show until the user chooses others. */
  const [linked, setLinked] = useState<GoodsEvent>()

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

  return (
    <VideoForm
      merchantCode={merchantCode}
      fields={{ ...fields, event: fields.event ?? linked }}
      onChange={change}
      hasVideo={() => Boolean(fields.record)}
      post={shortVideoApi.shortVideoEdit}
    />
  )
}
