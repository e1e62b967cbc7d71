import assert from 'node:assert/strict'
import { readFileSync } from 'node:fs'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { picture, takesTaps, toastShown } from './person'
import { gallery, keepControls, openAlbum } from './steps'
import { holdAnswer } from './waiting'

/** A photo as a phone would hold it. */
const photo = async (page: Page, width = 900, height = 700) => {
  const base64 = await page.evaluate(
    ([w, h]) => {
      const canvas = Object.assign(document.createElement('canvas'), { width: w, height: h })
      const pen = canvas.getContext('2d')!
      for (const [i, colour] of ['#7FB5FF', '#FFD27F', '#8FD6A0'].entries()) {
        pen.fillStyle = colour
        pen.fillRect((i * w) / 3, 0, w / 3, h)
      }
      return canvas.toDataURL('image/png').split(',')[1]
    },
    [width, height],
  )
  return Buffer.from(base64, 'base64')
}

interface File {
  name: string
  buffer: Buffer
}

const choose = async (page: Page, tile: string, files: File[]) => {
  await page.getByLabel(tile).first().click()
  const chooser = await openAlbum(page)
  const mimeType = (name: string) => (name.endsWith('.mp4') ? 'video/mp4' : 'image/png')
  await chooser.setFiles(files.map(file => ({ ...file, mimeType: mimeType(file.name) })))
}

const form = (page: Page) => page.getByTestId('form')

test('a picture deleted in the pager leaves the video and the other picture in the form', async () => {
  const page = await gallery('上传')
  await form(page).getByText('fruit.mp4、0.png、1.png').waitFor()
  await page.getByLabel('查看图片').first().click()
  await page.getByText('1 / 2').waitFor()
  await page.getByLabel('删除', { exact: true }).last().click()
  await page.getByText('1 / 2').waitFor({ state: 'detached' })
  await page.getByLabel('返回').last().click()
  await form(page).getByText('表单：fruit.mp4、1.png', { exact: true }).waitFor()
})

test('pictures and a video upload with their progress, and show', async () => {
  const page = await gallery('上传')
  const answer = await holdAnswer(page, '/remote/storage/picture/check*')
  const buffer = await photo(page)
  const clip = readFileSync('server/assets/demo/fruit.mp4')
  const stored = page.waitForResponse(
    response => response.url().includes('/objects/upload/media/') && response.request().method() === 'GET',
  )
  await choose(page, '添加图片/视频', [
    { name: '合照.png', buffer },
    { name: '果园.mp4', buffer: clip },
  ])
  await page.getByText(/^1\/2 +100%$/).waitFor()
  await picture(page, 'media-uploading')
  answer()
  await form(page)
    .getByText(/^表单：fruit\.mp4、0\.png、1\.png、\w+\.png、\w+\.mp4$/)
    .waitFor()
  assert.equal((await stored).status(), 200)
  assert.equal(await page.getByLabel('播放视频').count(), 2)
  await picture(page, 'media-uploaded')
})

test('a picture that the platform refuses says so and is not taken', async () => {
  const page = await gallery('上传')
  await choose(page, '添加图片/视频', [{ name: '违规.png', buffer: await photo(page) }])
  await toastShown(page, '图片违规，禁止上传')
  await form(page).getByText('表单：fruit.mp4、0.png、1.png', { exact: true }).waitFor()
})

test('pictures that are too small are named in one notice; the others upload', async () => {
  const page = await gallery('上传')
  await choose(page, '添加图片/视频', [
    { name: 'a.png', buffer: await photo(page, 300, 300) },
    { name: 'b.png', buffer: await photo(page, 600, 100) },
    { name: 'c.png', buffer: await photo(page) },
  ])
  await page.getByText('您有1张图片像素宽度小于500，有1张图片像素高度小于200，已取消上传').waitFor()
  await picture(page, 'media-refused')
  await page.getByRole('button', { name: '确定' }).click()
  await form(page)
    .getByText(/1\.png、\w+\.png$/)
    .waitFor()
})

test('the pager turns by a swipe, zooms by fingers and by a double tap, and saves what is stored', async () => {
  const page = await gallery('图片')
  await page.getByLabel('查看图片').first().click()
  await page.getByText('1 / 3').waitFor()
  await takesTaps(page)
  const fingers = await page.context().newCDPSession(page)
  const touch = (type: string, ...points: number[][]) =>
    fingers.send('Input.dispatchTouchEvent', {
      type: type as 'touchMove',
      touchPoints: points.map(([x, y], id) => ({ x, y, id })),
    })
  const wide = (from: number, to: number) =>
    page.waitForFunction(
      ([least, most]) => {
        const { width } = document.querySelector('[data-testid=pager] img')?.getBoundingClientRect() ?? {}
        return width && width > least && width < most
      },
      [from, to],
    )

  await wide(374, 376)
  await touch('touchStart', [150, 400], [220, 400])
  for (const spread of [10, 25, 40, 55, 70]) {
    await touch('touchMove', [150 - spread, 400], [220 + spread, 400])
  }
  await touch('touchEnd')
  await wide(700, 1200)
  await picture(page, 'media-zoomed')
  await page.getByTestId('pager').dblclick()
  await wide(374, 376)

  const swipe = async () => {
    await touch('touchStart', [300, 400])
    await touch('touchMove', [200, 400])
    await touch('touchMove', [60, 400])
    await touch('touchEnd')
  }
  await swipe()
  await swipe()
  await page.getByText('3 / 3').waitFor()

  const download = page.waitForEvent('download')
  await page.getByLabel('保存到相册').click()
  assert.match((await download).suggestedFilename(), /^\w{16}\.png$/)
  await toastShown(page, '成功保存至相册')
})

test('a video plays, can be paused and moved, and fills the screen across', async () => {
  const page = await gallery('视频')
  await keepControls(page)
  await page.getByText('PlayVideoView').click()
  await page.getByText('果园采摘').waitFor()
  const video = page.locator('video').last()
  // It would end between two slow steps.
  await video.evaluate((element: HTMLVideoElement) => {
    element.playbackRate = 0
  })
  await page.getByLabel('暂停').click()
  const line = (await page.getByLabel('播放进度').boundingBox())!
  await page.mouse.click(line.x + line.width * 0.75, line.y + line.height / 2)
  await page.waitForFunction(() => [...document.querySelectorAll('video')].at(-1)!.currentTime > 5)
  assert.equal(await video.evaluate((element: HTMLVideoElement) => element.paused), false)
  await page.getByLabel('全屏').click()
  await page.waitForFunction(
    () => [...document.querySelectorAll('video')].at(-1)!.clientWidth === innerHeight,
  )
  await picture(page, 'media-across')
  await page.getByLabel('返回').last().click()
  await page.waitForFunction(() => [...document.querySelectorAll('video')].at(-1)!.clientWidth === innerWidth)
})

test('a video that cannot be had says so, and can be left', async () => {
  const page = await gallery('视频')
  await page.getByText('无法播放', { exact: true }).click()
  const notice = page.getByText('无法播放此视频')
  await notice.waitFor()
  await page.getByLabel('返回').last().click()
  await notice.waitFor({ state: 'detached' })
})
