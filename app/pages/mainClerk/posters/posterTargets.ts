import type { RefObject } from 'react'
import { friend, moments, type ShareTarget, save } from '../../../component/shareModule/shareTargets'
import type { Capturable } from '../../../core/native/types'
import { saveView, sendView } from '../../../core/share/viewPictures'
import { wechatScene } from '../../../core/share/wechatSender'
import type { ShareChannel } from '../../../core/types/share'

export type PosterChannel = ShareChannel | 'save'

export const POSTER_TARGETS: ShareTarget<PosterChannel>[] = [friend, moments, { ...save, label: '下载' }]

/** Sends the picture of a view to WeChat, or saves it. */
export const sharePoster = (channel: PosterChannel, view: RefObject<Capturable | null>): Promise<unknown> =>
  channel === 'save' ? saveView(view) : sendView(wechatScene(channel), view)
