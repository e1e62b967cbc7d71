import { minCode_clerkApply, minCode_promoter, minCode_sceneJoin } from '../../core/appConstants'
import { DOWNLOAD, SHARE_PAGES } from '../../core/config'
import { sharedScreen } from '../../core/routing/sharedScreen'
import { miniProgramUrls } from '../../core/share/miniProgramUrls'
import { scannedPayload } from './scannedPayload'
import { getUrlType, idsOf, isBrowserPage } from './sharedLink'

const { clerk, merchant, shopProduct, pullLive, source } = miniProgramUrls.MARCHANTURLS

test.each([
  [`${merchant}?batchId=1`, 'merchant'],
  [`${clerk}?&cardId=1`, 'clerk'],
  [`${minCode_sceneJoin}?user=U1&id=3`, 'occasion'],
  [`${minCode_promoter}?batchId=1`, 'promoter'],
  [`${shopProduct}?batchId=1`, 'event'],
  [`https://example.com/share/index?next=${merchant}`, null],
  [`https://example.com${new URL(merchant!).pathname}`, null],
  [`${merchant}/../../other`, null],
  [`${pullLive}?batchId=1`, 'live'],
  [`${source}?batchId=1`, 'source'],
  ['http', null],
])('%s is a link of the kind %p', (link, kind) => {
  expect(getUrlType(link)).toBe(kind)
})

test.each([
  [`${minCode_clerkApply}?batchId=1`, true],
  [DOWNLOAD, true],
  [`${SHARE_PAGES}/../__control/reset`, false],
  [`${SHARE_PAGES}s/recruit`, false],
  [`https://example.com${new URL(minCode_clerkApply).pathname}`, false],
])('%s may be opened in the browser: %p', (link, isOwn) => {
  expect(isBrowserPage(link)).toBe(isOwn)
})

test.each(['eventCode', 'code'])('shared goods named by %s credit the one who shared them', name => {
  const ids = idsOf('event', { [name]: 'E1', clerkCode: 'U7' })
  expect(sharedScreen('event', ids)).toEqual([
    'MerchantProduct',
    { eventCode: 'E1', clerk_code: 'U7', userCode: 'U7' },
  ])
})

test.each(['merchant', 'event', 'news', 'source'] as const)(
  'a shared %s opens with its sharer, if that is a code',
  kind => {
    const ids = { merchantCode: 'M1', eventCode: 'E1', newsId: '3', productCode: 'P1', clerkCode: 'U7' }
    const open = (higherLevelCode: string) =>
      sharedScreen(kind, idsOf(kind, { ...ids, higherLevelCode }))?.[1]
    expect(open('U9')).toMatchObject({ userCode: 'U9' })
    expect(open('U9&x=<b>')).toMatchObject({ userCode: undefined })
  },
)

test('a shared live room shows the goods of the shop on whose behalf it was shared', () => {
  const room = { merchantCode: 'M1', channelCode: 'M2', clerkCode: 'U7' }
  expect(idsOf('live', room)).toEqual({ id: 'M1', channelCode: 'M2', clerk_code: 'U7', userCode: 'U7' })
})

test('a card opens by the names that either way of sharing it uses', () => {
  const open = (params: Record<string, string>) => sharedScreen('clerk', idsOf('clerk', params))?.[1]
  expect(open({ workerId: '70', merchantCode: 'M1' })).toMatchObject({ clerkId: '70', merchantCode: 'M1' })
  expect(open({ cardId: '70' })).toEqual({ id: '70', scan: true, isMind: false })
  expect(open({ cardId: '70&x=<b>' })).toBeUndefined()
})

const read = (value: unknown, type = 'QR_CODE') => scannedPayload({ data: JSON.stringify(value), type })

test('codes that are no links', () => {
  expect(read({ type: 'inviteCode', inviteCode: 'U1' })).toEqual({ kind: 'inviteCode', code: 'U1' })
  expect(read({ type: 'occasion', code: 5 }, 'CODE_128')).toEqual({ kind: 'occasion', id: '5' })
  expect(read({ Tyle: 'QyTylr', code: 'M1' }, 'org.iso.QRCode')).toEqual({ kind: 'merchant', id: 'M1' })
  expect(read({ Tyle: 'ClerkQrcode', clerkId: { $ne: 1 } })).toEqual({ kind: 'clerk', id: '' })
  expect(read('B1001')).toEqual({ kind: 'voucher' })
  expect(read('B1001', 'CODE_128')).toBeNull()
  expect([read(0), read(null), read('')]).toEqual([null, null, null])
})
