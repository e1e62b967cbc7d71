/** Turns the platform's commands into banner items. Each converter changes its command and returns it. */
import { readPayload } from '../../core/messageCenter/payload'
import { truncatedString } from '../../core/utils/texts'
import type { BannerItem } from './topPushData'

const NEW_STATUS = '您有新的订单状态'

/** Turns a command about an order into a banner for its seller or its buyer. */
const asOrder = (command: BannerItem, title: string, content?: (name: string) => string): BannerItem => {
  const { role, productName, statusName } = command
  command.title = title
  if (!role) return command
  command.mqType = role === 'store' ? 'order_merchant' : 'order_customer'
  if (content && productName && statusName)
    command.content = content(productName.length > 10 ? `${truncatedString(productName, 9)}..` : productName)
  return command
}

const STORE_TITLES: Record<string, string> = { 2: '您有新的订单请求，请及时受理', 3: '您有一笔订单已完成' }
const CUSTOMER_TITLES: Record<string, string> = { 2: '您的订单已生成', 3: '您的订单已完成' }

export const dealOrderData = (command: BannerItem): BannerItem => {
  if (!command.role || command.status === undefined) return asOrder(command, NEW_STATUS)
  const isStore = command.role === 'store'
  const title = (isStore ? STORE_TITLES : CUSTOMER_TITLES)[Number(command.status)] ?? NEW_STATUS
  return asOrder(command, title, name => `订单[${name}]${isStore ? '等待处理' : '已生成'}`)
}

export const dealOrderTrackingData = (command: BannerItem): BannerItem =>
  asOrder(
    command,
    '您购买的商品已成功发货！',
    name => `[${name}]${command.role === 'store' ? '成功发货' : '已发货'}`,
  )

export const dealOrderFinishData = (command: BannerItem): BannerItem =>
  asOrder(command, '您的订单已完成', name => `[${name}]订单已完成`)

export const dealNewsData = (command: BannerItem): BannerItem =>
  Object.assign(command, { name: command.merchantName })

const CLERK_TITLES = new Map([
  ['clerkApply', '您有新的名片申请！'],
  ['clerkApplyAgree', '名片申请通过！'],
  ['clerkApplyDisagree', '名片申请被拒绝！'],
])

export const dealClerkData = (command: BannerItem): BannerItem =>
  Object.assign(command, {
    mqType: 'clerk_apply',
    headimg: command.bgUrl,
    title: CLERK_TITLES.get(command.type) ?? command.title,
  })

/** The item of a command's JSON text; null for commands that are no banner, such as those of live rooms. */
export const bannerOf = (cmdStr: string): BannerItem | null => {
  const command: BannerItem | null = readPayload(cmdStr, 'banner')
  switch (command?.mqType) {
    case 'pay':
      return dealOrderData(command)
    case 'submit_tracking_num':
      return dealOrderTrackingData(command)
    case 'finish':
      return dealOrderFinishData(command)
    case 'sign':
    case 'cancel':
    case 'aftersale':
      // With its status a cancelled order would read as a new one.
      return dealOrderData({ ...command, status: undefined })
    case 'release_news':
      return dealNewsData(command)
    case 'clerkApply':
    case 'clerkApplyAgree':
    case 'clerkApplyDisagree':
      // No screen belongs to the kind that `dealClerkData` sets.
      return { ...dealClerkData({ bgUrl: command.headimg, ...command }), mqType: command.type }
    default:
      return command
  }
}
