import type { Page } from 'playwright-core'
import { onScreen, openView, signedIn, toastShown, top, until } from './person'

export const tap = (page: Page, name: string): Promise<void> =>
  top(page).getByRole('button', { name, exact: true }).last().click()

/** An owner in his room, before he goes on air. */
export const hostInRoom = async (userId: string): Promise<Page> => {
  const host = await signedIn(userId, { business: true })
  await openView(host, 'LiveStartSet')
  await top(host).getByPlaceholder('在这里输入新标题噢...').fill('今晚开仓')
  await tap(host, '开始直播')
  await onScreen(host, 'LivePushRoomView')
  return host
}

export const hostOnAir = async (userId = '1002'): Promise<Page> => {
  const host = await hostInRoom(userId)
  await tap(host, '开始直播')
  await toastShown(host, '加载成功，直播开始')
  return host
}

export const enterRoom = async (viewer: Page, userId = '1002', code = 'M1001'): Promise<void> => {
  await openView(viewer, 'LivePalyRoomView', { userId, code })
  await top(viewer)
    .getByText(/人观看/)
    .waitFor()
}

/** The newest video of the page, or null. `frame` is a thumbnail of what it shows. */
export const videoOf = (page: Page) =>
  page.evaluate(() => {
    const video = [...document.querySelectorAll('video')].at(-1)
    if (!video?.videoWidth) return null
    const context = new OffscreenCanvas(18, 32).getContext('2d')!
    context.drawImage(video, 0, 0, 18, 32)
    const { currentTime, duration, src } = video
    const isHeard = !video.muted && !video.paused && (video as any).webkitAudioDecodedByteCount > 0
    return { currentTime, duration, src, isHeard, frame: [...context.getImageData(0, 0, 18, 32).data] }
  })

/** Waits for a second of playing in which the picture moves, or stands still. */
export const pictureIs = async (page: Page, wanted: 'moving' | 'still'): Promise<void> => {
  let before = await videoOf(page)
  await until(async () => {
    const now = await videoOf(page)
    if (!now || !before || now.currentTime < before.currentTime) before = now
    if (!now || !before || now.currentTime - before.currentTime < 1.2) return false
    const moves = now.frame.some((value, i) => Math.abs(value - before!.frame[i]) > 20)
    before = now
    return moves === (wanted === 'moving')
  }, `a ${wanted} picture`)
}
