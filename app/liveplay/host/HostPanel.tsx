import { useModel } from '../../core/hooks/Model'
import type { GoodsEvent } from '../../core/types/goods'
import { DataLibraryPanel } from '../files/filePanels'
import { jsToJava } from '../native/liveModule'
import { LiveMorePanel } from '../room/LiveMorePanel'
import type { Panel } from '../room/LiveRoom'
import { QualityPicker } from '../room/QualityPicker'
import { SharedPanel } from '../room/SharedPanel'
import { merchanChange } from '../rules/merchanChange'
import type { HostRoomControls } from './HostRoomControls'
import { chooseMore } from './hostOpenings'
import { ExitView, HostGoodsPanel } from './hostViews'
import { LiveBeautyPanel } from './LiveBeautyPanel'

interface Props {
  host: HostRoomControls
  panel: Panel
  onGoods: (goods: GoodsEvent) => void
}

/** One of the panels that the host opens over his room. */
export function HostPanel({ host, panel, onGoods }: Props) {
  const [{ chatroom, enterprise, pushedGoods, pushedFile, quality }] = useModel(host)
  const close = () => host.closePanel(panel)
  switch (panel) {
    case 'goods':
      return (
        <HostGoodsPanel
          code={enterprise?.code ?? ''}
          pushed={pushedGoods}
          onPress={onGoods}
          onSend={host.sendToChat}
          onPush={goods => host.sendCommand(merchanChange(goods)!, 'merchandise')}
          onWithdraw={host.hideCard}
          onClose={close}
        />
      )
    case 'files':
      return (
        <DataLibraryPanel
          userId={chatroom!.owner}
          pushed={pushedFile ? [pushedFile] : []}
          onPush={host.sendCommand}
          onPlace={host.showPlace}
          onWithdraw={host.hideCard}
          onClose={close}
        />
      )
    case 'more':
      return <LiveMorePanel isHost onChoose={({ type }) => chooseMore(host, type)} onClose={close} />
    case 'quality':
      return <QualityPicker chosen={quality} onPick={host.push.setQuality} onClose={close} />
    case 'beauty':
      return <LiveBeautyPanel onChange={beauty => jsToJava('setBeautyFilter', beauty)} onClose={close} />
    case 'exit':
      return <ExitView onExit={host.exit} onClose={close} />
    default:
      return <SharedPanel room={host} panel={panel} />
  }
}
