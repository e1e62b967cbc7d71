import { enterpriseCalls } from '../calls/enterprise'
import { platformInfo } from '../config'
import { inTime } from '../inTime'
import { wechat } from '../native/wechat'
import { reachWechat } from '../reachWechat'
import { service } from '../service'
import { d, load, save } from '../state'
import { toast } from '../toast'
import { isDone } from '../wechatAnswer'
import { openClerkCardByStyle } from './cards'
import { openProductItem } from './goods'
import { openView } from './open'
import { withSign } from './slowOpening'
import { startOpening } from './startOpening'

/** A page in an enterprise's own mini program. */
interface Target {
  userName?: string
  path?: string
}

type Kind = 'home' | 'event' | 'clerk' | 'news'

const { checkIndependentWechant } = service({
  checkIndependentWechant: enterpriseCalls.checkIndependentWechant,
})

const inApp: Record<Kind, (options: any) => void> = {
  home: options => openView('GuideRealEstate', options),
  event: openProductItem,
  clerk: openClerkCardByStyle,
  news: options => openView('MerchantNewsDetail', options),
}

const launch = async ({ userName = '', path = '' }: Target): Promise<boolean> =>
  isDone(await wechat.launchMiniProgram({ userName, path }))

/** Opens a known page of a mini program. */
export const jumpWechatIndicate = async (target?: Target | null): Promise<void> => {
  if (!target?.userName) return
  if (await reachWechat()) await launch(target).catch(() => false)
  else if (!platformInfo.checkWechatInstalled) toast('请先安装微信!')
}

/** The page's names in the mini program, and the id that it needs. */
const lookups: Record<
  Exclude<Kind, 'news'>,
  { route: string; key: string; ids: (o: any) => object | false; suffix: (o: any) => string }
> = {
  home: { route: 'index', key: 'index', ids: () => ({}), suffix: () => 'index' },
  event: {
    route: 'goodsDetail',
    key: 'goodsDetail',
    ids: o => Boolean(goodsCode(o)) && { eventCode: goodsCode(o), code: goodsCode(o) },
    // The page also names who is credited with a sale.
    suffix: o => [`goodsDetail${goodsCode(o)}`, o.clerk_code].filter(Boolean).join('_'),
  },
  clerk: {
    route: 'cardShow',
    key: 'businessCardDetail',
    ids: ({ id }) => Boolean(id) && { workerId: id, workId: id, cardId: id },
    suffix: ({ id }) => `businessCardDetail${id}`,
  },
}

const goodsCode = (options: any): string | undefined =>
  options.code || options.eventCode || options.data?.code

const findPage = async (
  merchantCode: string,
  kind: Exclude<Kind, 'news'>,
  options: any,
): Promise<Target | null> => {
  const { route, key, ids } = lookups[kind]
  const credit = options.clerk_code && { clerk_code: options.clerk_code, clerkCode: options.clerk_code }
  const enterprise = { mwkey: 'merchantCode', value: merchantCode, merchantCode }
  const answer = await checkIndependentWechant({
    ...enterprise,
    goto: kind,
    type: 'wxml',
    route,
    key,
    ...ids(options),
    ...credit,
  })
  if (!answer.success) return null
  const { mpId, page } = answer.data ?? {}
  return mpId && page ? { userName: mpId, path: page } : {}
}

/**
 * Opens an enterprise's home, goods, card or news: in the enterprise's own mini program where it has
 * one, else in the app. What is known about its pages is kept, and refreshed behind every opening.
 */
export const touchRouterWechat = async (
  merchantCode?: string,
  kind?: Kind,
  options: any = {},
): Promise<void> => {
  if (!kind) return
  const openInApp = () => inApp[kind](options)
  if (!merchantCode || kind === 'news' || !lookups[kind].ids(options)) return openInApp()
  if (!d.wechatRouteStorage) load('wechatRouteStorage')

  const place = merchantCode + lookups[kind].suffix(options)
  const known = d.wechatRouteStorage?.[place]
  const found = findPage(merchantCode, kind, options)
  found.then(target => {
    if (target) save('wechatRouteStorage', { ...d.wechatRouteStorage, [place]: target })
  })
  if (kind === 'clerk') return openInApp()

  const isWanted = startOpening(place)
  const target = known ?? (await withSign(inTime(found), isWanted))
  if (!isWanted()) return
  const opened = target?.userName && (await reachWechat()) && (await launch(target).catch(() => false))
  if (!opened) openInApp()
}
