import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Power from 'lucide-react-native/icons/power'
import Share2 from 'lucide-react-native/icons/share-2'
import { useModel } from '../../core/hooks/Model'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { LiveAnchorHeader } from '../header/LiveAnchorHeader'
import { PushedCard } from '../room/PushedCard'
import { RoomButton } from '../room/RoomButton'
import { RoomOverlay } from '../room/RoomOverlay'
import { pushFacts } from '../rules/pushState'
import type { HostRoomControls } from './HostRoomControls'
import { hostAlerts } from './hostAlerts'
import { openDetails, openTitleEditor } from './hostOpenings'
import { HostBottomBar } from './hostViews'

const openLibrary = (host: HostRoomControls) => {
  const merchantType = host.state.enterprise?.merchantType
  if (merchantType && merchantType !== '365') host.update({ panels: ['files'] })
  else toast('升级到品牌店开放使用')
}

function HostHeader({ host }: { host: HostRoomControls }) {
  const [state] = useModel(host)
  const { phase, recordingCount, service, templates } = state
  const recording = {
    control: host.recorder.task,
    recordingCount,
    service,
    templates,
    onRecording: host.recorder.onRecording,
    onTooLong: () => host.showAlert(hostAlerts.startOverAgain),
    turned: state.stage.isTurned,
  }
  return (
    <LiveAnchorHeader
      figures={host.figures}
      isHost
      enterprise={state.enterprise}
      chatroom={state.chatroom}
      isOnAir={pushFacts(phase).isOnAir}
      recording={phase === 'pushing' || phase === 'paused' ? recording : undefined}
      onDetails={() => openDetails(host)}
      onEdit={() => openTitleEditor(host)}
    />
  )
}

/** The host's controls over the video. */
export function HostOverlay({
  host,
  onGoods,
}: {
  host: HostRoomControls
  onGoods: (goods: GoodsEvent) => void
}) {
  const [{ stage, phase, enterprise, panels }] = useModel(host)
  return (
    <RoomOverlay
      chat={host.chat}
      header={<HostHeader host={host} />}
      tools={
        <>
          <RoomButton icon={Share2} label="分享" size={32} data="share" onPress={host.openPanel} />
          {!stage.isLandscape && (
            <RoomButton icon={Ellipsis} label="更多" size={32} data="more" onPress={host.openPanel} />
          )}
          <RoomButton icon={Power} label="关闭直播间" size={32} data="exit" onPress={host.openPanel} />
        </>
      }
      card={<PushedCard room={host} onGoods={onGoods} />}
      bar={
        <HostBottomBar
          isPushing={pushFacts(phase).isPushing}
          onStart={host.pressStart}
          onPrecasts={() => openView('LivePrecastList', { chatroomId: host.room.id, enterprise })}
          onLibrary={() => openLibrary(host)}
          openPanel={host.openPanel}
        />
      }
      isChatOpen={panels.includes('chat')}
      onGoods={host.openGoods}
    />
  )
}
