import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { shareCalls } from '../app/core/calls/share'
import { miniProgramUrls } from '../app/core/share/miniProgramUrls'
import { isPublished, news } from '../server/news/store'
import { leadersOf } from '../server/radar/sharers'
import { type VisitKind, visits } from '../server/radar/visits'
import { callService } from './callService'
import { onScreen, openView, signedIn, until, world } from './person'
import { scan } from './shareSteps'
import { backToTabs } from './steps'

const [VISITOR, PARTNER, SHOP] = ['1004', '1005', 'M1001']

const postId = () => news(world()).find(post => post.merchantCode === SHOP && isPublished(post))!.id

const leadersOfVisit = async (kind: VisitKind) =>
  leadersOf(
    world(),
    await until(() => visits(world()).find(visit => visit.visitorId === VISITOR && visit.kind === kind)),
  )

/** The link to a shared page, as the sharer's phone would make it. */
const linkTo = async (page: Page, address: string, record: object) => {
  const { data: batchId } = await callService(page, shareCalls.getBatchId, {
    ...record,
    higherLevelCode: `U${PARTNER}`,
  })
  const { data: own } = await callService(page, shareCalls.getShareProductPyqH5Url, {
    shareCtx: '',
    sharePath: '',
    higherLevelCode: '',
  })
  return `${new URL(own!).origin}${new URL(address).pathname}?batchId=${batchId}`
}

test('a visit through a link to goods, a shop, a post or a live room is credited to its sharer', async () => {
  const page = await signedIn(VISITOR)
  const { shopProduct, merchant, dynamic, pullLive } = miniProgramUrls.MARCHANTURLS
  for (const [kind, address, record, screen] of [
    ['goods', shopProduct, { eventCode: 'E10001' }, 'MerchantProduct'],
    ['merchant', merchant, { merchantCode: SHOP }, 'GuideRealEstate'],
    ['news', dynamic, { newsId: postId() }, 'MerchantNewsDetail'],
    ['live', pullLive, { merchantCode: SHOP }, 'LivePalyRoomView'],
  ] as const) {
    await backToTabs(page)
    await scan(page, await linkTo(page, address!, record))
    await onScreen(page, screen)
    assert.deepEqual(await leadersOfVisit(kind), [PARTNER], kind)
  }
})

test('whoever finds a post by herself is credited to nobody', async () => {
  await openView(await signedIn(VISITOR), 'MerchantNewsDetail', { newsId: postId() })
  assert.deepEqual(await leadersOfVisit('news'), [])
})
