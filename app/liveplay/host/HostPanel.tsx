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
  const [{ chatroomData, infodata, merchanData, filedata, resolutionType }] = useModel(host)
  const close = () => host.closePanel(panel)
  switch (panel) {
    case 'goods':
      return (
        <HostGoodsPanel
          code={infodata?.code ?? ''}
          pushed={merchanData}
          selectedOnPress={onGoods}
          sendOnPress={host.sendOnPress}
          onPush={goods => host.onSsendFolder(merchanChange(goods)!, 'merchandise')}
          cancelProductPush={host.hideCard}
          onClose={close}
        />
      )
    case 'files':
      return (
        <DataLibraryPanel
          userId={chatroomData!.owner}
          topViewList={filedata ? [filedata] : []}
          onSsendFolder={host.onSsendFolder}
          onMapViewPress={host.showPlace}
          onClose={host.hideCard}
          onCancel={close}
        />
      )
    case 'more':
      return (
        <LiveMorePanel
          typeView="push"
          clickOnPress={({ type }) => chooseMore(host, type)}
          cancelMore={close}
        />
      )
    case 'quality':
      return <QualityPicker chosen={resolutionType} onPick={host.push.setQuality} onClose={close} />
    case 'beauty':
      return <LiveBeautyPanel callBack={beauty => jsToJava('setBeautyFilter', beauty)} onClose={close} />
    case 'exit':
      return <ExitView onExit={host.directlyOutOf} onClose={close} />
    default:
      return <SharedPanel room={host} panel={panel} />
  }
}
