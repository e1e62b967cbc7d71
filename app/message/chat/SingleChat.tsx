import { useCallback, useState } from 'react'
import { Customer_NAME } from '../../core/appConstants'
import { merchantCalls } from '../../core/calls/merchants'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d, save } from '../../core/state'
import { ChatPage } from './ChatPage'
import { ChatRoom, showAvatar } from './ChatRoom'
import { Conversation } from './Conversation'
import { LargeMessageList } from './LargeMessageList'
import type { SingleChatParams } from './params'
import { SingleChatTitleActions } from './SingleChatTitleActions'

const { merchantInfo } = service(merchantCalls)

const keepOwnEnterpriseName = async () => {
  if (!d.user?.merchantCode) return
  const { success, data } = await merchantInfo(d.user.merchantCode)
  if (success) save('selfMerchantName', data?.name ?? '')
}

interface Props {
  params: SingleChatParams
  /**
   * The messages stand in a list that measures nothing. It takes no history from its opener, whom it calls back
   * only when it closes, and loads no older pages.
   */
  isLarge?: boolean
}

/** The chat with one person, or with the customer service. */
export function SingleChat({ params, isLarge = false }: Props) {
  const { data, kfName, titleName, learnData, messageHistory, onSessionChange } = params
  const userId = String(data?.userId ?? '')
  const session = { ...data, userId }
  const peerName = kfName ? Customer_NAME : data?.merchantName || data?.nickname || ''
  const peerAvatar = data?.headimg
  const screen = useScreen()
  const [room] = useState(() => {
    const conversation = new Conversation(userId, 0, isLarge ? undefined : messageHistory)
    return new ChatRoom(screen, conversation, { session }, params)
  })

  useMount(() =>
    room.open(() => {
      if (!isLarge) onSessionChange?.()
      if (learnData) room.sendRecord('learn', learnData)
      keepOwnEnterpriseName()
    }),
  )

  const senderOf = useCallback(
    (id: string) => {
      const isOwn = id === d.user?.id
      const avatar = isOwn ? d.user?.headimg : peerAvatar
      return { name: isOwn ? '我' : peerName, avatar, onPress: () => showAvatar(avatar) }
    },
    [peerName, peerAvatar],
  )

  return (
    <ChatPage
      room={room}
      senderOf={senderOf}
      MessageList={isLarge ? LargeMessageList : undefined}
      title={titleName || peerName}
      right={<SingleChatTitleActions session={session} kfName={kfName} />}
      merchantCode={data?.merchantCode}
    />
  )
}
