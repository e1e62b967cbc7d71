import { useModel } from '../../core/hooks/Model'
import { ChatInputBar } from '../chat/ChatInputBar'
import { LiveChatPanel } from '../chat/LiveChatPanel'
import { MapPopup } from '../files/MapPopup'
import type { LiveRoom, Panel } from './LiveRoom'

/** The panels that are the same for host and viewers. */
export function SharedPanel({ room, panel }: { room: LiveRoom; panel: Panel }) {
  const { chat } = room
  const [{ place }] = useModel(room)
  const close = () => room.closePanel(panel)
  if (panel === 'input')
    return <ChatInputBar floating onSend={text => chat.sendText(text, 0)} onBlur={close} />
  if (panel === 'map') return <MapPopup location={place!} onClose={close} />
  if (panel !== 'chat') return null
  return (
    <LiveChatPanel
      ref={chat.panel}
      line={chat}
      history={chat.history}
      onSend={chat.sendText}
      onGoods={room.openGoods}
      onClose={close}
    />
  )
}
