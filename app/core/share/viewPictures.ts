/** What screens do with the picture of a view: save it, or send it. */
import type { RefObject } from 'react'
import { album } from '../native/album'
import { files } from '../native/files'
import type { Capturable, CaptureOrder } from '../native/types'
import { testStoragePermissions } from '../permissionPrompt'
import { LONG, toast } from '../toast'
import type { WechatScene } from '../types/wechat'
import { fileNameOf } from '../utils/mediaAddress'
import { pictureOf } from './pictureOf'
import { isWechatReady, sendToWechat } from './wechatSender'

type ViewRef = RefObject<Capturable | null>

export const PHOTO: CaptureOrder = { format: 'jpg', quality: 0.8 }

const busy = new WeakSet<ViewRef>()

/** A capture waits for its pictures. Whoever taps once more meanwhile gets no second one. */
const oneCapture = async <Out>(view: ViewRef, work: () => Promise<Out>): Promise<Out | undefined> => {
  if (busy.has(view)) return
  busy.add(view)
  return work().finally(() => busy.delete(view))
}

/** Puts the picture of a view into the album. Rejects when either fails. */
export const storeView = async (view: ViewRef, order = PHOTO): Promise<void> => {
  const file = await pictureOf(view, order)
  await album.save(file, fileNameOf(file)).finally(() => files.discard(file))
}

/** Saves the picture of a view and tells the user what became of it. */
export const saveView = (view: ViewRef, order = PHOTO, saved = '成功保存至相册'): Promise<void> =>
  oneCapture(view, async () => {
    if (!(await testStoragePermissions())) return
    await storeView(view, order).then(
      () => toast(saved, LONG),
      () => toast('保存失败'),
    )
  })

/** The file of a view's picture that is to be shared; "" when it cannot be taken. Whoever still sees the view is told. */
export const pictureToShare = (view: ViewRef): Promise<string> =>
  pictureOf(view, PHOTO).catch(() => {
    if (view.current) toast('分享失败')
    return ''
  })

/** Sends a picture into a WeChat chat, or to Moments. Answers whether WeChat was there to take it. */
export const sendPicture = async (scene: WechatScene, imageUrl: string): Promise<boolean> => {
  const isThere = await isWechatReady()
  if (isThere) sendToWechat(scene, { type: 'imageUrl', title: '', description: '', imageUrl })
  return isThere
}

/**
 * Sends the picture of a view, unless the user has closed it while its pictures were loading. Answers whether it has
 * left this app.
 */
export const sendView = async (scene: WechatScene, view: ViewRef): Promise<boolean> => {
  const file = await oneCapture(view, () => pictureToShare(view))
  return file && view.current ? sendPicture(scene, file) : false
}
