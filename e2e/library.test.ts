import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { libraryCalls } from '../app/core/calls/library'
import { control, onScreen, picture, pressEscape, signedIn, toastShown, top, until } from './person'
import { tab, tap } from './steps'

const backToIndex = async (page: Page) => {
  await pressEscape(page)
  await onScreen(page, 'FolderIndex')
}

const library = async () => {
  const page = await signedIn('1002', { business: true })
  await page.getByRole('tab', { name: '工作台' }).click()
  await tap(page, '资料库')
  await top(page).getByText('冬季价目表').waitFor()
  return page
}

test('a slow tab does not show in the next, and each kind of file opens in its viewer', async () => {
  const page = await library()
  await picture(page, 'library')
  await control('next', { path: libraryCalls.getFolderAppDir.path, delay: 2000 })
  const documents = page.waitForResponse(response => response.url().includes('kind=document'))
  await tab(page, '文档').click()
  await tab(page, '图片').click()
  await documents
  await top(page).getByText('果园的清晨').waitFor()
  await picture(page, 'library-pictures')
  assert.equal(await top(page).getByText('冬季价目表').count(), 0)
  await tap(page, '果园的清晨')
  await onScreen(page, 'MediaPageView')
  await backToIndex(page)

  await tab(page, '全部').click()
  await tap(page, '文三路门店')
  await onScreen(page, 'LocationFullScreen')
  await backToIndex(page)
  await tap(page, '合伙人手册')
  await page.frameLocator('iframe').last().getByText('欢迎加入青禾鲜果').waitFor()
  await picture(page, 'library-document')
  await backToIndex(page)
  await tap(page, '门店迎宾曲')
  const sound = page.frameLocator('iframe').last().locator('audio')
  await until(
    () => sound.evaluate(audio => (audio as HTMLAudioElement).duration > 0),
    'a sound that can play',
  )
})

test('the library is searched by title, and its menu leads to the transfers', async () => {
  const page = await library()
  await top(page).getByPlaceholder('搜索文件').fill('开票')
  await page.keyboard.press('Enter')
  await top(page).getByText('冬季价目表').waitFor({ state: 'detached' })
  await top(page).getByText('开票须知').click({ delay: 800 })
  await tap(page, '删除')
  await toastShown(page, '删除功能暂未开放')
  await page.getByText('传输列表').waitFor({ state: 'detached' })
  await top(page).getByLabel('文件选项').click()
  await tap(page, '传输列表')
  await top(page).getByRole('tab', { name: '正在下载' }).waitFor()
})
