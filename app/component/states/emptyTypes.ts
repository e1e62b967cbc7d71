import type { PictureKind } from './StatePicture'

/** The kinds of `EmptyView`. */
export const emptyTypes = {
  EMPTY_NOMAL: 'empty_nomal',
  EMPTY_SHOPPING: 'empty_shopping',
  EMPTY_CLERK: 'empty_clerk',
  EMPTY_MESSAGE: 'empty_message',
  EMPTY_ORDER: 'empty_order',
  EMPTY_COLLECT: 'empty_collect',
  ERROR_NOMAL: 'error_nomal',
  ERROR_NETWORK: 'error_netWork',
} as const

interface Kind {
  picture: PictureKind
  text: string
}

const kinds: Record<string, Kind> = {
  empty_nomal: { picture: 'box', text: '数据空空如也' },
  empty_shopping: { picture: 'cart', text: '购物车数据空空如也' },
  empty_clerk: { picture: 'card', text: '其他企业名片数据空空如也' },
  empty_message: { picture: 'message', text: '消息数据空空如也' },
  empty_order: { picture: 'order', text: '订单数据空空如也' },
  empty_collect: { picture: 'heart', text: '收藏数据空空如也' },
  error_nomal: { picture: 'network', text: '页面数据出错' },
  error_netWork: { picture: 'network', text: '网络请求出错' },
}

export const emptyKind = (type: string): Kind => kinds[type] ?? { picture: 'network', text: '数据空空如也' }
