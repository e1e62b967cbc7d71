import type { ConfigValue } from '../../core/calls/branches'
import type { Enterprise } from '../../core/types/enterprise'

export interface ShopTab {
  key: 'event' | 'news'
  name: string
}

/**
 * The tabs of a shop. The setting `merchantIndexCard` decides their order, and ends the search: titles after it
 * are ignored.
 */
export const chooseTabs = (
  config: readonly Pick<ConfigValue, 'type' | 'value'>[],
  showsGoods: boolean,
): ShopTab[] => {
  const news: ShopTab = { key: 'news', name: '动态' }
  const goods: ShopTab = { key: 'event', name: '商品' }
  for (const { type, value } of config) {
    if (type === 'clerkNewsName') news.name = value
    if (type === 'clerkProductName') goods.name = value
    if (type !== 'merchantIndexCard') continue
    if (!showsGoods) return [news]
    return value === '1' ? [news, goods] : [goods, news]
  }
  return []
}

/** Why a home cannot be shared; "" when it can. */
export const shareRefusal = (
  { status, hidden }: Pick<Enterprise, 'status' | 'hidden'>,
  picture?: string,
): string => {
  if (!picture) return '没有可分享的图片'
  return status === 1 && hidden !== 1 ? '' : '企业状态异常，无法分享'
}

export const homeChannels = (hasGoods: boolean): string[] => [
  '微信',
  '朋友圈',
  '链接',
  '短信',
  ...(hasGoods ? ['海报'] : []),
]

/** Strangers don't learn how small a small team is. */
export const teamSize = (count: number | undefined, role: number): string =>
  !count || (role < 0 && count <= 20) ? '1-20' : String(count)
