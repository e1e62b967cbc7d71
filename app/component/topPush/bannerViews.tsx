import { type ComponentType, useEffect, useState } from 'react'
import { APP_NAME, Customer_NAME } from '../../core/appConstants'
import { customerServiceId, isCustomerService } from '../../core/messenger/sessions'
import { orderSound } from '../../core/native/orderSound'
import { d } from '../../core/state'
import { formatDate } from '../../core/utils/dates'
import { BannerButton, BannerCard } from './BannerCard'
import { cutName, messageLine } from './bannerTexts'
import type { BannerItem } from './topPushData'

export interface BannerViewProps {
  data: BannerItem[]
  /** A tap on an item. */
  callBack: (item: BannerItem) => void
  close: () => void
}

/** Shows the items of a queue entry one by one. `centerOf` gives label and kind of the button that leads to all. */
const useItems = (
  { data, callBack, close }: BannerViewProps,
  centerOf: (item: BannerItem) => [label: string, mqType: string],
) => {
  const [showIndex, setShowIndex] = useState(0)
  const item = data[showIndex]
  if (!item) return null
  const count = data.length - showIndex
  const [label, mqType] = centerOf(item)
  const buttons = count > 1 && (
    <>
      <BannerButton label="下一条" onPress={() => setShowIndex(showIndex + 1)} />
      <BannerButton label={label} onPress={() => callBack({ mqType })} />
    </>
  )
  const card = { count, buttons, isStacked: count > 1, content: item.content, onClose: close }
  return { item, card: { ...card, onPress: () => callBack(item) } }
}

export function PushMessageBanner(props: BannerViewProps) {
  const shown = useItems(props, () => ['前往消息中心', 'notification_center'])
  if (!shown) return null
  const { headimg, name, title } = shown.item
  return (
    <BannerCard
      {...shown.card}
      picture={headimg}
      name={cutName(name || '名称')}
      title={title || '推送消息'}
    />
  )
}

const isSoundOff = () =>
  d.LivePushRoomSoundSettingList.some(({ name, value }) => name === '订单音效' && value === 0)

export function OrderPushBanner(props: BannerViewProps) {
  const [first] = props.data
  const rings = first?.operation === 'pay' && first.role === 'store'
  useEffect(() => {
    if (!rings || isSoundOff()) return
    orderSound.play()
    return orderSound.release
  }, [rings])
  const shown = useItems(props, ({ mqType }) => [
    '前往订单管理',
    mqType === 'order_merchant' ? 'merchant_order_center' : 'customer_order_center',
  ])
  return shown && <BannerCard {...shown.card} name={APP_NAME} title={shown.item.title} />
}

/** The header of a conversation. Only the platform's own customer service gets its name and tag. */
export const useConversationHeader = ({ userId, name, headimg, count, timestamp }: BannerItem) => {
  const ownName = cutName(name || '昵称')
  const claimsService = ownName.includes('客服')
  const [, setServiceId] = useState('')
  useEffect(() => {
    if (claimsService) customerServiceId().then(setServiceId)
  }, [claimsService])
  return {
    ...(claimsService && isCustomerService(userId)
      ? { name: Customer_NAME, tag: '客服' }
      : { name: ownName }),
    picture: headimg,
    count: Number(count) || 1,
    time: formatDate(timestamp) || '刚刚',
  }
}

export function ImMessageBanner({ data: [item], callBack, close }: BannerViewProps) {
  const header = useConversationHeader(item ?? {})
  if (!item) return null
  const reply = () => callBack(item)
  return (
    <BannerCard
      {...header}
      title={messageLine(item.text, 'banner')}
      buttons={<BannerButton label="回复TA" onPress={reply} />}
      onPress={reply}
      onClose={close}
    />
  )
}

export function UnreadAwayBanner({ data: [item], callBack, close }: BannerViewProps) {
  if (!item?.data) return null
  const look = () => callBack(item)
  return (
    <BannerCard
      name="消息"
      title={`在你离开的这段时间里，有${item.data.length}条未读消息`}
      buttons={<BannerButton label="查看详情" onPress={look} />}
      onPress={look}
      onClose={close}
    />
  )
}

/** The view for an entry of the queue. */
export const typeView = (typeKey: string): ComponentType<BannerViewProps> => {
  if (/im_single|im_group/.test(typeKey)) return ImMessageBanner
  if (typeKey === 'im_multiple') return UnreadAwayBanner
  return typeKey.includes('order') ? OrderPushBanner : PushMessageBanner
}
