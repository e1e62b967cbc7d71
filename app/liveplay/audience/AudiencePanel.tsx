import { useModel } from '../../core/hooks/Model'
import { openView } from '../../core/routing/open'
import type { GoodsEvent } from '../../core/types/goods'
import { MaterialsPanel } from '../files/filePanels'
import { LiveGoodsPanel } from '../goods/LiveGoodsPanel'
import { RelatedEnterprisePicker } from '../goods/RelatedEnterprisePicker'
import type { Store } from '../goods/relatedStores'
import { LiveMorePanel, type MoreItem } from '../room/LiveMorePanel'
import type { Panel } from '../room/LiveRoom'
import { QualityPicker } from '../room/QualityPicker'
import { RoomSheet } from '../room/RoomSheet'
import { SharedPanel } from '../room/SharedPanel'
import type { AudienceRoomControls } from './AudienceRoomControls'

interface Props {
  viewer: AudienceRoomControls
  panel: Panel
  onGoods: (goods: GoodsEvent, toCart?: boolean) => void
}

/** One of the panels that a viewer opens over the room. */
export function AudiencePanel({ viewer, panel, onGoods }: Props) {
  const [{ code, relations, enterprise, showing, quality }] = useModel(viewer)
  const close = () => viewer.closePanel(panel)

  const shareFor = (store: Store) => {
    viewer.selectStore(store)
    viewer.closePanel('stores')
    viewer.openPanel('share')
  }
  const chooseMore = ({ type }: MoreItem) => {
    viewer.closePanel('more')
    if (type === 'clarity') viewer.openPanel('quality')
    else openView('Comlpaints', { code, complaintType: 'live' })
  }

  switch (panel) {
    case 'goods':
      return (
        <LiveGoodsPanel
          code={code}
          relations={relations}
          onSelectStore={viewer.selectStore}
          onOpen={onGoods}
          onSend={viewer.sendToChat}
          onClose={close}
        />
      )
    case 'files':
      return (
        enterprise && (
          <MaterialsPanel
            userId={enterprise.userId}
            password={viewer.password}
            onPlace={viewer.showPlace}
            onClose={close}
          />
        )
      )
    case 'more':
      return (
        <LiveMorePanel
          isRecording={typeof showing === 'object' && 'recordingUrl' in showing}
          onChoose={chooseMore}
          onClose={close}
        />
      )
    case 'quality':
      return <QualityPicker chosen={quality} onPick={viewer.changeQuality} onClose={close} />
    case 'stores':
      return (
        <RoomSheet title="选择企业" part={0.5} onClose={close}>
          <RelatedEnterprisePicker list={relations.stores} chosen={relations.selected} onChoose={shareFor} />
        </RoomSheet>
      )
    default:
      return <SharedPanel room={viewer} panel={panel} />
  }
}
