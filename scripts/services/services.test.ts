import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import * as constants from '../../app/core/appConstants'
import { CLOUD_URL, IM_URL, ORDER_URL, REMOTE_URL, VIP_URL } from '../../app/core/call'
import { miniProgramUrls } from '../../app/core/share/miniProgramUrls'
import { services } from './rows'
import { rows } from './tables'

/** Written by hand, so that a slip in a table shows. A service may have several names. */
const fixed = readFileSync(join(__dirname, 'fixed.txt'), 'utf8').trim().split('\n')

test('every service with a fixed place is asked for there, by its name', () => {
  const misplaced = fixed.filter(line => {
    const [verb, path, ...names] = line.split(/ +/)
    return !rows.some(row => row.verb === verb && row.path === path && names.includes(row.name))
  })
  expect(misplaced).toEqual([])
  expect(fixed).toHaveLength(163)
})

/** Calls whose callers need nothing of the answer, and lists that may be missing. */
const CONTENT_WITHOUT_PAYLOAD = [
  ...['newSkuOriginalEvent', 'newSkuRebateEvent', 'newSkuInternalRewardEvent', 'newSkuAgentOriginalEvent'],
  ...['productNew', 'bizUserMerchantNewAdd', 'bizUserMerchantNewEdit', 'clerk_template_add', 'certSave'],
  ...['saveAddress', 'checkPin', 'setPin', 'bindWechat', 'handleExchangeClerk', 'clerk_situation_add_clerk'],
  ...['memberOrders', 'storeOrders', 'storeTaskPage', 'cart_list', 'merchantPayCheckInList'],
  ...['taskTagMerchantList', 'getIncomePage', 'getPromoterCoupons', 'vip_coupon_couponPageList'],
]

test.each(CONTENT_WITHOUT_PAYLOAD)('%s takes a success without data for one', wanted => {
  const asked = rows.filter(({ name }) => name === wanted)
  expect(asked.length).toBeGreaterThan(0)
  for (const { answer } of asked) expect(answer(null, {})).toBeDefined()
})

test('every path begins with a root', () => {
  const roots = [REMOTE_URL, ORDER_URL, CLOUD_URL, IM_URL, `${VIP_URL}/vip`]
  expect(rows.filter(({ path }) => !roots.some(root => path.startsWith(`${root}/`)))).toEqual([])
})

test('the list of services names each parameter once, also where a type parameter chooses them', () => {
  const named = services().map(({ path, takes }) => ({ path, names: takes.map(({ name }) => name) }))
  expect(named.filter(({ names }) => new Set(names).size < names.length)).toEqual([])
  const { names } = named.find(({ path }) => path === `${REMOTE_URL}/banker/card/save`)!
  expect(names).toEqual(expect.arrayContaining(['idCard', 'bank', 'isCompanyAccount']))
})

test('the page for hosts has the web pages that the client opens or shares', () => {
  const page = readFileSync(join(__dirname, '../../docs/embedding.md'), 'utf8')
  const described = page.slice(page.indexOf('\n### Web pages'), page.indexOf('\n### Copies'))
  const addresses = [...Object.values(constants), miniProgramUrls.MARCHANTURLS].flatMap(one =>
    typeof one === 'string' ? one : Object.values<string>(one),
  )
  const names = addresses.flatMap(
    address => /\/(?:pages|share)\/([\w-]+?)(?:-virtual|-test)?(?:\.html)?$/.exec(address)?.[1] ?? [],
  )
  expect(names.length).toBeGreaterThan(30)
  expect(names.filter(name => !described.includes(`\`${name}\``))).toEqual([])
})
